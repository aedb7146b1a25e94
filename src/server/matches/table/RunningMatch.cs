using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>One match: its table, and who sits there.</summary>
sealed class RunningMatch
{
    /// <summary>After so many shots of the clock for each of them, neither plays any more.</summary>
    const int ShotsOfSleepers = 3;

    /// <summary>Whoever is back by then hasn't missed his turn.</summary>
    static readonly TimeSpan ShortestAbsence = TimeSpan.FromSeconds(5);

    /// <summary>What the devices at the table get to show how somebody without a person aims.</summary>
    static readonly TimeSpan TimeForEmptySeat = TimeSpan.FromSeconds(60);

    readonly MatchSeats seats;
    readonly TimeProvider time;
    readonly long began;

    /// <summary>The last shot that a device wanted to have played for a seat without a person.</summary>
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

    /// <summary>When the match is over, it tells for how long.</summary>
    public TurnClock Clock { get; }

    public MatchEnding Ending { get; }

    public DrawOffers Draw { get; }

    public bool IsOver => Ending.Result != null;

    /// <summary>Its end is written down, and everybody paid.</summary>
    public bool IsBooked { get; set; }

    public TimeSpan Age => time.GetElapsedTime(began);

    /// <summary>How long no person was at the table.</summary>
    public TimeSpan TimeSinceVisit => time.GetElapsedTime(lastVisit);

    /// <summary>The server stopped while somebody played, and nobody has come back yet.</summary>
    public bool IsInterrupted { get; set; }

    /// <summary>When the players' games were asked for a sign of life.</summary>
    public long LastCall { get; set; }

    public MatchSeat SeatOf(Session session) => seats.Of(session);

    /// <inheritdoc cref="MatchSeats.SessionOf"/>
    public Session? SessionOf(MatchSeat seat) => seats.SessionOf(seat);

    public void Tell(string command) => seats.Tell(command);

    /// <summary>A player's own shot.</summary>
    public void Shoot(Session session, SfsObject body)
    {
        // It has crossed the end of the match on its way.
        if (IsOver) return;
        var (seat, action) = (SeatOf(session), ServerTable.ReadShot(body));
        if (seat != Table.TurnSeat) throw new SfsException("It is not his turn.");
        // A game that shoots because nobody does it in time says so.
        int clockShots = action.IsSimulateAction ? seat.ClockShots + 1 : 0;
        Clock.Charge(seat);
        Table.Play(session, action, body);
        (seat.ClockShots, seat.IsReplaced) = (clockShots, false);
        seat.OwnShots++;
    }

    /// <summary>
    /// A device has shown how somebody without a person aims, and wants him to shoot. The shot is the server's own: a device
    /// would let him miss.
    /// </summary>
    public void ShootForAbsent(SfsObject body)
    {
        var action = ServerTable.ReadShot(body);
        // Another device was quicker, or the match is over.
        if (IsOver || action.Id < Table.ActionCount) return;
        var seat = Table.TurnSeat;
        if (action.Id > Table.ActionCount || action.ownerName != seat.Name)
        {
            throw new SfsException(
                $"Shot {action.Id} for {action.ownerName} comes in place of {Table.ActionCount} for {seat.Name}.");
        }
        // He may have come back meanwhile. Should he leave again, the device won't ask a second time.
        askedShot = action.Id;
        PlayForAbsent();
    }

    /// <summary>Sees to it that an empty seat holds nobody up.</summary>
    public void PlayForAbsent()
    {
        var seat = Table.TurnSeat;
        if (SessionOf(seat) != null || time.GetElapsedTime(seat.LastSeen) < ShortestAbsence) return;
        if (askedShot != Table.ActionCount && Clock.Elapsed <= TimeForEmptySeat) return;
        seat.IsReplaced = !seat.IsHouse;
        if (seat.IsReplaced) seat.ReplacedShots++;
        // A player who has just come back sees the shot without the aiming, unless the match only begins.
        bool hasJustReturned = Table.ActionCount > 1 && Seats.Any(other => other.LastReturn == Table.ActionCount);
        Table.PlayByItself(Venue, Id, showsAim: seat.IsHouse && !hasJustReturned);
    }

    /// <summary>Lets the players go on when the server's table has come to rest, too.</summary>
    public void TryFinishShot()
    {
        if (!Table.HasComeToRest) return;
        // The players had to wait, and so had what they said.
        Clock.Restart();
        foreach (var session in Room.Sessions) session.LastHeard = time.GetTimestamp();
        Table.Finish();
        if (IsOver) return;
        if (Table.IsOver)
            Ending.DecideByTable(Table.Winner is { } winner ? new([winner], [seats.Opposite(winner)]) : new(Seats, []));
        else if (Seats.All(seat => seat.ClockShots >= ShotsOfSleepers))
            Ending.Decide(new(Seats, []), MatchEndedResponse.NOBODY_PLAYS);
    }

    /// <summary>Persons are at the table.</summary>
    public void NoteVisit()
    {
        (lastVisit, IsInterrupted) = (time.GetTimestamp(), false);
        foreach (var session in Room.Sessions) SeatOf(session).LastSeen = lastVisit;
    }

    /// <summary>A player takes their seat again.</summary>
    public void WelcomeBack(Session session)
    {
        if (Room.Sessions.Count == 0) Clock.GoOnAfter(TimeSinceVisit);
        var seat = SeatOf(session);
        seat.LastReturn = Table.ActionCount;
        if (!Room.IsBusy && seat == Table.TurnSeat) Clock.Excuse(seat);
    }

    /// <summary>The player leaves for good: the other one has won, whoever would have played on.</summary>
    public void GiveUp(MatchSeat seat)
    {
        seat.HasLeft = true;
        if (!IsOver) Ending.DecideFor([.. Seats.Where(other => !other.HasLeft)]);
    }

    /// <summary>Nobody is left to play it to its end. Of two persons the one who stayed longer wins.</summary>
    public void Abandon()
    {
        MatchSeat[] last = [.. Seats.Where(seat => seat.LastSeen == lastVisit)];
        Ending.DecideFor(last.Length == 1 && !Seats.Any(seat => seat.IsHouse) ? last : []);
    }

    /// <summary>Tells those who are still here how it ended, and what it has brought them.</summary>
    public void TellEnd()
    {
        var result = Ending.Result!;
        foreach (var session in Room.Sessions)
        {
            var seat = SeatOf(session);
            // He has gone home already.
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
}
