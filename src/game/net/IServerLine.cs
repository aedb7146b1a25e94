using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>The way to the game server: over the network, or to the one inside the program.</summary>
public interface IServerLine
{
    Task<IConnection> Open();
}
