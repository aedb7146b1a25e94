using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>Where online matches are played: brings players together, and looks after those who play.</summary>
public sealed class MatchHall : IFeature
{
    static readonly TimeSpan TimeBetweenRounds = TimeSpan.FromMilliseconds(250);

    /// <summary>After a longer one the server has slept, and nobody could play.</summary>
    static readonly TimeSpan LongestRound = TimeSpan.FromSeconds(10);

    /// <summary>Games take a match for lost when they hear nothing for 18 seconds.</summary>
    static readonly TimeSpan TimeBetweenCalls = TimeSpan.FromSeconds(5);

    /// <summary>Games say something every few seconds; the seat of one who doesn't is played by the others.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(20);

    /// <summary>The balls of the last shot roll in it, too. An honest game shoots by itself long before.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(75);

    /// <summary>The same for a seat that a device at the table plays.</summary>
    static readonly TimeSpan TimeForEmptySeat = TimeSpan.FromSeconds(60);

    /// <summary>How long a table waits when nobody is there.</summary>
    static readonly TimeSpan LongestAbsence = TimeSpan.FromMinutes(2);

    /// <summary>How long the games may take to show the end.</summary>
    static readonly TimeSpan LongestEnd = TimeSpan.FromMinutes(1);

    static readonly Serializer Json = new();
    static readonly SfsSerializer Serializer = new();

    static readonly TimeSpan TimeBetweenCatchUps = TimeSpan.FromSeconds(10);

    readonly GameServer server;
    readonly TimeProvider time;
    readonly ILogger log;
    readonly MatchBook book;
    readonly DailyPoints dailyPoints;
    readonly WaitingRoom waitingRoom;
    readonly Random random;
    readonly Dictionary<int, RunningMatch> matches = [];

    /// <summary>The match that each player sits in, or may come back to.</summary>
    readonly Dictionary<long, RunningMatch> matchByPlayer = [];

    /// <summary>Matches that have ended, but couldn't be written down yet.</summary>
    readonly List<RunningMatch> unbooked = [];

    long lastRound, lastCatchUp;

    internal MatchHall(GameServer server, Database database, TimeProvider time, ILogger log, Random random)
    {
        (this.server, this.time, this.log, this.random) = (server, time, log, random);
        dailyPoints = new(server, database, time);
        book = new(server, database, dailyPoints);
        waitingRoom = new(time, random);
        lastRound = time.GetTimestamp();
    }

    /// <summary>Matches that are played now.</summary>
    public int Count => matches.Values.Count(match => match.Result == null);

    /// <summary>Whether the server still plays a shot on one of its own tables.</summary>
    internal bool AreBallsRolling => matches.Values.Any(match => match.Room.IsBusy);

    public void Register(Requests requests)
    {
        book.CancelAll();
        requests.OnZone<LimboRequest>(ExtensionRequestTypes.LIMBO, Search, forGuests: false);
        requests.OnZone(ExtensionRequestTypes.LIMBO_EXIT, (session, _) => waitingRoom.Leave(session));
        requests.OnZone(ExtensionRequestTypes.REQUEST_ENTER_MATCH, (session, _) => ComeBack(session), forGuests: false);

        On(ExtensionRequestTypes.GAME_INITIAL_ACTION_REQUEST, (match, session, _) => match.SendActions(session));
        On(ExtensionRequestTypes.REQUEST_MATCH_STATUS, (match, session, _) => match.SendStatus(session));
        On(ExtensionRequestTypes.GAME_REQUEST_LOST_ACTIONS, (match, session, body) =>
            match.SendLostActions(session, Serializer.Deserialize(new RequestLostAction(), body).LastBufferActionId));
        On(ExtensionRequestTypes.GAME_ACTION, (match, session, body) => match.Shoot(session, body));
        On(ExtensionRequestTypes.GAME_SIMULATE_ACTION, (match, _, body) => match.ShootForAbsent(body));
        On(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST, (match, session, _) => match.ProposeDraw(session));
        On(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST, (match, session, _) => match.AcceptDraw(session));
        On(ExtensionRequestTypes.DRAW_REJECT_REQUEST, (match, _, _) => match.RejectDraw());
        On(ExtensionRequestTypes.MATCH_QUIT_PLAYER, (match, session, _) => Quit(match, session));
        On(ExtensionRequestTypes.MATCH_RESULT_REQUEST, (match, session, body) =>
            Compare(match, session, Serializer.Deserialize(new MatchResultRequest(), body)));

        void On(string command, Action<RunningMatch, Session, SfsObject> handle) =>
            requests.OnRoom(command, (session, room, body) =>
            {
                // Not every room is a table.
                if (matches.TryGetValue(room.Id, out var match)) handle(match, session, body);
            });
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        answer.IsPlayingMatch = FindMatch(session) != null;
        if (!answer.IsPlayingMatch) answer.MissedMatches = book.TakeMissed(account.Id);
    }

