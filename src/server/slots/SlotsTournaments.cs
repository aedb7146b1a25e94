/*
 * Runs the tournaments of the slot venues by the clock. Count adds the points of each spin to the
 * database. Advance relies on being called again and again: it sends the standing to visitors
 * while a tournament runs, and when a venue's tournament number changes, it finishes the old one
 * by paying prizes, deleting its points and telling the players. Rankings join the stored points
 * with those of the house players, which TournamentRivals calculates anew. Points survive a
 * restart in the table, while visitors, current tournaments and cached rankings are kept in memory
 * only.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Slots;

/// <summary>
/// The tournaments of the slot venues. A spin brings one point for each percent of the bet on all lines that it pays, so the size
/// of the bet doesn't matter.
/// </summary>
sealed class SlotsTournaments(GameServer server, Database database, TimeProvider time) : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE slots_tournaments (
            venue TEXT NOT NULL, number INTEGER NOT NULL, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            points INTEGER NOT NULL, PRIMARY KEY (venue, number, account)) WITHOUT ROWID
        """;

    /// <summary>Coins for the first, second and third place.</summary>
    static readonly int[] Prizes = [2000, 1000, 500];

    /// <summary>
    /// Serves both as the pause between two rounds of Advance and as the age at which a cached
    /// ranking is replaced.
    /// </summary>
    static readonly TimeSpan NewsInterval = TimeSpan.FromSeconds(3);

    static readonly Serializer Json = new();

    readonly TournamentRivals rivals = new(server);
    readonly Dictionary<Session, SlotsVenue> visitors = [];
    /// <summary>
    /// The tournament that Advance last saw at each venue. A venue is missing here only until its
    /// first round after the start.
    /// </summary>
    readonly Dictionary<SlotsVenue, SlotsTournament> current = [];
    readonly Dictionary<SlotsVenue, (SlotsTournament Tournament, long Time, List<TournamentUserRanking> Ranking)> rankings = [];
    long lastNews;

    /// <summary>Returns the points of a spin. Fewer lines win fewer prizes, and so fewer points.</summary>
    public static long PointsOf(int betPerLine, int prize) => prize * 100L / (betPerLine * SlotsBets.MAX_LINES);

    public void Register(Requests requests)
    {
        // The first serialization is slow. Do it now, so that it doesn't delay the first player.
        Task.Run(() => Json.Deserialize<SlotsTournamentStatus>(Json.Serialize(new SlotsTournamentStatus())));
        // A session visits one venue at a time, so entering another replaces the first. An unknown
        // name throws before anything is stored.
        requests.OnZone<SlotVenueRequest>(ExtensionRequestTypes.ENTER_SUPERSLOTS_VENUE, (session, request) =>
            visitors[session] = SlotsVenues.Find(request.Venue));
        requests.OnZone(ExtensionRequestTypes.EXIT_SUPERSLOTS_VENUE, (session, _) => OnLogout(session));
        requests.OnZone<SlotsTournamentStatusRequest>(ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_STATUS, (session, request) =>
            session.Respond(ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_STATUS, DescribeNow(SlotsVenues.Find(request.Venue))));
    }

    /// <summary>
    /// Also used for leaving a venue. Removing a session that visits none does nothing.
    /// </summary>
    public void OnLogout(Session session) => visitors.Remove(session);

    public void Advance()
    {
        if (time.GetElapsedTime(lastNews) < NewsInterval) return;
        lastNews = time.GetTimestamp();
        var now = time.GetUtcNow();
        foreach (var venue in SlotsVenue.All)
        {
            var tournament = SlotsTournament.At(venue, now);
            // In the first round after a start, the table may still hold points of tournaments
            // that nobody has finished. Later rounds only have to compare numbers.
            if (!current.TryGetValue(venue, out var last))
            {
                FinishAllBefore(tournament);
            }
            else if (last.Number < tournament.Number)
            {
                // The number changes exactly at the end of the old tournament, so this happens in
                // the waiting minute of the next one, when Count accepts no points.
                Finish(last);
            }
            else if (tournament.IsRunning(now))
            {
                Tell(Visitors(venue), ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_STATUS, () => DescribeNow(venue));
            }
            // Set only after Finish has returned. If that throws, the old tournament stays here
            // and a later round tries again.
            current[venue] = tournament;
        }
    }

    public void Count(SlotsVenue venue, long account, int betPerLine, int prize)
    {
        var now = time.GetUtcNow();
        var tournament = SlotsTournament.At(venue, now);
        // Spins in the waiting minute bring no points.
        if (!tournament.IsRunning(now)) return;
        // The first spin creates the row even if it wins nothing, so the player is ranked with 0
        // points and told about the end. Later spins add to it: a prize of twice the bet on all
        // lines adds 200.
        database.Execute(
            """
            INSERT INTO slots_tournaments (venue, number, account, points) VALUES (?1, ?2, ?3, ?4)
            ON CONFLICT DO UPDATE SET points = points + excluded.points
            """, venue.Name, tournament.Number, account, PointsOf(betPerLine, prize));
    }

    /// <summary>Finishes the tournaments that ended while the server was off.</summary>
    void FinishAllBefore(SlotsTournament tournament) => database.Query(
        "SELECT DISTINCT number FROM slots_tournaments WHERE venue = ?1 AND number < ?2", row => row.GetInt64(0),
        tournament.Venue.Name, tournament.Number).ForEach(number => Finish(tournament with { Number = number }));

    void Finish(SlotsTournament tournament)
    {
        // Read before the rows are deleted, as both the payment and the final message need to know
        // who took part.
        var players = FindPlayers(tournament);
        rankings.Remove(tournament.Venue);
        // With nobody to pay or tell, the spins of the house players needn't be calculated.
        if (players.Count == 0 && !visitors.ContainsValue(tournament.Venue)) return;
        // Ranked at the end of the tournament rather than now, so the house players get the same
        // points however late this runs, even after a restart.
        var ranking = Rank(tournament, tournament.End);
        database.InTransaction(() =>
        {
            // Zip stops at the third place, or earlier if the ranking is shorter. House players
            // keep their places, but only accounts with stored points are paid: behind a house
            // player in first place, the best player gets 1000 coins, not 2000.
            foreach (var (winner, prize) in ranking.Zip(Prizes))
            {
                long account = long.Parse(winner.userId);
                if (players.ContainsKey(account)) server.Coins.Change(account, prize, "slots tournament");
            }
            // Deleted in the same transaction as the payment, so prizes aren't paid twice. If the
            // server stops before the commit, the points remain and are settled after the next
            // start.
            database.Execute(
                "DELETE FROM slots_tournaments WHERE venue = ?1 AND number = ?2", tournament.Venue.Name, tournament.Number);
        });
        // Players of the tournament are notified even if they have left the venue.
        Tell(Visitors(tournament.Venue).Union(players.Keys.Select(server.FindSession).OfType<Session>()),
            ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_FINISHED,
            () => Describe(tournament, SlotsTournamentStatus.FINISHED, ranking));
    }

    IEnumerable<Session> Visitors(SlotsVenue venue) =>
        visitors.Where(visitor => visitor.Value == venue).Select(visitor => visitor.Key);

    static void Tell(IEnumerable<Session> listeners, string command, Func<SfsObject> describe)
    {
        // The message is long and the same for all, so it is packed once.
        byte[]? packet = null;
        // Without listeners describe is not called, so no ranking is calculated for a venue that
        // nobody visits.
        foreach (var session in listeners) session.Send(packet ??= Session.Pack(Message.Response(command, describe(), null)));
    }

    SfsObject DescribeNow(SlotsVenue venue)
    {
        var now = time.GetUtcNow();
        var tournament = SlotsTournament.At(venue, now);
        // In the waiting minute the ranking is empty, and Describe then lists the prizes with
        // empty user ids.
        if (!tournament.IsRunning(now)) return Describe(tournament, SlotsTournamentStatus.WAITING, []);
        // The ranking is the same for all players, so it is calculated once per interval.
        if (!rankings.TryGetValue(venue, out var last) || last.Tournament != tournament
            || time.GetElapsedTime(last.Time) >= NewsInterval)
        {
            // Worth caching, because Rank replays each house player's spins from the start of the
            // tournament, which takes longer the further it has run.
            rankings[venue] = last = (tournament, time.GetTimestamp(), Rank(tournament, now));
        }
        return Describe(tournament, SlotsTournamentStatus.RUNNING, last.Ranking);
    }

    SfsObject Describe(SlotsTournament tournament, string status, List<TournamentUserRanking> ranking) =>
        SfsObject.FromJson(Json.Serialize(new SlotsTournamentStatus
        {
            id = tournament.Id,
            createdAt = tournament.CreatedAt,
            venues = [tournament.Venue.Name],
            ranking = ranking,
            status = status,
            userPrizes =
            [
                .. Prizes.Select((prize, place) => new TournamentUserPrize
                {
                    userId = ranking.ElementAtOrDefault(place)?.userId ?? "",
                    prize = prize,
                }),
            ],
            waitSeconds = SlotsTournament.WaitSeconds,
            tournamentSeconds = SlotsTournament.Seconds,
            serverTime = time.GetUtcNow(),
        }));

    /// <summary>
    /// The time limits only the house players, as stored points are taken as they are. Equal points
    /// are ordered by the lower account number, so the order, and with it the prizes, doesn't
    /// depend on chance.
    /// </summary>
    List<TournamentUserRanking> Rank(SlotsTournament tournament, DateTimeOffset now) =>
    [
        .. FindPlayers(tournament).Concat(rivals.Play(tournament, now))
            .OrderByDescending(player => player.Value).ThenBy(player => player.Key)
            .Select(player => new TournamentUserRanking { userId = $"{player.Key}", points = player.Value }),
    ];

    /// <summary>Returns the points of the players, by account.</summary>
    Dictionary<long, long> FindPlayers(SlotsTournament tournament) => database.Query(
        "SELECT account, points FROM slots_tournaments WHERE venue = ?1 AND number = ?2",
        row => (Account: row.GetInt64(0), Points: row.GetInt64(1)), tournament.Venue.Name, tournament.Number)
        .ToDictionary(player => player.Account, player => player.Points);
}
