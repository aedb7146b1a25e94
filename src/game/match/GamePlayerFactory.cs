using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Creates seats, of the class that the game registered.</summary>
public sealed class GamePlayerFactory(ApplicationConfiguration appConfig, ISession session)
{
    /// <param name="isMe">Whether this is the player who is logged in. They are shown with their own name and avatar.</param>
    public GamePlayer CreateOfflineHumanPlayer(string username, bool isMe)
    {
        var me = isMe ? session.Player : null;
        var seat = Create(username, me?.Avatar ?? HouseAvatar.Create(username));
        seat.Person = me;
        return seat;
    }

    public GamePlayer CreateOfflineCpuPlayer(string username)
    {
        var seat = Create(username, HouseAvatar.Create(username));
        seat.SetAsCpu();
        return seat;
    }

    /// <summary>
    /// Marks the seat as human if it belongs to the player at this computer, and as an online player otherwise.
    /// </summary>
    public GamePlayer CreateOnlinePlayer(PlayerDto playerDto)
    {
        var seat = appConfig.CreatePlayer(playerDto);
        if (!seat.Is(session.Player)) seat.SetAsOnlineUser();
        return seat;
    }

    GamePlayer Create(string username, AvatarProxy avatar) =>
        appConfig.CreatePlayer(new() { username = username, avatar = avatar.AvatarDto });
}
