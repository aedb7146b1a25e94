using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Matches;

/// <summary>Handles the requests that clients send during a match.</summary>
sealed class MatchRequests(GameServer server, MatchHall hall, MissedMatches missedMatches, ILogger log) : IFeature
{
    static readonly Serializer Json = new();
    static readonly SfsSerializer Serializer = new();

    public void Register(Requests requests)
    {
        requests.OnZone(ExtensionRequestTypes.REQUEST_ENTER_MATCH, (session, _) => ComeBack(session));

        On(ExtensionRequestTypes.GAME_INITIAL_ACTION_REQUEST, (match, session, _) =>
        {
            match.Table.SendActions(session);
            match.Draw.Welcome(session);
        });
        On(ExtensionRequestTypes.REQUEST_MATCH_STATUS, (match, session, _) =>
        {
            match.Table.SendStatus(session);
            match.Draw.Welcome(session);
        });
        On(ExtensionRequestTypes.GAME_REQUEST_LOST_ACTIONS, (match, session, body) => match.Table.SendLostActions(
            session, Serializer.Deserialize(new RequestLostAction(), body).LastBufferActionId));
        On(ExtensionRequestTypes.GAME_ACTION, (match, session, body) => match.Shoot(session, body));
        On(ExtensionRequestTypes.GAME_SIMULATE_ACTION, (match, _, body) => match.ShootForAbsent(body));
        On(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST, (match, session, _) => match.Draw.Propose(session));
        On(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST, (match, session, _) => match.Draw.Accept(session));
        On(ExtensionRequestTypes.DRAW_REJECT_REQUEST, (match, _, _) => match.Draw.Reject());
        On(ExtensionRequestTypes.MATCH_QUIT_PLAYER, (match, session, _) => hall.Quit(session, match));
        On(ExtensionRequestTypes.MATCH_RESULT_REQUEST, (match, session, body) =>
            Compare(match, session, Serializer.Deserialize(new MatchResultRequest(), body)));

        void On(string command, Action<RunningMatch, Session, SfsObject> handle) =>
            requests.OnRoom(command, (session, room, body) =>
            {
                if (hall.Find(room) is { } match) handle(match, session, body);
            });
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        answer.IsPlayingMatch = hall.Find(session) != null;
        // On a full disk they can't be removed, and wait for a later log-in.
        if (!answer.IsPlayingMatch) server.Guard(() => answer.MissedMatches = missedMatches.Take(account.Id));
    }

    public void OnLogout(Session session)
    {
        if (hall.Find(session) is not { } match) return;
        match.NoteBreak();
        // The player who made the offer, or could accept it, has disconnected.
        match.Draw.Reject();
    }

    void ComeBack(Session session)
    {
        if (hall.Find(session) is { } match) hall.Return(session, match);
        else session.Disconnect(DisconnectionTypes.ENTER_LATE_TO_MATCH);
    }

    /// <summary>
    /// Compares the result that a client reports with the server's, which alone counts. A player whose client reports another one
    /// is removed from the match for cheating.
    /// </summary>
    void Compare(RunningMatch match, Session session, MatchResultRequest result)
    {
        if (match.Ending.Result?.Matches(result) == true)
        {
            var seat = match.SeatOf(session);
            seat.HasReported = true;
            if (match.IsBooked) server.Guard(() => missedMatches.Forget(match.Id, seat));
            return;
        }
        log.LogWarning("{User} reports {First} before {Second}, but the server says: {Result}. {Story}", session,
            string.Join(" and ", result.FirstPositionNames), string.Join(" and ", result.SecondPositionNames),
            match.Ending.Result?.ToString() ?? "the match goes on", match.Story);
        hall.Quit(session, match);
        session.Respond(ExtensionRequestTypes.MATCH_CHEAT_RESPONSE, new MatchCheatResponse
        {
            MatchId = match.Id,
            PlayerData = Json.Serialize(server.Players.Find(session.Account!.Id)),
        });
    }
}
