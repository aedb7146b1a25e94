using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>Asks the server whom players have as friends.</summary>
public sealed class RelationshipProvider(ISmartfoxServerMediator server, ISceneController scenes, Log log)
{
    readonly RequestBuffer<FriendsRequest> buffer = new(scenes, log);

    /// <param name="callback">Gets the ids of the friends.</param>
    public void RequestPlayerFriendIds(Player player, Action<IReadOnlyList<string>> callback) =>
        Request([player], lists => callback(lists[player.UserId]));

    /// <param name="callback">Hears whether each of the players has all others as friends.</param>
    public void AreAllPlayerFriends(IReadOnlyList<Player> players, Action<bool> callback) => Request(players, lists => callback(
        lists.All(list => lists.Keys.All(id => id == list.Key || list.Value.Contains(id)))));

    public void AddUserFriends(PlayerFriendsResponse answer) =>
        buffer.Complete(request => request.Take(answer), request => request.Callback(request.Lists));

    void Request(IReadOnlyList<Player> players, Action<Dictionary<string, List<string>>> callback)
    {
        string[] ids = [.. players.Select(player => player.UserId).Distinct()];
        buffer.Add(new(ids, callback));
        foreach (string id in ids) server.RequestPlayerFriends(new() { UserId = id });
    }

    sealed class FriendsRequest(string[] ids, Action<Dictionary<string, List<string>>> callback)
    {
        public Dictionary<string, List<string>> Lists { get; } = [];
        public Action<Dictionary<string, List<string>>> Callback => callback;

        /// <summary>Whether the lists of all are there now.</summary>
        public bool Take(PlayerFriendsResponse answer)
        {
            if (ids.Contains(answer.UserId)) Lists[answer.UserId] = answer.FriendIds;
            return Lists.Count == ids.Length;
        }
    }
}
