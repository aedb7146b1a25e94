using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO.Pipelines;

namespace Zorvanta.Protocol;

/// <summary>A connection over two pipes of bytes. Crossed, they join two ends in one program without a port.</summary>
public class PipeConnection : IConnection
{
    /// <summary>How many bytes may wait for an end that doesn't read them: some packets of the longest kind.</summary>
    const int Backlog = 4 * Packet.LongestPacket;

    readonly PipeReader input;
    readonly PipeWriter output;

    protected PipeConnection(PipeReader input, PipeWriter output)
    {
        this.input = input;
        this.output = output;
    }

    public bool IsOpen { get; private set; } = true;

    public static (IConnection, IConnection) CreatePair()
    {
        var (there, back) = (CreateOutgoing(), CreateOutgoing());
        return (new PipeConnection(back.Reader, there.Writer), new PipeConnection(there.Reader, back.Writer));
    }

    public void Send(ReadOnlySpan<byte> packet)
    {
        if (!IsOpen)
            return;
        output.Write(packet);
        if (!output.FlushAsync().IsCompleted)
            Dispose();
    }

    public bool TryReceive([NotNullWhen(true)] out Message? message)
    {
        message = null;
        if (!IsOpen || !input.TryRead(out var arrived))
            return false;
        var buffer = arrived.Buffer;
        try
        {
            if (Packet.TryTake(ref buffer, out var packet))
            {
                message = Packet.Read(packet.IsSingleSegment ? packet.FirstSpan : packet.ToArray());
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
        if (arrived.IsCompleted)
            Dispose();
        return false;
    }

    public virtual void Dispose()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        output.Complete();
        input.Complete();
        GC.SuppressFinalize(this);
    }

    protected static Pipe CreateOutgoing() => new(new(pauseWriterThreshold: Backlog, useSynchronizationContext: false));
}
