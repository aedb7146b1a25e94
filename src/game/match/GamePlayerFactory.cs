using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Makes seats of the class that the game registered.</summary>
public sealed class GamePlayerFactory(ApplicationConfiguration appConfig, ISession session)
{
    public GamePlayer CreateOfflineHumanPlayer(string username) => appConfig.CreatePlayer(new() { username = username });

    public GamePlayer CreateOfflineCpuPlayer(string username)
    {
        var seat = CreateOfflineHumanPlayer(username);
        seat.SetAsCpu();
        return seat;
    }

    /// <summary>The seat of this device's player is human, any other one online.</summary>
    public GamePlayer CreateOnlinePlayer(PlayerDto playerDto)
    {
        var seat = appConfig.CreatePlayer(playerDto);
        if (seat.Username != session.Player?.Username) seat.SetAsOnlineUser();
        return seat;
    }
}