    public void OnLogout(Session session)
    {
        waitingRoom.Leave(session);
        // Nobody is there any more who has offered the draw, or could accept it.
        FindMatch(session)?.RejectDraw();
    }

    /// <summary>
    /// Seats one or two players at a new table and takes their bets; whoever comes alone plays against the house. False, and
    /// nothing has happened, when somebody can't pay.
    /// </summary>
    /// <param name="mode">One of the game kind's modes.</param>
    /// <param name="rival">The one of the house's players whom he has chosen.</param>
    public bool Begin(string zone, Venue venue, string mode, IReadOnlyList<Session> players, Account? rival = null)
    {
        var seats = players.Select(player => new MatchSeat(player.Account!.Id, player.Account.Name, IsHouse: false)).ToList();
        if (seats.Count == 1)
            seats.Add(rival == null ? server.House.Invite(zone, venue) : new(rival.Id, rival.Name, IsHouse: true));
        if (book.Open(zone, venue, mode, seats) is not { } record) return false;

        var room = server.Rooms.Create($"match {record.id}", seats.Count);
        room.SetVariables(Describe(record.id, venue, mode, seats));
        var match = new RunningMatch(record, room, zone, mode, venue, seats, time, random, Book);
        matches.Add(room.Id, match);
        // They are there before the others: who enters later is taken for a person.
        foreach (var seat in seats.Where(seat => seat.IsHouse)) room.Seat(new(-room.Id, seat.Name));
        foreach (var player in players)
        {
            waitingRoom.Leave(player);
            // He has a match somewhere that he didn't go back to.
            if (matchByPlayer.TryGetValue(player.Account!.Id, out var other)) other.GiveUp(other.SeatOf(player));
            matchByPlayer[player.Account.Id] = match;
            match.SeatOf(player).HasDailyPoints = dailyPoints.IsLimitReached(player.Account.Id, zone, venue);
            Sit(player, match);
        }
        return true;
    }

    /// <summary>Whether the player has a match to play, or looks for one.</summary>
    internal bool IsTaken(Session session) => FindMatch(session) != null || waitingRoom.Contains(session);

    /// <summary>
    /// What the player lacks for a venue, one of <see cref="ChallengeRejectType"/>; null when he may play there.
    /// </summary>
    internal string? FindObstacle(Session session, Venue venue, string zone)
    {
        var player = server.Players.Find(session.Account!.Id);
        long points = player.scores.Find(score => score.zoneAlias == zone)?.amount ?? 0;
        return player.coin.amount < venue.Bet ? ChallengeRejectType.VALIDATION_VENUE_COINS
            : LevelCalculator.CalculateLevel(points) < venue.MinimumLevel ? ChallengeRejectType.VALIDATION_VENUE_LEVEL
            : venue.IsVip && !player.vipStatus.vipEnable ? ChallengeRejectType.VALIDATION_VENUE_VIP
            : null;
    }

    public void Advance()
    {
        foreach (var match in matches.Values.Where(match => match.Room.IsBusy).ToArray()) FinishShot(match);
        while (waitingRoom.TakeNext() is { } party)
        {
            if (Begin(party.Zone, party.Venue, party.Mode, party.Players)) continue;
            foreach (var player in party.Players) Wait(player, party.Venue, [party.Mode]);
        }
        var sinceLastRound = time.GetElapsedTime(lastRound);
        if (sinceLastRound < TimeBetweenRounds) return;
        lastRound = time.GetTimestamp();
        foreach (var match in matches.Values.ToArray())
        {
            if (sinceLastRound > LongestRound) match.Rest();
            LookAfter(match);
        }
        CatchUp();
    }

