using System.Diagnostics.CodeAnalysis;

namespace Zorvanta.Protocol;

/// <summary>
/// One end of a connection between a game and its server. It never blocks: the owner polls for messages, always from the same
/// thread. Disposing it closes the connection once everything sent before has left.
/// </summary>
public interface IConnection : IDisposable
{
    /// <summary>False once the other end has disconnected and everything it sent has been read.</summary>
    bool IsOpen { get; }

    /// <summary>Whether the connection is encrypted or stays on this computer.</summary>
    bool IsPrivate { get; }

    /// <summary>The size limit for received messages, in bytes. Longer ones are refused before they use memory.</summary>
    int LongestMessage { get; set; }

    /// <summary>Whether compressed messages are accepted. Unpacked, they may need far more memory.</summary>
    bool TakesCompressed { get; set; }

    /// <summary>
    /// Sends a packet created by <see cref="Packet.Write"/>. If the other end has stopped reading, it is disconnected.
    /// </summary>
    void Send(ReadOnlySpan<byte> packet);

    /// <summary>
    /// Returns the next message, if one has arrived. An invalid message throws an exception and ends the connection.
    /// </summary>
    bool TryReceive([NotNullWhen(true)] out Message? message);
}
