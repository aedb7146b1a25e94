using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO.Pipelines;

namespace Zorvanta.Protocol;

/// <summary>A connection over two pipes. A pair of them connects two ends within one program, without a network port.</summary>
public class PipeConnection : IConnection
{
    /// <summary>How many sent bytes may wait for the other end. If there are more, it is disconnected.</summary>
    const int Backlog = 2 * Packet.Longest;

    readonly PipeReader input;
    readonly PipeWriter output;

    /// <summary>The other end, if it is in this program.</summary>
    PipeConnection? partner;

    /// <summary>The end of the examined part of an incomplete message. Only data after it is new.</summary>
    SequencePosition? examined;
    long untaken;

    protected PipeConnection(PipeReader input, PipeWriter output, bool isPrivate) =>
        (this.input, this.output, IsPrivate) = (input, output, isPrivate);

    public bool IsOpen { get; private set; } = true;

    public bool IsPrivate { get; }

    public int LongestMessage { get; set; } = Packet.Longest;

    public bool TakesCompressed { get; set; } = true;

    /// <summary>
    /// Called on any thread when data has arrived or either end has disconnected, so that the owner of thousands of connections
    /// needn't poll them all.
    /// </summary>
    public Action? Rang { get; set; }

    /// <summary>Whether data has arrived or the other end has disconnected. This costs much less than reading.</summary>
    public bool HasNews => Look(out _, out _);

    /// <summary>Whether the other end has disconnected. What it sent before can still be read.</summary>
    public bool IsAbandoned => Look(out _, out bool isLast) && isLast;

    /// <summary>The number of received bytes that haven't been read.</summary>
    public long Unread => Look(out long unread, out _) ? unread : 0;

    /// <summary>The number of sent bytes that wait in this program's memory for the other end.</summary>
    public long Untaken => Interlocked.Read(ref untaken);

    public static (PipeConnection, PipeConnection) CreatePair()
    {
        var (there, back) = (CreateOutgoing(), CreateOutgoing());
        var one = new PipeConnection(back.Reader, there.Writer, isPrivate: true);
        var other = new PipeConnection(there.Reader, back.Writer, isPrivate: true);
        (one.partner, other.partner) = (other, one);
        return (one, other);
    }

    public void Send(ReadOnlySpan<byte> packet)
    {
        if (!IsOpen) return;
        Interlocked.Add(ref untaken, packet.Length);
        output.Write(packet);
        if (!output.FlushAsync().IsCompleted) Dispose();
        partner?.Ring();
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
                partner?.NoteTaken(packet.Length);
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
        Ring();
        partner?.Ring();
    }

    /// <summary>Must be called when bytes have left for the other end.</summary>
    protected void NoteTaken(long count) => Interlocked.Add(ref untaken, -count);

    protected void Ring() => Rang?.Invoke();

    protected static Pipe CreateOutgoing() => new(new(pauseWriterThreshold: Backlog, useSynchronizationContext: false));

    bool Look(out long unread, out bool isLast)
    {
        (unread, isLast) = (0, false);
        if (!IsOpen || !input.TryRead(out var arrived)) return false;
        (unread, isLast) = (arrived.Buffer.Length, arrived.IsCompleted);
        input.AdvanceTo(arrived.Buffer.Start, examined ?? arrived.Buffer.Start);
        return true;
    }
}
