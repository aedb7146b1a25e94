/*
 * Sends lobby queries to the server and keeps the callers' callbacks in buffers until the answers
 * come in. A request method adds the callback to its buffer before it calls the server, so the
 * entry is already waiting when the answer arrives. The answers are passed in from outside through
 * AddMatches, SetRunningMatchesCount and SetVenuePlayers, which complete the buffer they belong
 * to.
 */
using Zorvanta.Contract.Lobby;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Requests lists of matches, newest first, the number of running matches, and the number of players in each venue.
/// </summary>
public sealed class MatchListProvider(ISmartfoxServerMediator server, ISceneController scenes, Log log)
{
    readonly RequestBuffer<UserMatches> userMatchesBuffer = new(scenes, log);
    readonly RequestBuffer<Action<IReadOnlyList<string>>> runningMatchesBuffer = new(scenes, log);
    readonly RequestBuffer<Action<int>> countBuffer = new(scenes, log);
    readonly RequestBuffer<Action<VenuePlayersResponse>> venuesBuffer = new(scenes, log);

    /// <summary>Requests the ids of the matches in which all of these players took part.</summary>
    public void RequestUserMatches(IReadOnlyList<string> playerIds, Action<IReadOnlyList<string>> callback)
    {
        userMatchesBuffer.Add(new(playerIds, callback));
        server.RequestMatchesList(MatchListRequest.CreateUsersRequest([.. playerIds], lastId: ""));
    }

    /// <summary>Requests the ids of the running matches.</summary>
    public void RequestRunningMatches(Action<IReadOnlyList<string>> callback)
    {
        runningMatchesBuffer.Add(callback);
        server.RequestMatchesList(MatchListRequest.CreateRunningMatchesRequest());
    }

    public void RequestCountRunningMatches(Action<int> callback)
    {
        countBuffer.Add(callback);
        server.RequestRunningMatchesCount();
    }

    public void RequestVenuePlayers(Action<VenuePlayersResponse> callback)
    {
        venuesBuffer.Add(callback);
        server.RequestVenuePlayers();
    }

    public void AddMatches(MatchListResponse answer)
    {
        // The running matches are the same for everyone who asks, so one answer completes the
        // whole buffer. A list for certain players goes only to requests whose ids fit, and an
        // answer of neither kind is dropped.
        if (answer.IsRunningMatchList) runningMatchesBuffer.CompleteAll(callback => callback(answer.MatchIds));
        else if (answer.IsUsersMatchList)
            userMatchesBuffer.Complete(request => request.Asked(answer.PlayerIds), request => request.Callback(answer.MatchIds));
    }

    public void SetRunningMatchesCount(int count) => countBuffer.CompleteAll(callback => callback(count));

    public void SetVenuePlayers(VenuePlayersResponse answer) => venuesBuffer.CompleteAll(callback => callback(answer));

    sealed class UserMatches(IReadOnlyList<string> playerIds, Action<IReadOnlyList<string>> callback)
    {
        public Action<IReadOnlyList<string>> Callback => callback;

        /// <summary>
        /// The order of the ids doesn't matter: a request for [a, b] fits an answer for [b, a], but
        /// not one for [a], whose count differs, nor one for [a, c].
        /// </summary>
        public bool Asked(List<string> ids) => ids.Count == playerIds.Count && ids.All(playerIds.Contains);
    }
}
