using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Players;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>The tables at which matches are played, and who sits where.</summary>
public sealed class MatchHall
{
    readonly MatchRooms rooms;
    readonly PlayerRecords players;
    readonly HousePlayers house;
    readonly WaitingRoom waitingRoom;
    readonly Bookings bookings;
    readonly TimeProvider time;
    readonly Random random;
    readonly Dictionary<int, RunningMatch> matches = [];

    /// <summary>Where a shot is being played. To look for them among thousands would take a part of each turn.</summary>
    readonly HashSet<Room> busyRooms = [];

    /// <summary>The match that each player sits in, or may come back to.</summary>
    readonly Dictionary<long, RunningMatch> matchByPlayer = [];

    internal MatchHall(
        MatchRooms rooms, PlayerRecords players, HousePlayers house, WaitingRoom waitingRoom, Bookings bookings,
        TimeProvider time, Random random)
    {
        (this.rooms, this.players, this.house, this.waitingRoom) = (rooms, players, house, waitingRoom);
        (this.bookings, this.time, this.random) = (bookings, time, random);
    }

    /// <summary>Matches that are played now.</summary>
    public int Count => matches.Values.Count(match => !match.IsOver);

    /// <summary>Those who sit at a venue's tables, the house's players among them.</summary>
    internal int CountPlayers(string zone, Venue venue) => matches.Values
        .Where(match => !match.IsOver && match.Zone == zone && match.Venue == venue)
        .Sum(match => match.Seats.Count(seat => !seat.HasLeft));

    /// <summary>Whether the server still plays a shot on one of its own tables.</summary>
    internal bool AreBallsRolling => busyRooms.Count > 0;

    /// <summary>Those whose end is still on show included.</summary>
    internal IReadOnlyCollection<RunningMatch> Matches => matches.Values;

    /// <summary>Those whose last shot the server still plays.</summary>
    internal IEnumerable<RunningMatch> Busy => busyRooms.Select(Find).OfType<RunningMatch>();

    /// <summary>
    /// Seats one or two players at a new table and takes their bets; whoever comes alone plays against the house. False, and
    /// nothing has happened, when somebody can't pay or the match can't be written down.
    /// </summary>
    /// <param name="mode">One of the game kind's modes.</param>
    /// <param name="rival">The one of the house's players whom he has chosen.</param>
    /// <param name="announce">Called before they sit down.</param>
    public bool Begin(
        string zone, Venue venue, string mode, IReadOnlyList<Session> players, Account? rival = null, Action? announce = null)
    {
        var seats = players.Select(player => new MatchSeat(player.Account!.Id, player.Account.Name, IsHouse: false)).ToList();
        if (seats.Count == 1)
            seats.Add(rival == null ? house.Invite(zone, venue, seats[0].Account) : new(rival.Id, rival.Name, IsHouse: true));
        if (bookings.Open(zone, venue, mode, seats) is not { } record) return false;

        announce?.Invoke();
        var match = SetUp(record, zone, venue, seats, [ServerTable.Rack(zone, seats, random)]);
        foreach (var player in players)
        {
            waitingRoom.Leave(player);
            // He has a match somewhere that he didn't go back to.
            if (matchByPlayer.TryGetValue(player.Account!.Id, out var other)) other.GiveUp(other.SeatOf(player));
            matchByPlayer[player.Account.Id] = match;
            rooms.Enter(player, match);
        }
        return true;
    }

    /// <summary>Sets the table up again at which a match was played when the server stopped, and keeps the seats free.</summary>
    internal RunningMatch Resume(MatchDto record, string zone, IReadOnlyList<SfsObject> played)
    {
        var venue = VenueConfiguration.Standard.First(venue => venue.Name == record.venue.name);
        var seats = players.Find([.. record.playerIds.Select(long.Parse)]).ConvertAll(player =>
        {
            long account = long.Parse(player.userId);
            return new MatchSeat(account, player.username, house.Contains(account));
        });
        var match = SetUp(record, zone, venue, seats, played);
        foreach (var seat in seats.Where(seat => !seat.IsHouse)) matchByPlayer[seat.Account] = match;
        return match;
    }

    /// <summary>Whether the player has a match to play, or looks for one.</summary>
    internal bool IsTaken(Session session) => Find(session) != null || waitingRoom.Contains(session);

    /// <summary>
    /// What the player lacks for a venue, one of <see cref="ChallengeRejectType"/>; null when he may play there.
    /// </summary>
    internal string? FindObstacle(Session session, Venue venue)
    {
        var player = players.Find(session.Account!.Id);
        long points = player.scores.Find(score => score.zoneAlias == session.Zone)?.amount ?? 0;
        return !venue.IsAffordable(player.coin.amount) ? ChallengeRejectType.VALIDATION_VENUE_COINS
            : !venue.IsOpenAtLevel(LevelCalculator.CalculateLevel(points)) ? ChallengeRejectType.VALIDATION_VENUE_LEVEL
            : !venue.IsOpenFor(player.vipStatus) ? ChallengeRejectType.VALIDATION_VENUE_VIP
            : null;
    }

    /// <summary>The match at a room's table; not every room is one.</summary>
    internal RunningMatch? Find(Room room) => matches.GetValueOrDefault(room.Id);

    /// <summary>The match that the player sits in, or may come back to.</summary>
    internal RunningMatch? Find(Session session) =>
        session.Account is { } account && matchByPlayer.TryGetValue(account.Id, out var match)
            && match.Zone == session.Zone && !match.SeatOf(session).HasLeft ? match : null;

    /// <summary>He takes his seat again.</summary>
    internal void Return(Session session, RunningMatch match)
    {
        if (session.Room == match.Room) return;
        // He has paid already, even if he never saw the table.
        match.Room.Variables[RoomVariables.INITIAL_STATUS_SENT + match.SeatOf(session).Name] = true;
        match.WelcomeBack(session);
        rooms.Enter(session, match);
    }

    /// <summary>He gives up and goes.</summary>
    internal void Quit(Session session, RunningMatch match)
    {
        match.GiveUp(match.SeatOf(session));
        rooms.Leave(session);
    }

    /// <summary>Gives the table back.</summary>
    internal void Close(RunningMatch match)
    {
        rooms.Close(match.Room);
        matches.Remove(match.Room.Id);
        busyRooms.Remove(match.Room);
        Forget(match);
    }

    RunningMatch SetUp(
        MatchDto record, string zone, Venue venue, IReadOnlyList<MatchSeat> seats, IReadOnlyList<SfsObject> played)
    {
        var atTable = new MatchSeats(rooms.Create(record, seats), seats);
        var table = new ServerTable(zone, record.matchConfig.modes[1].name, atTable, played, busyRooms);
        var match = new RunningMatch(record, zone, venue, atTable, table, time, End);
        matches.Add(match.Room.Id, match);
        return match;
    }

    /// <summary>Nobody has to come back to it any more; the games show the end first, before the table is given back.</summary>
    void End(RunningMatch match)
    {
        bookings.Close(match);
        Forget(match);
        match.TellEnd();
    }

    void Forget(RunningMatch match)
    {
        foreach (var seat in match.Seats)
        {
            if (matchByPlayer.TryGetValue(seat.Account, out var current) && current == match) matchByPlayer.Remove(seat.Account);
        }
    }
}
