using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Data;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>
/// The house players, who are always available as opponents, by challenge or when no other player is found. They have accounts
/// like everybody, so that clients can show their profiles.
/// </summary>
sealed class HousePlayers
{
    internal const string Tables =
        "CREATE TABLE house_players (account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, venue TEXT NOT NULL)";

    /// <summary>Older versions gave house players monthly points that they hadn't won, and medals for them.</summary>
    internal const string OnlyWonPoints =
        """
        DELETE FROM scores WHERE month > 0 AND account IN (SELECT account FROM house_players);
        DELETE FROM medals WHERE account IN (SELECT account FROM house_players)
        """;

    /// <summary>Older versions gave house players points only in the games that somebody had opened.</summary>
    internal const string PointsInAllGames = $"INSERT INTO chores (name) VALUES ('{Completion}')";

    /// <summary>Older versions recorded matches of house players against each other that were never played.</summary>
    internal const string OnlyPlayedMatches =
        """
        DELETE FROM matches
            WHERE id IN (SELECT match FROM histories WHERE player IN (SELECT CAST(account AS TEXT) FROM house_players))
                AND CASE WHEN json_valid(record) THEN NOT EXISTS (
                    SELECT 1 FROM json_each(record, '$.playerIds')
                    WHERE value NOT IN (SELECT CAST(account AS TEXT) FROM house_players)) END;
        DELETE FROM histories
            WHERE player IN (SELECT CAST(account AS TEXT) FROM house_players) AND match NOT IN (SELECT id FROM matches)
        """;

    const string Completion = "points of house players";

    /// <summary>House players are a few levels above the minimum level of their venue.</summary>
    const int LeastLevels = 2, LevelRange = 6;

    /// <summary>The least points at the slot venues. Some house players have a multiple of it.</summary>
    const long LeastSlotsPoints = 20_000;

    /// <summary>
    /// The house players of each venue. Avatars are generated from the names; these names were chosen because they match their
    /// avatars.
    /// </summary>
    static readonly Dictionary<string, string[]> Names = new()
    {
        [PassportVenue.NAME] = ["Ida_1988", "Benno", "MissCue", "Luis-F", "Ingrid", "Jonas", "Nadja5"],
        [TuristVenue.NAME] = ["Paloma", "SideSpin", "Yasmin", "Pietro", "Greta", "Ramon", "Katja"],
        [PriorityVenue.NAME] = ["Vera-T", "Matteo", "Elif", "Joaquim", "Solveig", "Arvid", "Rosalie"],
        [BusinessVenue.NAME] = ["Valentin", "Noor", "ThreeRails", "Fernanda", "Sandro", "Miriam_B", "Gustavo"],
        [LuxuryVenue.NAME] = ["Leopold", "Delphine", "Viktor", "Carmen-R", "Aurelio", "Ludmila", "Osvaldo"],
    };

    readonly AccountStore accounts;
    readonly PlayerRecords players;
    readonly Scores scores;
    readonly MatchRecords records;
    readonly Database database;
    readonly Random random;
    bool isComplete;
    HashSet<long>? known;

    public HousePlayers(
        AccountStore accounts, PlayerRecords players, Scores scores, MatchRecords records, Database database, Chores chores,
        Random random)
    {
        (this.accounts, this.players, this.scores, this.records) = (accounts, players, scores, records);
        (this.database, this.random) = (database, random);
        chores.AddLeft(Completion, CompletePoints);
    }

    /// <summary>Chooses a house player of the venue, if possible not one whom the player met in their last match.</summary>
    public MatchSeat Invite(Venue venue, long player)
    {
        var (suited, last) = (FindAll(venue), records.FindLastRivals(player));
        MatchSeat[] others = [.. suited.Where(seat => !last.Contains(seat.Account))];
        return others.Length > 0 ? others[random.Next(others.Length)] : suited[0];
    }

    /// <summary>Returns all house players.</summary>
    public IReadOnlyCollection<long> FindAll()
    {
        if (!isComplete)
            foreach (var venue in VenueConfiguration.Standard) FindAll(venue);
        isComplete = true;
        return Accounts;
    }

    /// <summary>Returns the house players of a venue.</summary>
    public List<MatchSeat> FindAll(Venue venue)
    {
        var found = Find(venue);
        if (found.Count > 0) return found;
        database.InTransaction(() => Array.ForEach(Names[venue.Name], name => Create(name, venue)));
        return Find(venue);
    }

    public bool Contains(long account) => Accounts.Contains(account);

    HashSet<long> Accounts =>
        known ??= [.. database.Query("SELECT account FROM house_players", row => row.GetInt64(0))];

    List<MatchSeat> Find(Venue venue) => database.Query(
        "SELECT id, name FROM house_players JOIN accounts ON id = account WHERE venue = ?1",
        row => new MatchSeat(row.GetInt64(0), row.GetString(1), IsHouse: true), venue.Name);

    void Create(string name, Venue venue)
    {
        // The name may be taken by a registered player.
        var account = accounts.Create(name) ?? accounts.Create($"{name}{random.Next(1000, 10_000)}");
        if (account == null) return;
        var avatar = HouseAvatar.Create(account.Name);
        players.Add(account.Id, avatar.Sex == Sex.Man ? SexDto.MAN : SexDto.WOMAN, new(), avatar);
        database.Execute("INSERT INTO house_players (account, venue) VALUES (?1, ?2)", account.Id, venue.Name);
        StartPoints(account.Id, venue);
        known = null;
    }

    /// <summary>
    /// Gives a house player their initial points in all games at once. Later a request that only reads would have to write, and
    /// fail when the disk is full.
    /// </summary>
    void StartPoints(long account, Venue venue)
    {
        foreach (string zone in GameZone.All) scores.Start(account, zone, PointsAtFirst(account, venue, zone));
        scores.Start(account, ScoreDto.SLOTS_ZONE, LeastSlotsPoints * (1 + account % 11));
    }

    /// <summary>Returns the points that a house player starts with.</summary>
    static long PointsAtFirst(long account, Venue venue, string zone)
    {
        // The level differs between the game kinds.
        int level = venue.MinimumLevel + LeastLevels + (int)((account + zone[^1]) % LevelRange);
        long least = LevelCalculator.CalculateMinimumScoreToReachLevel(level);
        long range = LevelCalculator.CalculateMinimumScoreToReachLevel(level + 1) - least;
        // The sum looks random, but is always the same for the same account and zone.
        return least + (account * 7919 + zone[^1] * 104_729L) % range;
    }

    long? CompletePoints(long last)
    {
        long next = Accounts.Where(account => account > last).DefaultIfEmpty().Min();
        if (FindVenue(next) is not { } venue) return null;
        StartPoints(next, venue);
        return next;
    }

    Venue? FindVenue(long account) => database.Query(
        "SELECT venue FROM house_players WHERE account = ?1",
        row => VenueConfiguration.Standard.Single(venue => venue.Name == row.GetString(0)), account).SingleOrDefault();
}
