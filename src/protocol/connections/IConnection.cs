using System.Diagnostics.CodeAnalysis;

namespace Zorvanta.Protocol;

/// <summary>
/// One end of a line between a game and its server. It never waits: whoever owns it asks for messages when it is his turn,
/// always from the same thread. Disposing it ends the line after what was sent has left.
/// </summary>
public interface IConnection : IDisposable
{
    /// <summary>False once the other end is gone and all it said has been read.</summary>
    bool IsOpen { get; }

    /// <summary>Whether nobody can listen on the way.</summary>
    bool IsPrivate { get; }

    /// <summary>Longer messages of the other end are refused before they take memory.</summary>
    int LongestMessage { get; set; }

    /// <summary>Whether compressed messages are unpacked. They may cost far more than they weigh.</summary>
    bool TakesCompressed { get; set; }

    /// <summary>Sends a packet as <see cref="Packet.Write"/> makes it. An end that takes no more is cut off.</summary>
    void Send(ReadOnlySpan<byte> packet);

    /// <summary>The next message, if one has arrived. A broken one throws and ends the connection.</summary>
    bool TryReceive([NotNullWhen(true)] out Message? message);
}
