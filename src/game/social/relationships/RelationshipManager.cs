using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// Changes the player's friends and blocked players. Changes apply at once, without waiting for the server. Nobody can be a
/// friend and blocked: becoming one ends the other.
/// </summary>
public sealed class RelationshipManager(ISession session, ISmartfoxServerMediator server)
{
    /// <summary>Sent when friends were added or removed.</summary>
    public Signal FriendsChanged { get; } = new();

    /// <summary>Sent when friends or blocked players were added or removed.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Sent when the player can't have more friends.</summary>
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

    /// <summary>
    /// Returns the ids that are new to a list and still fit in. If there are too many, <paramref name="full"/> is sent.
    /// </summary>
    List<string> KeepPossible(IEnumerable<Player> players, Func<string, bool> isThere, int room, Signal full)
    {
        List<string> ids = [.. players.Select(player => player.UserId).Where(id => !isThere(id)).Distinct()];
        if (ids.Count <= room) return ids;
        full.Send();
        return ids[..Math.Max(0, room)];
    }
}
