using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>Opens connections to the game server, either over the network or to the one inside the program.</summary>
public interface IConnectionFactory
{
    Task<IConnection> Open();
}
