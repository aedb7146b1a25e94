using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>
/// One match and its actions. The server plays each of them on a table of its own, beside its turns: that table alone says
/// whose turn it is, what may be played and who has won, whatever the devices tell.
/// </summary>
sealed class RunningMatch
{
    /// <summary>Proposals that a player may make in a match.</summary>
    const int MostProposals = 5;

    /// <summary>After so many shots of the clock for each of them, neither plays any more.</summary>
    const int ShotsOfSleepers = 3;

    static readonly ISfsSerializer Serializer = new SfsSerializer();

    /// <summary>Two processors are enough for thousands of matches; the others are for the connections.</summary>
    static readonly TaskFactory Tables = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler);

    readonly PoolMatch table;
    readonly List<SfsObject> actions = [];

    /// <summary>The fingerprints of the table after each action.</summary>
    readonly List<ulong> hashes = [];
    MatchStatus statusBeforeLast = new();
    readonly TimeProvider time;
    readonly Action<RunningMatch> book;
    Task? shot;

    /// <summary>What the server has played for a seat without a person, and the others still have to hear.</summary>
    ShotAction? ownShot;

    /// <summary>The last shot that a device wanted to have played for such a seat.</summary>
    int askedShot;
    MatchSeat? proposer;
    MatchResult? tableResult;
    long lastMove, lastVisit;
    MatchSeat[] lastVisitors = [];

    /// <param name="mode">One of the game kind's modes.</param>
    /// <param name="random">Draws the rack, and who breaks.</param>
    /// <param name="book">Called once, when the match has ended.</param>
    public RunningMatch(
        MatchDto record, Room room, string zone, string mode, Venue venue, IReadOnlyList<MatchSeat> seats, TimeProvider time,
        Random random, Action<RunningMatch> book)
    {
        (Record, Room, Zone, Venue, Seats, this.time, this.book) = (record, room, zone, venue, seats, time, book);
        lastVisit = LastCall = time.GetTimestamp();
        table = new(zone, mode, seats[0].Name, seats[1].Name);
        Add(PoolRules.Rack(zone, seats[random.Next(seats.Count)].Name, random));
    }

    public MatchDto Record { get; }

    public string Id => Record.id;

    public Room Room { get; }

    public string Zone { get; }

    public Venue Venue { get; }

    public IReadOnlyList<MatchSeat> Seats { get; }

    /// <summary>None while the match runs.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>Why it ended, when no shot has decided it: one of <see cref="MatchEndedResponse"/>.</summary>
    public string EndReason { get; private set; } = "";

    /// <summary>How long nobody has played.</summary>
    public TimeSpan TimeSinceMove => time.GetElapsedTime(lastMove);

    /// <summary>How long no person was at the table.</summary>
    public TimeSpan TimeSinceVisit => time.GetElapsedTime(lastVisit);

    /// <summary>When the players' games were asked for a sign of life.</summary>
    public long LastCall { get; set; }

    public MatchSeat TurnSeat => Seats.First(seat => seat.Name == table.TurnPlayer.Username);

    public MatchSeat SeatOf(Session session) => Seats.First(seat => seat.Account == session.Account!.Id);

    /// <summary>The connection of a person who is at the table now.</summary>
    public Session? SessionOf(MatchSeat seat) => Room.Sessions.FirstOrDefault(session => session.Account!.Id == seat.Account);

    /// <summary>Sends what was played so far, and from now on what comes.</summary>
    public void SendActions(Session session)
    {
        Listen(session);
        foreach (var action in actions) session.Respond(ExtensionRequestTypes.GAME_ACTION, action, Room);
    }

    /// <summary>For one who comes back: the last action and the table before it.</summary>
    public void SendStatus(Session session)
    {
        Listen(session);
        session.Respond(ExtensionRequestTypes.RESPONSE_MATCH_STATUS, new SfsObject
        {
            ["AC"] = actions[^1],
            ["MS"] = Serializer.Serialize(statusBeforeLast),
        }, Room);
    }

    public void SendLostActions(Session session, int lastId)
    {
        SfsArray lost = [.. actions.Skip(lastId + 1).Select(action => (SfsValue)action)];
        session.Respond(ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS, new SfsObject { ["a"] = lost }, Room);
    }

    /// <summary>A player's own shot.</summary>
    public void Shoot(Session session, SfsObject body)
    {
        // It has crossed the end of the match on its way.
        if (Result != null) return;
        var (seat, action) = (SeatOf(session), ReadShot(body));
        if (seat != TurnSeat) throw new SfsException("It is not his turn.");
        if (action.Id != actions.Count) throw new SfsException($"Shot {action.Id} comes in place of {actions.Count}.");
        if (!table.Board.IsAllowed(action))
        {
            throw new SfsException($"The rules don't allow {action}. His table: {body.Get<SfsObject>("MS").ToJson()}, "
                + $"the server's: {Serializer.Serialize(table.SnapStatus()).ToJson()}\n{Story}");
        }
        // A game that shoots because nobody does it in time says so.
        seat.ClockShots = action.IsSimulateAction ? seat.ClockShots + 1 : 0;
        (action.ownerName, action.IsSimulateAction, seat.IsReplaced, seat.WasLate) = (null, false, false, false);
        Add(action);
        Send(ExtensionRequestTypes.GAME_ACTION, to => to != session);
    }

    /// <summary>
    /// A device has shown how somebody without a person aims, and wants him to shoot. The shot is the server's own: a device
    /// would let him miss.
    /// </summary>
    public void ShootForAbsent(SfsObject body)
    {
        var action = ReadShot(body);
        // Another device was quicker, or the match is over.
        if (Result != null || action.Id < actions.Count) return;
        var seat = TurnSeat;
        if (action.Id > actions.Count || action.ownerName != seat.Name)
            throw new SfsException($"Shot {action.Id} for {action.ownerName} comes in place of {actions.Count} for {seat.Name}.");
        // He may have come back meanwhile. Should he leave again, the device won't ask a second time.
        askedShot = action.Id;
        PlayForAbsent();
    }

    /// <summary>Sees to it that an empty seat holds nobody up.</summary>
    /// <param name="patience">What the devices get to show how he aims.</param>
    public void PlayForAbsent(TimeSpan patience = default)
    {
        var seat = TurnSeat;
        if (SessionOf(seat) != null || askedShot != actions.Count && TimeSinceMove <= patience) return;
        seat.IsReplaced = !seat.IsHouse;
        StartShot(() =>
        {
            var action = Serializer.Normalize(table.FindShot(Venue, Id));
            statusBeforeLast = table.SnapStatus();
            Play(action);
            ownShot = action;
        });
    }

    public void ProposeDraw(Session session)
    {
        var seat = SeatOf(session);
        if (Result != null || proposer == seat) return;
        seat.Proposals++;
        var other = Seats.First(other => other != seat);
        // Both want it.
        if (proposer == other)
        {
            End(new(Seats, []));
        }
        else if (other.IsHouse && ScoreOf(other).CompareTo(ScoreOf(seat)) < 0)
        {
            End(new(Seats, []));
        }
        else if (seat.Proposals > MostProposals || SessionOf(other) is not { } partner)
        {
            session.Respond(ExtensionRequestTypes.DRAW_REJECT_RESPONSE, room: Room);
        }
        else
        {
            proposer = seat;
            partner.Respond(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE, room: Room);
        }
        if (Result != null) Tell(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE);
    }

    public void AcceptDraw(Session session)
    {
        if (Result != null || proposer == null || proposer == SeatOf(session)) return;
        End(new(Seats, []));
        Tell(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE);
    }

    /// <summary>The other one doesn't want it, or the proposer no more.</summary>
    public void RejectDraw()
    {
        if (Result != null || proposer == null) return;
        proposer = null;
        Tell(ExtensionRequestTypes.DRAW_REJECT_RESPONSE);
    }

    /// <summary>Persons are at the table.</summary>
    public void NoteVisit() => (lastVisit, lastVisitors) = (time.GetTimestamp(), [.. Room.Sessions.Select(SeatOf)]);

    /// <summary>The player leaves for good: the other one has won, whoever would have played on.</summary>
    public void GiveUp(MatchSeat seat)
    {
        seat.HasLeft = true;
        if (Result == null) EndFor([.. Seats.Where(other => !other.HasLeft)]);
    }

    /// <summary>Nobody is left to play it to its end. Of two persons the one who stayed longer wins.</summary>
    public void Abandon() => EndFor(lastVisitors.Length == 1 && !Seats.Any(seat => seat.IsHouse) ? lastVisitors : []);

    /// <summary>Whether a game tells what has happened here.</summary>
    public bool IsTrue(MatchResultRequest told) => Result?.Matches(told) == true || tableResult?.Matches(told) == true;

    /// <summary>All that was played, to find out later who was wrong.</summary>
    public string Story => string.Join('\n', actions.Zip(hashes, (action, hash) => $"{action.ToJson()} -> {hash:x}")
        .Prepend($"Match {Id}, {Zone}, {string.Join(" and ", Seats.Select(seat => seat.Name))}:"));

    /// <summary>He has to find his way at the table first: the time for the turn begins anew, but for nobody twice.</summary>
    public void WelcomeBack(Session session)
    {
        var seat = SeatOf(session);
        if (seat.LastReturn == actions.Count) return;
        seat.LastReturn = actions.Count;
        Rest();
    }

    /// <summary>The time for the turn begins anew.</summary>
    public void Rest() => lastMove = time.GetTimestamp();

    /// <summary>Lets the players go on when the server's table has come to rest, too.</summary>
    public void TryFinishShot()
    {
        if (!shot!.IsCompleted) return;
        Room.IsBusy = false;
        // The players had to wait, and so had what they said.
        Rest();
        foreach (var session in Room.Sessions) session.LastHeard = time.GetTimestamp();
        shot.GetAwaiter().GetResult();
        if (ownShot != null)
        {
            Keep(ownShot);
            Send(ExtensionRequestTypes.GAME_SERVER_ACTION, _ => true);
            ownShot = null;
        }
        if (Result != null) return;
        if (table.IsOver)
        {
            var winner = Seats.FirstOrDefault(seat => seat.Name == table.Winner?.Username);
            End(winner == null ? new(Seats, []) : new([winner], [.. Seats.Where(seat => seat != winner)]));
        }
        else if (Seats.All(seat => seat.ClockShots >= ShotsOfSleepers))
        {
            EndReason = MatchEndedResponse.NOBODY_PLAYS;
            End(new(Seats, []));
        }
    }

    public void Tell(string command) => Room.Send(Message.Response(command, [], Room.Id));

    static ShotAction ReadShot(SfsObject body)
    {
        var action = Serializer.Normalize(Serializer.Deserialize(new ShotAction(), body.Get<SfsObject>("AC")));
        return action.Type == ShotAction.Code ? action : throw new SfsException($"\"{action.Type}\" is no shot.");
    }

    (int Points, int Shots, int Balls) ScoreOf(MatchSeat seat)
    {
        var player = table.Players.First(player => player.Username == seat.Name);
        int fallen = table.Board.Balls.Count(ball => ball.type == player.BallType && ball.IsPocked());
        return (player.CarambolesPoints, player.CarambolesCount, fallen);
    }

    void Add(ActionBase action)
    {
        statusBeforeLast = table.SnapStatus();
        Keep(action);
        StartShot(() => Play(action));
    }

    void Keep(ActionBase action)
    {
        actions.Add(Serializer.Serialize(Serializer.Normalize(action)));
        // Only those who join read it.
        Room.Variables[RoomVariables.ACTION_BUFFER_SIZE] = actions.Count;
    }

    void Play(ActionBase action)
    {
        table.Play(action);
        hashes.Add(table.Hash);
    }

    void StartShot(Action play)
    {
        Room.IsBusy = true;
        shot = Tables.StartNew(play);
    }

    /// <summary>Sends the last action to those whose tables stand.</summary>
    void Send(string command, Func<Session, bool> isFor) => Room.Send(
        Message.Response(command, actions[^1], Room.Id), to => SeatOf(to).Listener == to && isFor(to));

    void Listen(Session session)
    {
        var seat = SeatOf(session);
        seat.Listener = session;
        Room.Variables[RoomVariables.INITIAL_STATUS_SENT + seat.Name] = true;
    }

    /// <param name="result">What the table says, or what both have agreed on.</param>
    void End(MatchResult result)
    {
        tableResult = result;
        // Nobody wins by leaving his game to a machine, but whoever is back in time has played it himself.
        MatchSeat[] stayed = [.. Seats.Where(seat => !seat.IsReplaced || SessionOf(seat) != null)];
        if (stayed.Length == Seats.Count || stayed.SequenceEqual(result.First)) End(result, stayed);
        else EndFor(stayed);
    }

    /// <summary>Whoever hasn't stayed has lost.</summary>
    void EndFor(IReadOnlyList<MatchSeat> stayed)
    {
        EndReason = MatchEndedResponse.PLAYER_LEFT;
        End(new(stayed, [.. Seats.Where(seat => !stayed.Contains(seat))]), stayed);
    }

    void End(MatchResult result, IReadOnlyList<MatchSeat> stayed)
    {
        Result = result;
        foreach (var seat in stayed) seat.HasStayed = true;
        Rest();
        book(this);
    }
}
