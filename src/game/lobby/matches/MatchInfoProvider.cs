using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Requests matches with their players. A callback gets all requested matches at once, in the requested order. If the scene ends
/// first, it is never called.
/// </summary>
public sealed class MatchInfoProvider(
    ISmartfoxServerMediator server, PlayerInfoProvider players, ISceneController scenes, Log log)
{
    /// <summary>Only finished matches. Running ones still change.</summary>
    readonly Dictionary<string, MatchDto> cache = [];

    readonly RequestBuffer<MatchInfoBufferRequest> buffer = new(scenes, log);

    public void RequestMatchInfoList(IReadOnlyList<string> matchesIds, Action<IReadOnlyList<MatchInfo>> callback)
    {
        var request = new MatchInfoBufferRequest([.. matchesIds.Distinct()], callback);
        foreach (string id in request.MatchesIds)
            if (cache.TryGetValue(id, out var known)) request.Take(known);
        if (request.IsComplete)
        {
            FindPlayers(request);
            return;
        }
        buffer.Add(request);
        server.RequestMatchesInfo(new() { Ids = [.. request.MatchesIds.Where(id => !request.MatchesDto.ContainsKey(id))] });
    }

    public void AddMatchesDtos(IReadOnlyList<MatchDto> matchesDtos)
    {
        foreach (var record in matchesDtos.Where(record => !record.state.IsOpen())) cache[record.id] = record;
        buffer.Complete(request =>
        {
            foreach (var record in matchesDtos) request.Take(record);
            return request.IsComplete;
        }, FindPlayers);
    }

    void FindPlayers(MatchInfoBufferRequest request)
    {
        MatchDto[] matches = [.. request.MatchesIds.Select(id => request.MatchesDto[id])];
        players.RequestPlayerInfoList([.. matches.SelectMany(match => match.playerIds)], found =>
        {
            var byId = found.ToDictionary(player => player.UserId);
            request.Callback([.. matches.Select(match => new MatchInfo(match, [.. match.playerIds.Select(id => byId[id])]))]);
        });
    }

    sealed class MatchInfoBufferRequest(string[] matchesIds, Action<IReadOnlyList<MatchInfo>> callback)
    {
        public string[] MatchesIds => matchesIds;
        public Dictionary<string, MatchDto> MatchesDto { get; } = [];
        public Action<IReadOnlyList<MatchInfo>> Callback => callback;
        public bool IsComplete => MatchesDto.Count == matchesIds.Length;

        public void Take(MatchDto record)
        {
            if (matchesIds.Contains(record.id)) MatchesDto[record.id] = record;
        }
    }
}
