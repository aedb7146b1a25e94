using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Data;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>
/// The house's own players, who are always here, whatever is played: they sit down with whoever challenges them or finds
/// nobody else. They have accounts like everybody, so that one can look them up; a device at the table plays for them.
/// </summary>
sealed class HousePlayers(
    AccountStore accounts, PlayerRecords players, Scores scores, MatchRecords records, Database database, Random random)
{
    internal const string Tables =
        "CREATE TABLE house_players (account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, venue TEXT NOT NULL)";

    /// <summary>For a while they had points each month that nobody had won, and medals for them.</summary>
    internal const string OnlyWonPoints =
        """
        DELETE FROM scores WHERE month > 0 AND account IN (SELECT account FROM house_players);
        DELETE FROM medals WHERE account IN (SELECT account FROM house_players)
        """;

    /// <summary>
    /// Each venue has its own: who plays for more has played for longer. Faces come from names, and these suit each other.
    /// </summary>
    static readonly Dictionary<string, string[]> Names = new()
    {
        [PassportVenue.NAME] = ["Ida_1988", "Benno", "MissCue", "Luis-F", "Ingrid", "Jonas", "Nadja5"],
        [TuristVenue.NAME] = ["Paloma", "SideSpin", "Yasmin", "Pietro", "Greta", "Ramon", "Katja"],
        [PriorityVenue.NAME] = ["Vera-T", "Matteo", "Elif", "Joaquim", "Solveig", "Arvid", "Rosalie"],
        [BusinessVenue.NAME] = ["Valentin", "Noor", "ThreeRails", "Fernanda", "Sandro", "Miriam_B", "Gustavo"],
        [LuxuryVenue.NAME] = ["Leopold", "Delphine", "Viktor", "Carmen-R", "Aurelio", "Ludmila", "Osvaldo"],
    };

    readonly HashSet<string> zones = [];
    HashSet<long>? known;

    /// <summary>Somebody who plays for such a bet, and not the one whom the player has just met.</summary>
    public MatchSeat Invite(string zone, Venue venue, long player)
    {
        FindAll(zone);
        var (suited, last) = (FindAll(venue), records.FindLastRivals(player));
        MatchSeat[] others = [.. suited.Where(seat => !last.Contains(seat.Account))];
        return others.Length > 0 ? others[random.Next(others.Length)] : suited[0];
    }

    /// <summary>All of them, each with the points that he has from earlier in this game kind.</summary>
    public IReadOnlyCollection<long> FindAll(string zone)
    {
        if (zones.Contains(zone)) return Accounts;
        database.InTransaction(() =>
        {
            foreach (var venue in VenueConfiguration.Standard)
            {
                foreach (var player in FindAll(venue))
                    scores.Start(player.Account, zone, HousePast.PointsAtFirst(player.Account, venue, zone));
            }
        });
        zones.Add(zone);
        return Accounts;
    }

    /// <summary>All who play for such a bet.</summary>
    public List<MatchSeat> FindAll(Venue venue)
    {
        var found = Find(venue);
        if (found.Count > 0) return found;
        database.InTransaction(() => Array.ForEach(Names[venue.Name], name => Create(name, venue)));
        return Find(venue);
    }

    /// <summary>For which bet somebody plays; null if he isn't the house's.</summary>
    public Venue? FindVenue(long account) => database.Query(
        "SELECT venue FROM house_players WHERE account = ?1",
        row => VenueConfiguration.Standard.Single(venue => venue.Name == row.GetString(0)), account).SingleOrDefault();

    public bool Contains(long account) => Accounts.Contains(account);

    HashSet<long> Accounts =>
        known ??= [.. database.Query("SELECT account FROM house_players", row => row.GetInt64(0))];

    List<MatchSeat> Find(Venue venue) => database.Query(
        "SELECT id, name FROM house_players JOIN accounts ON id = account WHERE venue = ?1",
        row => new MatchSeat(row.GetInt64(0), row.GetString(1), IsHouse: true), venue.Name);

    void Create(string name, Venue venue)
    {
        // A person may have the name already.
        var account = accounts.Create(name) ?? accounts.Create($"{name}{random.Next(1000, 10_000)}");
        if (account == null) return;
        var avatar = HouseAvatar.Create(account.Name);
        players.Add(account.Id, avatar.Sex == Sex.Man ? SexDto.MAN : SexDto.WOMAN, new(), avatar);
        database.Execute("INSERT INTO house_players (account, venue) VALUES (?1, ?2)", account.Id, venue.Name);
        known = null;
    }
}
