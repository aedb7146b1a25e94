using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>Makes seats of the class that the game registered.</summary>
public interface IGamePlayerFactory
{
    IGamePlayer CreateOfflineHumanPlayer(string username);

    IGamePlayer CreateOfflineCpuPlayer(string username);

    /// <summary>The seat of this device's player is human, any other one online.</summary>
    IGamePlayer CreateOnlinePlayer(PlayerDto playerDto);
}