    SfsObject Describe(string id, Venue venue, string mode, IReadOnlyList<MatchSeat> seats)
    {
        SfsArray housePlayers = [.. seats.Where(seat => seat.IsHouse).Select(seat => (SfsValue)seat.Name)];
        var variables = new SfsObject
        {
            [RoomVariables.MATCH_ID] = id,
            [RoomVariables.VENUE] = venue.Name,
            [RoomVariables.GAME_MODE_PREFIX + "1"] = mode,
            [RoomVariables.PLAYERS_MODE] = MatchBook.PlayersMode,
            [RoomVariables.NFC_PLAYER_NAMES_PREFIX] = housePlayers,
        };
        foreach (var (place, player) in server.Players.Find([.. seats.Select(seat => seat.Account)]).Index())
        {
            // The house's players have no connection that would say so.
            player.playerStatus.status = PlayerStatusDto.ONLINE_MATCH;
            variables[$"{RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX}{place}"] = SfsObject.FromJson(Json.Serialize(player));
            variables[RoomVariables.INITIAL_STATUS_SENT + player.username] = false;
        }
        return variables;
    }

    void Search(Session session, LimboRequest request)
    {
        var known = PoolRules.GetModes(session.Zone);
        string[] modes = [.. request.GameModesA.Count == 0 ? known : known.Intersect(request.GameModesA)];
        var venue = VenueConfiguration.Standard.FirstOrDefault(venue => venue.Name == request.Venue);
        if (venue == null || modes.Length == 0)
            throw new SfsException($"Nobody plays \"{string.Join(", ", request.GameModesA)}\" in \"{request.Venue}\".");
        Wait(session, venue, modes);
    }

    /// <summary>One whose game thought that he may play here learns how he really stands.</summary>
    void Wait(Session session, Venue venue, IReadOnlyList<string> modes)
    {
        if (FindObstacle(session, venue, session.Zone) == null) waitingRoom.Enter(session, venue, modes);
        else server.Players.Tell(session);
    }

    RunningMatch? FindMatch(Session session) =>
        session.Account is { } account && matchByPlayer.TryGetValue(account.Id, out var match)
            && match.Zone == session.Zone && !match.SeatOf(session).HasLeft ? match : null;

    void ComeBack(Session session)
    {
        if (FindMatch(session) is not { } match)
        {
            session.Disconnect(DisconnectionTypes.ENTER_LATE_TO_MATCH);
            return;
        }
        if (session.Room == match.Room) return;
        // He has paid already, even if he never saw the table.
        match.Room.Variables[RoomVariables.INITIAL_STATUS_SENT + session.Account!.Name] = true;
        match.WelcomeBack(session);
        Sit(session, match);
    }

    void Sit(Session session, RunningMatch match)
    {
        if (match.SeatOf(session).HasDailyPoints)
        {
            session.Respond(ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED, new MaxDailyPointsReachedResponse
            {
                Username = session.Account!.Name,
                ZoneAlias = match.Zone,
                VenueName = match.Venue.Name,
            });
        }
        server.Rooms.Join(session, match.Room);
        session.Status = PlayerStatusDto.ONLINE_MATCH;
    }

    void Leave(Session session)
    {
        server.Rooms.Leave(session);
        session.Status = PlayerStatusDto.IDLE;
    }

    void Quit(RunningMatch match, Session session)
    {
        match.GiveUp(match.SeatOf(session));
        Leave(session);
    }

    /// <summary>What a game says of the end only shows whether it was honest.</summary>
    void Compare(RunningMatch match, Session session, MatchResultRequest result)
    {
        if (match.IsTrue(result))
        {
            var seat = match.SeatOf(session);
            seat.HasReported = true;
            if (!unbooked.Contains(match)) book.Forget(match, seat);
            return;
        }
        log.LogWarning("{User} tells that {First} came before {Second}, and the server {Result}. {Story}", session,
            string.Join(" and ", result.FirstPositionNames), string.Join(" and ", result.SecondPositionNames),
            match.Result?.ToString() ?? "that the match goes on", match.Story);
        Quit(match, session);
        session.Respond(ExtensionRequestTypes.MATCH_CHEAT_RESPONSE, new MatchCheatResponse
        {
            MatchId = match.Id,
            PlayerData = Json.Serialize(server.Players.Find(session.Account!.Id)),
        });
    }

