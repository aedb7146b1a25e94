using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO.Pipelines;

namespace Zorvanta.Protocol;

/// <summary>A connection over two pipes of bytes. Crossed, they join two ends in one program without a port.</summary>
public class PipeConnection : IConnection
{
    /// <summary>How many bytes may wait for an end that doesn't read them.</summary>
    const int Backlog = 2 * Packet.Longest;

    readonly PipeReader input;
    readonly PipeWriter output;

    protected PipeConnection(PipeReader input, PipeWriter output, bool isPrivate) =>
        (this.input, this.output, IsPrivate) = (input, output, isPrivate);

    public bool IsOpen { get; private set; } = true;

    public bool IsPrivate { get; }

    public int LongestMessage { get; set; } = Packet.Longest;

    public static (IConnection, IConnection) CreatePair()
    {
        var (there, back) = (CreateOutgoing(), CreateOutgoing());
        return (
            new PipeConnection(back.Reader, there.Writer, isPrivate: true),
            new PipeConnection(there.Reader, back.Writer, isPrivate: true));
    }

    public void Send(ReadOnlySpan<byte> packet)
    {
        if (!IsOpen) return;
        output.Write(packet);
        if (!output.FlushAsync().IsCompleted) Dispose();
    }

    public bool TryReceive([NotNullWhen(true)] out Message? message)
    {
        message = null;
        if (!IsOpen || !input.TryRead(out var arrived)) return false;
        var buffer = arrived.Buffer;
        try
        {
            if (Packet.TryTake(ref buffer, out var packet, LongestMessage))
            {
                message = Packet.Read(packet.IsSingleSegment ? packet.FirstSpan : packet.ToArray(), LongestMessage);
                input.AdvanceTo(buffer.Start);
                return true;
            }
        }
        catch (SfsException)
        {
            Dispose();
            throw;
        }
        input.AdvanceTo(buffer.Start, buffer.End);
        if (arrived.IsCompleted) Dispose();
        return false;
    }

    public virtual void Dispose()
    {
        if (!IsOpen) return;
        IsOpen = false;
        output.Complete();
        input.Complete();
    }

    protected static Pipe CreateOutgoing() => new(new(pauseWriterThreshold: Backlog, useSynchronizationContext: false));
}
