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

    /// <summary>How far an unfinished message has been looked at; the pipe has news only beyond it.</summary>
    SequencePosition? examined;

    protected PipeConnection(PipeReader input, PipeWriter output, bool isPrivate) =>
        (this.input, this.output, IsPrivate) = (input, output, isPrivate);

    public bool IsOpen { get; private set; } = true;

    public bool IsPrivate { get; }

    public int LongestMessage { get; set; } = Packet.Longest;

    public bool TakesCompressed { get; set; } = true;

    public bool HasNews => Look(out _);

    public bool IsAbandoned => Look(out bool isLast) && isLast;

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
                message = Packet.Read(
                    packet.IsSingleSegment ? packet.FirstSpan : packet.ToArray(), LongestMessage, TakesCompressed);
                input.AdvanceTo(buffer.Start);
                examined = null;
                return true;
            }
        }
        catch (SfsException)
        {
            Dispose();
            throw;
        }
        input.AdvanceTo(buffer.Start, buffer.End);
        examined = buffer.End;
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

    bool Look(out bool isLast)
    {
        isLast = false;
        if (!IsOpen || !input.TryRead(out var arrived)) return false;
        input.AdvanceTo(arrived.Buffer.Start, examined ?? arrived.Buffer.Start);
        isLast = arrived.IsCompleted;
        return true;
    }

    protected static Pipe CreateOutgoing() => new(new(pauseWriterThreshold: Backlog, useSynchronizationContext: false));
}
