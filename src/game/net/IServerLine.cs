using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>The way to the game server: over the network, or to the one inside the program.</summary>
public interface IServerLine
{
    /// <summary>Whether nobody can listen on the way that was opened last. Passwords and tokens travel on no other.</summary>
    bool IsPrivate { get; }

    Task<IConnection> Open();
}
