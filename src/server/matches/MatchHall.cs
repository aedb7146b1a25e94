using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Players;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>All matches being played, and which players take part in them.</summary>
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

    /// <summary>
    /// The rooms in which the server is computing a shot. Searching thousands of matches for them each time would be slow.
    /// </summary>
    readonly HashSet<Room> busyRooms = [];

    /// <summary>The match that each player takes part in or can return to.</summary>
    readonly Dictionary<long, RunningMatch> matchByPlayer = [];

    internal MatchHall(
        MatchRooms rooms, PlayerRecords players, HousePlayers house, WaitingRoom waitingRoom, Bookings bookings,
        TimeProvider time, Random random)
    {
        (this.rooms, this.players, this.house, this.waitingRoom) = (rooms, players, house, waitingRoom);
        (this.bookings, this.time, this.random) = (bookings, time, random);
    }

    /// <summary>The number of matches being played.</summary>
    public int Count => matches.Values.Count(match => !match.IsOver);

    /// <summary>The number of players in matches at a venue, including house players.</summary>
    internal int CountPlayers(string zone, Venue venue) => matches.Values
        .Where(match => !match.IsOver && match.Zone == zone && match.Venue == venue)
        .Sum(match => match.Seats.Count(seat => !seat.HasLeft));

    /// <summary>Whether the server is computing a shot in any match.</summary>
    internal bool AreBallsRolling => busyRooms.Count > 0;

    /// <summary>All matches, including those that have ended but whose end the clients still show.</summary>
    internal IReadOnlyCollection<RunningMatch> Matches => matches.Values;

    /// <summary>The matches whose last shot the server is still computing or has just finished.</summary>
    internal IEnumerable<RunningMatch> Busy => busyRooms.Select(Find).OfType<RunningMatch>();

    /// <summary>
    /// Starts a match for one or two players and takes their stakes. A single player plays against a house player. Returns false,
    /// and changes nothing, when a player can't pay or the match can't be stored.
    /// </summary>
    /// <param name="mode">One of the game kind's modes.</param>
    /// <param name="rival">The house player whom the player has challenged; null chooses one.</param>
    /// <param name="announce">Called before the players join the match's room.</param>
    public bool Begin(
        string zone, Venue venue, string mode, IReadOnlyList<Session> players, Account? rival = null, Action? announce = null)
    {
        var seats = players.Select(player => new MatchSeat(player.Account!.Id, player.Account.Name, IsHouse: false)).ToList();
        if (seats.Count == 1)
            seats.Add(rival == null ? house.Invite(venue, seats[0].Account) : new(rival.Id, rival.Name, IsHouse: true));
        if (bookings.Open(zone, venue, mode, seats) is not { } record) return false;

        announce?.Invoke();
        var match = SetUp(record, zone, venue, seats, [ServerTable.Rack(zone, seats, random)]);
        foreach (var player in players)
        {
            waitingRoom.Leave(player);
            // A player who starts a new match gives up the one that they could still have returned to.
            if (matchByPlayer.TryGetValue(player.Account!.Id, out var other)) other.GiveUp(other.SeatOf(player));
            matchByPlayer[player.Account.Id] = match;
            rooms.Enter(player, match);
        }
        return true;
    }

    /// <summary>Restores a match that was running when the server stopped. Its players can return to their seats.</summary>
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

    /// <summary>Whether the player takes part in a match or looks for one.</summary>
    internal bool IsTaken(Session session) => Find(session) != null || waitingRoom.Contains(session);

    /// <summary>
    /// Returns why the player can't play at a venue, one of the values of <see cref="ChallengeRejectType"/>, or null when they
    /// can.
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

    /// <summary>Returns the match of a room; null for other rooms.</summary>
    internal RunningMatch? Find(Room room) => matches.GetValueOrDefault(room.Id);

    /// <summary>Returns the match that the player takes part in or can return to.</summary>
    internal RunningMatch? Find(Session session) =>
        session.Account is { } account && matchByPlayer.TryGetValue(account.Id, out var match)
            && match.Zone == session.Zone && !match.SeatOf(session).HasLeft ? match : null;

    /// <summary>Lets a player return to their seat.</summary>
    internal void Return(Session session, RunningMatch match)
    {
        if (session.Room == match.Room) return;
        // The stake is paid, even if the player never saw the table. With this the client treats the match as running.
        match.Room.Variables[RoomVariables.INITIAL_STATUS_SENT + match.SeatOf(session).Name] = true;
        match.WelcomeBack(session);
        rooms.Enter(session, match);
    }

    /// <summary>Lets a player give up the match and leave.</summary>
    internal void Quit(Session session, RunningMatch match)
    {
        match.GiveUp(match.SeatOf(session));
        rooms.Leave(session);
    }

    /// <summary>Removes the match and its room.</summary>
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

    /// <summary>Players can't return to the match any more. Its room stays open until the clients have shown the end.</summary>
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
