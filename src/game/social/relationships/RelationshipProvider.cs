/*
 * Asks the server for the friends of one or more players and calls back once all their lists are
 * there. Request sends one message per player, and AddUserFriends gives each answer to the
 * buffered requests, which collect the lists by player id. Mutual friendship is checked in both
 * directions: for A and B, A's list must contain B and B's list must contain A.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>Requests players' friends.</summary>
public sealed class RelationshipProvider(ISmartfoxServerMediator server, ISceneController scenes, Log log)
{
    readonly RequestBuffer<FriendsRequest> buffer = new(scenes, log);

    /// <param name="callback">Receives the ids of the friends.</param>
    public void RequestPlayerFriendIds(Player player, Action<IReadOnlyList<string>> callback) =>
        Request([player], lists => callback(lists[player.UserId]));

    /// <param name="callback">Receives whether all of the players have each other as friends.</param>
    public void AreAllPlayerFriends(IReadOnlyList<Player> players, Action<bool> callback) => Request(players, lists => callback(
        lists.All(list => lists.Keys.All(id => id == list.Key || list.Value.Contains(id)))));

    public void AddUserFriends(PlayerFriendsResponse answer) =>
        buffer.Complete(request => request.Take(answer), request => request.Callback(request.Lists));

    void Request(IReadOnlyList<Player> players, Action<Dictionary<string, List<string>>> callback)
    {
        // Without Distinct, a player given twice would make ids longer than Lists can grow, and
        // the request would stay open.
        string[] ids = [.. players.Select(player => player.UserId).Distinct()];
        buffer.Add(new(ids, callback));
        foreach (string id in ids) server.RequestPlayerFriends(new() { UserId = id });
    }

    sealed class FriendsRequest(string[] ids, Action<Dictionary<string, List<string>>> callback)
    {
        public Dictionary<string, List<string>> Lists { get; } = [];
        public Action<Dictionary<string, List<string>>> Callback => callback;

        /// <returns>Whether the lists of all players have arrived.</returns>
        public bool Take(PlayerFriendsResponse answer)
        {
            // An answer about another player is ignored, and a repeated one replaces the list
            // without raising the count.
            if (ids.Contains(answer.UserId)) Lists[answer.UserId] = answer.FriendIds;
            return Lists.Count == ids.Length;
        }
    }
}
