/*
 * Creates seats of the class that the game registered and binds each to a player record and the
 * app's zone. A new seat is human, the default of GamePlayer's user type, until a method here
 * marks it otherwise.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Players;

public sealed class GamePlayerFactory(ApplicationConfiguration appConfig, ISession session) : IGamePlayerFactory
{
    public IGamePlayer CreateOfflineHumanPlayer(string username) => Create(new PlayerDto { username = username });

    public IGamePlayer CreateOfflineCpuPlayer(string username)
    {
        var seat = CreateOfflineHumanPlayer(username);
        seat.SetAsCpu();
        return seat;
    }

    public IGamePlayer CreateOnlinePlayer(PlayerDto playerDto)
    {
        var seat = Create(playerDto);
        // Without a session player the name is compared with null, so the seat becomes online.
        if (seat.Username != session.Player?.Username) seat.SetAsOnlineUser();
        return seat;
    }

    GamePlayer Create(PlayerDto playerDto)
    {
        var playerClass = appConfig.GetPlayerClass() ??
            throw new InvalidOperationException("[GamePlayerFactory] The game has registered no player class.");
        // The class must be GamePlayer or derive from it and have a public constructor without
        // parameters, or this line throws.
        var seat = (GamePlayer)Activator.CreateInstance(playerClass)!;
        seat.BindPlayer(playerDto, appConfig.AppZone);
        return seat;
    }
}