    void FinishShot(RunningMatch match)
    {
        try
        {
            match.TryFinishShot();
        }
        catch (Exception error)
        {
            log.LogError(error, "Match {Match} can't go on", match.Id);
            book.Cancel(match.Record);
            foreach (var session in match.Room.Sessions.ToArray()) session.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
            Close(match);
        }
    }

    void LookAfter(RunningMatch match)
    {
        var sessions = match.Room.Sessions;
        if (match.Result != null)
        {
            if (match.TimeSinceMove > LongestEnd || sessions.All(session => match.SeatOf(session).HasReported)) Close(match);
            return;
        }
        if (sessions.Count > 0) match.NoteVisit();
        if (match.TimeSinceVisit > LongestAbsence)
        {
            match.Abandon();
            return;
        }
        // The server's own table is still at the last shot.
        if (sessions.Count == 0 || match.Room.IsBusy) return;
        match.PlayForAbsent(TimeForEmptySeat);
        foreach (var session in sessions.Where(session => time.GetElapsedTime(session.LastHeard) > LongestSilence).ToArray())
            session.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
        if (match.TimeSinceMove > LongestTurn && !match.Room.IsBusy && match.SessionOf(match.TurnSeat) is { } late)
        {
            log.LogWarning("{User} doesn't play on in match {Match}", late, match.Id);
            // A game that got stuck comes back with a new connection; once.
            var seat = match.SeatOf(late);
            if (seat.WasLate)
            {
                match.GiveUp(seat);
                book.Note(match, seat);
            }
            seat.WasLate = true;
            late.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
        }
        if (time.GetElapsedTime(match.LastCall) < TimeBetweenCalls) return;
        match.LastCall = time.GetTimestamp();
        match.Tell(ExtensionRequestTypes.REQUEST_CONNECTION_STATUS);
    }

    void Book(RunningMatch match)
    {
        if (!TryBook(match)) unbooked.Add(match);
        Forget(match);
        TellEnd(match);
    }

    static void TellEnd(RunningMatch match)
    {
        var result = match.Result!;
        foreach (var session in match.Room.Sessions)
        {
            var seat = match.SeatOf(session);
            // He has gone home already.
            if (seat.HasLeft) continue;
            session.Respond(ExtensionRequestTypes.MATCH_ENDED_RESPONSE, new MatchEndedResponse
            {
                MatchId = match.Id,
                FirstPositionNames = [.. result.First.Select(first => first.Name)],
                SecondPositionNames = [.. result.Second.Select(second => second.Name)],
                Points = [.. result.First.Concat(result.Second).Select(other => other.Points)],
                Coins = seat.Coins,
                Reason = match.EndReason,
            }, match.Room);
        }
    }

    bool TryBook(RunningMatch match)
    {
        try
        {
            book.Close(match);
            return true;
        }
        catch (SqliteException error)
        {
            log.LogError(error, "Match {Match} can't be booked; this is tried again until it can", match.Id);
            return false;
        }
    }

    /// <summary>The disk was full when these matches ended. Who has won them gets his coins now.</summary>
    void CatchUp()
    {
        if (unbooked.Count == 0 || time.GetElapsedTime(lastCatchUp) < TimeBetweenCatchUps) return;
        lastCatchUp = time.GetTimestamp();
        foreach (var match in unbooked.ToArray())
        {
            if (!TryBook(match)) return;
            unbooked.Remove(match);
            foreach (var seat in match.Seats)
                if (server.FindSession(seat.Account) is { } session) server.Players.Tell(session);
        }
    }

    void Close(RunningMatch match)
    {
        foreach (var session in match.Room.Sessions.ToArray()) Leave(session);
        server.Rooms.Close(match.Room);
        matches.Remove(match.Room.Id);
        Forget(match);
    }

    void Forget(RunningMatch match)
    {
        foreach (var seat in match.Seats)
        {
            if (matchByPlayer.TryGetValue(seat.Account, out var current) && current == match) matchByPlayer.Remove(seat.Account);
        }
    }
}
