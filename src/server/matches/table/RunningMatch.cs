using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>A match that is being played: its table, its seats and its clock.</summary>
sealed class RunningMatch
{
    /// <summary>When both players have let their time run out this many times in a row, the match ends.</summary>
    const int ShotsOfSleepers = 3;

    /// <summary>Players who reconnect within this time still play their turn themselves.</summary>
    static readonly TimeSpan ShortestAbsence = TimeSpan.FromSeconds(6);

    /// <summary>
    /// How long clients may take to show how an absent player or a house player aims, before the server shoots without them.
    /// </summary>
    static readonly TimeSpan TimeForEmptySeat = TimeSpan.FromSeconds(60);

    /// <summary>
    /// The shortest time between two shots for an absent player, about as long as a round takes at the table. Otherwise a changed
    /// client could use up the match by shooting at once, before the player is back.
    /// </summary>
    static readonly TimeSpan PauseOfEmptySeat = TimeSpan.FromSeconds(15);

    /// <summary>How long a match waits when none of its players is connected.</summary>
    static readonly TimeSpan LongestAbsence = TimeSpan.FromMinutes(2);

    readonly MatchSeats seats;
    readonly TimeProvider time;
    readonly long began;

    /// <summary>The number of the last shot that a client has requested for an empty seat.</summary>
    int askedShot;
    long lastVisit;

    /// <param name="end">Called once, when the match has ended.</param>
    public RunningMatch(
        MatchDto record, string zone, Venue venue, MatchSeats seats, ServerTable table, TimeProvider time,
        Action<RunningMatch> end)
    {
        (Record, Zone, Venue, this.seats, Table, this.time) = (record, zone, venue, seats, table, time);
        began = lastVisit = LastCall = time.GetTimestamp();
        foreach (var seat in seats.All.Where(seat => !seat.IsHouse)) seat.LastSeen = began;
        Clock = new(table, time);
        Ending = new(seats, () =>
        {
            Clock.Restart();
            end(this);
        });
        Draw = new(seats, Ending);
    }

    public MatchDto Record { get; }

    public string Id => Record.id;

    public Room Room => seats.Room;

    public string Zone { get; }

    public Venue Venue { get; }

    public IReadOnlyList<MatchSeat> Seats => seats.All;

    public ServerTable Table { get; }

    /// <summary>Once the match is over, it measures the time since then.</summary>
    public TurnClock Clock { get; }

    public MatchEnding Ending { get; }

    public DrawOffers Draw { get; }

    public bool IsOver => Ending.Result != null;

    /// <summary>Whether the result is stored and the players are paid.</summary>
    public bool IsBooked { get; set; }

    public TimeSpan Age => time.GetElapsedTime(began);

    /// <summary>Whether no player has been connected for so long that none is expected back.</summary>
    public bool IsDeserted => TimeSinceVisit > LongestAbsence;

    /// <summary>Whether any player is connected. The room also contains those who have just disconnected.</summary>
    public bool HasPlayers => Room.Sessions.Any(session => session is { IsOpen: true, IsAbandoned: false });

    /// <summary>
    /// Whether it isn't the players' fault if none is connected now: the server was stopped, or two persons disappeared at the same
    /// moment, as when the server's own connection breaks.
    /// </summary>
    public bool IsInterrupted { get; set; }

    /// <summary>When the clients were last asked whether they are still connected.</summary>
    public long LastCall { get; set; }

    TimeSpan TimeSinceVisit => time.GetElapsedTime(lastVisit);

    public MatchSeat SeatOf(Session session) => seats.Of(session);

    /// <inheritdoc cref="MatchSeats.SessionOf"/>
    public Session? SessionOf(MatchSeat seat) => seats.SessionOf(seat);

    public void Tell(string command) => seats.Tell(command);

    /// <summary>Plays a shot that a player has made.</summary>
    public void Shoot(Session session, SfsObject body)
    {
        // The shot crossed the message that the match is over.
        if (IsOver) return;
        var (seat, action) = (SeatOf(session), ServerTable.ReadShot(body));
        if (seat != Table.TurnSeat) throw new SfsException("It is another player's turn.");
        // Clients mark a shot that they made because the time had run out.
        int clockShots = action.IsSimulateAction ? seat.ClockShots + 1 : 0;
        Clock.Charge(seat);
        Table.Play(session, action, body);
        seat.ClockShots = clockShots;
    }

    /// <summary>
    /// Handles a client's request to shoot for an absent player or a house player, after it has shown the aiming. The server
    /// chooses the shot itself: a dishonest client would make the opponent miss.
    /// </summary>
    public void ShootForAbsent(SfsObject body)
    {
        var action = ServerTable.ReadShot(body);
        // Another client's request came first, or the match is over.
        if (IsOver || action.Id < Table.ActionCount) return;
        var seat = Table.TurnSeat;
        if (action.Id > Table.ActionCount || action.ownerName != seat.Name)
        {
            throw new SfsException(
                $"Shot {action.Id} for {action.ownerName} was requested, but {Table.ActionCount} for {seat.Name} is next.");
        }
        // Clients ask for a shot only once, so remember the request even if the player is connected right now.
        askedShot = action.Id;
        PlayForAbsent();
    }

