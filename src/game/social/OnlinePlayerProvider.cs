/*
 * Turns questions to the server about online players into callbacks. Each request method stores
 * its callback in a buffer before it asks the server, and the method that receives the answer
 * completes what is stored. Answers with the list also update the PlayerInfoManager.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Social;

/// <summary>Requests which players are online, and how many. One answer completes all open requests of its kind.</summary>
public sealed class OnlinePlayerProvider(
    ISmartfoxServerMediator server, PlayerInfoManager players, ISceneController scenes, Log log)
{
    readonly RequestBuffer<Action<IReadOnlyList<PlayerOnlineListData>>> listBuffer = new(scenes, log);
    readonly RequestBuffer<Action<int>> countBuffer = new(scenes, log);
    readonly RequestBuffer<GameRequest> gameBuffer = new(scenes, log);

    /// <summary>The callback gets the players in the server's order.</summary>
    public void RequestOnlinePlayerIds(Action<IReadOnlyList<PlayerOnlineListData>> callback)
    {
        listBuffer.Add(callback);
        server.RequestOnlinePlayerList();
    }

    public void RequestCountOnlinePlayers(Action<int> callback)
    {
        countBuffer.Add(callback);
        server.RequestOnlinePlayerCount();
    }

    /// <summary>Requests how many players are online in another zone.</summary>
    public void RequestCountInGame(string zone, Action<int> callback)
    {
        gameBuffer.Add(new(zone, callback));
        server.RequestPlayersInGame(new() { Zone = zone });
    }

    public void AddPlayerIds(OnlinePlayerListResponse answer)
    {
        PlayerOnlineListData[] online = [.. answer.PlayerResponseData.Select(PlayerOnlineListData.Read)];
        // ToDictionary throws on a repeated key, so only the first entry of each user counts for
        // the status. Cached players of this zone who are missing from the dictionary become
        // offline.
        players.UpdatePlayersOnlineStatus(
            online.DistinctBy(player => player.UserId).ToDictionary(player => player.UserId, player => player.PlayerStatus));
        // Status and scores are updated before the callbacks run, so these find current data in
        // the cache.
        foreach (var player in online) players.UpdatePlayerScores(player.UserId, player.Score);
        listBuffer.CompleteAll(callback => callback(online));
    }

    public void SetOnlinePlayerCount(int count) => countBuffer.CompleteAll(callback => callback(count));

    /// <summary>
    /// Answers carry their zone because requests for several zones can be open at once.
    /// </summary>
    public void SetPlayersInGame(PlayersInGameResponse answer) =>
        gameBuffer.Complete(request => request.Zone == answer.Zone, request => request.Callback(answer.Count));

    sealed record GameRequest(string Zone, Action<int> Callback);
}
