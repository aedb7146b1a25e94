using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Data;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>
/// A venue gives a player only so many points a day; beyond them it pays coins alone, and other venues wait for him. VIPs win
/// as many as they can.
/// </summary>
sealed class DailyPoints(PlayerRecords players, Scores scores, Database database, TimeProvider time)
{
    /// <summary>How many wins bring points on level 0; each level brings one more.</summary>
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

    /// <summary>Call it in one transaction with what the points are for.</summary>
    public void Add(long account, string zone, Venue venue, int points) => database.Execute(
        """
        INSERT INTO daily_points (account, zone, venue, day, points) VALUES (?1, ?2, ?3, ?4, ?5)
        ON CONFLICT DO UPDATE SET
            points = CASE day WHEN excluded.day THEN points ELSE 0 END + excluded.points, day = excluded.day
        """, account, zone, venue.Name, time.Today, points);
}