    /// <summary>
    /// Shoots for an absent player or a house player whose turn it is, once a client has requested it or has taken too long. In a
    /// deserted match nobody has to be waited for.
    /// </summary>
    public void PlayForAbsent()
    {
        var seat = Table.TurnSeat;
        if (SessionOf(seat) != null || (!IsDeserted && !IsShotDue(seat))) return;
        if (!seat.IsHouse)
        {
            Clock.Charge(seat, absence: time.GetElapsedTime(seat.LastSeen));
            seat.LastReplaced = time.GetTimestamp();
        }
        // A player who has just come back sees the shot without the aiming, unless the match only begins.
        bool hasJustReturned = Table.ActionCount > 1 && Seats.Any(other => other.LastReturn == Table.ActionCount);
        Table.PlayByItself(Venue, Id, showsAim: seat.IsHouse && !hasJustReturned);
    }

    /// <summary>Ends the last shot once the server has computed it, so that the players can go on.</summary>
    public void TryFinishShot()
    {
        if (!Table.HasComeToRest) return;
        // Messages were held back during the shot, so the time must not count against the players.
        Clock.Restart();
        foreach (var session in Room.Sessions) session.LastHeard = time.GetTimestamp();
        Table.Finish();
        if (IsOver) return;
        if (Table.IsOver)
            Ending.Decide(Table.Winner is { } winner ? new([winner], [seats.Opposite(winner)]) : new(Seats, []));
        else if (Seats.All(seat => seat.ClockShots >= ShotsOfSleepers))
            Ending.Decide(new(Seats, []), MatchEndedResponse.NOBODY_PLAYS);
    }

    /// <summary>Notes that players are connected now.</summary>
    public void NoteVisit()
    {
        (lastVisit, IsInterrupted) = (time.GetTimestamp(), Room.Sessions.Count == Seats.Count);
        foreach (var session in Room.Sessions) SeatOf(session).LastSeen = lastVisit;
    }

    /// <summary>
    /// Notes that a player disconnects. An opponent who is still connected learns of it now, and could disconnect on purpose to
    /// get the stake back.
    /// </summary>
    public void NoteBreak()
    {
        if (HasPlayers) IsInterrupted = false;
    }

    /// <summary>Handles the return of a player to their seat.</summary>
    public void WelcomeBack(Session session)
    {
        if (Room.Sessions.Count == 0)
        {
            Clock.GoOnAfter(TimeSinceVisit);
            // Nobody has waited for the opponent yet, who may have lost the connection at the same moment.
            foreach (var absent in Seats.Where(other => !other.IsHouse)) absent.LastSeen = time.GetTimestamp();
        }
        var seat = SeatOf(session);
        seat.LastReturn = Table.ActionCount;
        if (!Room.IsBusy && seat == Table.TurnSeat) Clock.Excuse(seat);
    }

    /// <summary>Handles a player who leaves for good: the opponent wins, even one who is away.</summary>
    public void GiveUp(MatchSeat seat)
    {
        seat.HasLeft = true;
        if (!IsOver) Ending.Decide(new([seats.Opposite(seat)], [seat]), MatchEndedResponse.PLAYER_LEFT);
    }

    /// <summary>Reports the result and the earnings to the players who are still connected.</summary>
    public void TellEnd()
    {
        var result = Ending.Result!;
        foreach (var session in Room.Sessions)
        {
            var seat = SeatOf(session);
            // The player has left the match already.
            if (seat.HasLeft) continue;
            session.Respond(ExtensionRequestTypes.MATCH_ENDED_RESPONSE, new MatchEndedResponse
            {
                MatchId = Id,
                FirstPositionNames = [.. result.First.Select(first => first.Name)],
                SecondPositionNames = [.. result.Second.Select(second => second.Name)],
                Points = [.. result.First.Concat(result.Second).Select(other => other.Points)],
                Coins = seat.Coins,
                Reason = Ending.Reason,
            }, Room);
        }
    }

    /// <inheritdoc cref="ServerTable.Story"/>
    public string Story => $"Match {Id}, {Zone}, {string.Join(" and ", Seats.Select(seat => seat.Name))}:\n{Table.Story}";

    bool IsShotDue(MatchSeat seat) =>
        time.GetElapsedTime(seat.LastSeen) >= ShortestAbsence
        && (askedShot == Table.ActionCount || Clock.Elapsed > TimeForEmptySeat)
        && (seat.IsHouse || (Clock.Elapsed >= Table.RollingTime && time.GetElapsedTime(seat.LastReplaced) >= PauseOfEmptySeat));
}
