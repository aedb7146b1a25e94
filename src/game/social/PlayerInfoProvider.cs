using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// Finds players by id, by name or by a part of the name. A callback gets all requested players at once, in the requested order.
/// If they are all cached, it is called before the request returns. If the scene ends first, it is never called, unless the
/// request is a lasting one.
/// </summary>
public sealed class PlayerInfoProvider
{
    readonly PlayerInfoManager manager;
    readonly ISmartfoxServerMediator server;
    readonly RequestBuffer<PlayerInfoBufferRequest> requestBuffer, lastingBuffer;
    readonly RequestBuffer<PlayerInfoNameMatchBufferRequest> requestNameMatchBuffer;

    public PlayerInfoProvider(PlayerInfoManager manager, ISmartfoxServerMediator server, ISceneController scenes, Log log)
    {
        (this.manager, this.server) = (manager, server);
        (requestBuffer, lastingBuffer, requestNameMatchBuffer) = (new(scenes, log), new(null, log), new(scenes, log));
        manager.Ready.Add(player =>
        {
            foreach (var buffer in (RequestBuffer<PlayerInfoBufferRequest>[])[lastingBuffer, requestBuffer])
            {
                buffer.Complete(request => request.Take(player),
                    request => request.Callback([.. request.Keys.Select(key => request.Found[key])]));
            }
        });
    }

    /// <param name="dataDuration">The maximum age of cached data, in seconds. <see cref="PlayerInfoManager.NEW_TERM_DATA"/>
    /// always asks the server.</param>
    /// <param name="isLasting">Whether the request stays open when the scene changes.</param>
    public void RequestPlayerInfoList(
        IReadOnlyList<string> playerIds, Action<IReadOnlyList<Player>> callback,
        int dataDuration = PlayerInfoManager.LONG_TERM_DATA, bool isLasting = false)
    {
        if (Wait(playerIds, static (player, id) => player.UserId == id, callback, isLasting))
            manager.RequestPlayerInfoByIds(playerIds, dataDuration);
    }

    /// <summary>For data that contains only a player's name, such as messages of older servers.</summary>
    /// <inheritdoc cref="RequestPlayerInfoList"/>
    public void RequestPlayerInfoByUsernames(
        IReadOnlyList<string> usernames, Action<IReadOnlyList<Player>> callback, bool isLasting = false)
    {
        if (Wait(usernames, static (player, name) => player.IsCalled(name), callback, isLasting))
            manager.RequestPlayerInfoByUsernames(usernames);
    }

    /// <summary>Requests the players whose names match a typed text.</summary>
    public void RequestPlayerInfoByUsernameMatch(string usernameMatch, Action<IReadOnlyList<Player>> callback)
    {
        requestNameMatchBuffer.Add(new(usernameMatch, callback));
        server.RequestPlayerIdsUsernameMatch(new() { UsernameMatch = usernameMatch });
    }

    public void AddPlayerIdsMatch(IdsUsernameMatchResponse answer) => requestNameMatchBuffer.Complete(
        request => request.UsernameMatch == answer.UsernameMatch, request =>
            RequestPlayerInfoList(answer.Ids, request.Callback, PlayerInfoManager.NEW_TERM_DATA));

    bool Wait(
        IReadOnlyList<string> keys, Func<Player, string, bool> isMeant, Action<IReadOnlyList<Player>> callback, bool isLasting)
    {
        if (keys.Count > 0) (isLasting ? lastingBuffer : requestBuffer).Add(new([.. keys.Distinct()], isMeant, callback));
        else callback([]);
        return keys.Count > 0;
    }

    sealed class PlayerInfoBufferRequest(
        string[] keys, Func<Player, string, bool> isMeant, Action<IReadOnlyList<Player>> callback)
    {
        public string[] Keys => keys;
        public Dictionary<string, Player> Found { get; } = [];
        public Action<IReadOnlyList<Player>> Callback => callback;

        /// <returns>Whether this was the last missing player.</returns>
        public bool Take(Player player)
        {
            bool isNew = false;
            foreach (string key in keys)
                if (isMeant(player, key)) isNew |= Found.TryAdd(key, player);
            return isNew && Found.Count == keys.Length;
        }
    }

    sealed class PlayerInfoNameMatchBufferRequest(string usernameMatch, Action<IReadOnlyList<Player>> callback)
    {
        public string UsernameMatch => usernameMatch;
        public Action<IReadOnlyList<Player>> Callback => callback;
    }
}
