using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Data;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Limits the points that a player can win at one venue in a day. Beyond the limit, wins there bring only coins. VIPs have no
/// limit.
/// </summary>
sealed class DailyPoints(PlayerRecords players, Scores scores, Database database, TimeProvider time)
{
    /// <summary>How many wins a day bring points at level 0; each level adds one.</summary>
    const int Wins = 15;

    internal const string Tables =
        """
        CREATE TABLE daily_points (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, zone TEXT NOT NULL, venue TEXT NOT NULL,
            day INTEGER NOT NULL, points INTEGER NOT NULL, PRIMARY KEY (account, zone, venue)) WITHOUT ROWID
        """;

    public bool IsLimitReached(long account, string zone, Venue venue)
    {
        if (players.Find(account).vipStatus.IsEnable()) return false;
        long earned = database.Query(
            "SELECT points FROM daily_points WHERE account = ?1 AND zone = ?2 AND venue = ?3 AND day = ?4",
            row => row.GetInt64(0), account, zone, venue.Name, time.Today).FirstOrDefault();
        int level = LevelCalculator.CalculateLevel(scores.Find([account], zone).GetValueOrDefault(account));
        return earned >= (Wins + level) * (long)MatchEarnings.Points(
            venue.Bet, numPlayers: 2, isCouples: false, isDraw: false, positionIndex: 0);
    }

    /// <summary>Must be called in the same transaction as the change that the points are for.</summary>
    public void Add(long account, string zone, Venue venue, int points) => database.Execute(
        """
        INSERT INTO daily_points (account, zone, venue, day, points) VALUES (?1, ?2, ?3, ?4, ?5)
        ON CONFLICT DO UPDATE SET
            points = CASE day WHEN excluded.day THEN points ELSE 0 END + excluded.points, day = excluded.day
        """, account, zone, venue.Name, time.Today, points);
}
