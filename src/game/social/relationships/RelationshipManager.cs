using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// Changes whom the player at this device has as friends and whom he has blocked. It shows at once; signals tell of
/// it. Nobody is both: who becomes one stops being the other.
/// </summary>
public sealed class RelationshipManager(ISession session, ISmartfoxServerMediator server)
{
    /// <summary>Somebody has become a friend, or is none any more.</summary>
    public Signal FriendsChanged { get; } = new();

    /// <summary>Somebody is a friend or blocked, or no longer.</summary>
    public Signal Changed { get; } = new();

    /// <summary>There is no room for more friends.</summary>
    public Signal FriendsFull { get; } = new();

    public Signal BlockedFull { get; } = new();

    public void AddFriendsToSessionPlayer(params IReadOnlyList<Player> players)
    {
        if (session.Player is not { } me) return;
        Player[] blocked = [.. players.Where(player => me.IsBlocked(player.UserId))];
        var ids = KeepPossible(players, me.IsFriend, RelationshipLimits.Friends(me.VipStatus) - me.FriendsIds.Count,
            FriendsFull);
        if (ids.Count > 0)
        {
            me.UpdateFriends([.. me.FriendsIds, .. ids]);
            server.RequestAddFriends(new() { FriendIds = ids });
            FriendsChanged.Send();
            Changed.Send();
        }
        UnblockPlayersToSessionPlayer(blocked);
    }

    public void RemoveFriendsToSessionPlayer(params IReadOnlyList<Player> players)
    {
        if (players.Count == 0 || session.Player is not { } me) return;
        List<string> ids = [.. players.Select(player => player.UserId)];
        me.UpdateFriends(me.FriendsIds.Except(ids));
        server.RequestRemoveFriends(new() { FriendIds = ids });
        FriendsChanged.Send();
        Changed.Send();
    }

    public void BlockPlayersToSessionPlayer(params IReadOnlyList<Player> players)
    {
        if (session.Player is not { } me) return;
        Player[] friends = [.. players.Where(player => me.IsFriend(player.UserId))];
        var ids = KeepPossible(players, me.IsBlocked, RelationshipLimits.Blocked - me.BlockedIds.Count,
            BlockedFull);
        if (ids.Count > 0)
        {
            ids.ForEach(me.BlockPlayer);
            server.RequestBlockPlayers(new() { BlockedIds = ids });
            Changed.Send();
        }
        RemoveFriendsToSessionPlayer(friends);
    }

    public void UnblockPlayersToSessionPlayer(params IReadOnlyList<Player> players)
    {
        if (players.Count == 0 || session.Player is not { } me) return;
        List<string> ids = [.. players.Select(player => player.UserId)];
        ids.ForEach(me.UnblockPlayer);
        server.RequestUnblockPlayers(new() { BlockedIds = ids });
        Changed.Send();
    }

    /// <summary>Those who are new to a list and still fit in; a signal tells that there were others.</summary>
    List<string> KeepPossible(IEnumerable<Player> players, Func<string, bool> isThere, int room, Signal full)
    {
        List<string> ids = [.. players.Select(player => player.UserId).Where(id => !isThere(id)).Distinct()];
        if (ids.Count <= room) return ids;
        full.Send();
        return ids[..Math.Max(0, room)];
    }
}
