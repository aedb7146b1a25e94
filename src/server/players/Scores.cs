using System.Text.Json;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Players;

/// <summary>The points of the players in each game kind, in total and month by month.</summary>
public sealed class Scores(Database database, TimeProvider time)
{
    /// <summary>Stands in place of a month for all points that a player ever got.</summary>
    public const int Total = 0;

    internal const string Tables =
        """
        CREATE TABLE scores (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, zone TEXT NOT NULL, month INTEGER NOT NULL,
            points INTEGER NOT NULL, PRIMARY KEY (account, zone, month)) WITHOUT ROWID;
        CREATE INDEX scores_by_points ON scores (zone, month, points DESC);
        """;

    /// <summary>The current month, such as 202601, in the server's time zone.</summary>
    public int ThisMonth => NumberOf(time.GetLocalNow());

    /// <summary>Returns the total points of players in a game kind, without players who have none.</summary>
    public Dictionary<long, long> Find(IReadOnlyCollection<long> accounts, string zone) => database.Query(
        "SELECT account, points FROM scores WHERE account IN (SELECT value FROM json_each(?1)) AND zone = ?2 AND month = ?3",
        row => (Account: row.GetInt64(0), Points: row.GetInt64(1)), JsonSerializer.Serialize(accounts), zone, Total)
        .ToDictionary(score => score.Account, score => score.Points);

    /// <summary>Makes sure that a player has at least the given points.</summary>
    public void Start(long account, string zone, long points) => database.Execute(
        """
        INSERT INTO scores (account, zone, month, points) VALUES (?1, ?2, ?3, ?4)
        ON CONFLICT DO UPDATE SET points = excluded.points WHERE points < excluded.points
        """, account, zone, Total, points);

    /// <summary>Must be called in the same transaction as the change that the points are for.</summary>
    public void Add(long account, string zone, long points) => database.Execute(
        """
        INSERT INTO scores (account, zone, month, points) VALUES (?1, ?2, ?3, ?5), (?1, ?2, ?4, ?5)
        ON CONFLICT DO UPDATE SET points = points + excluded.points
        """, account, zone, Total, ThisMonth, points);

    static int NumberOf(DateTimeOffset month) => month.Year * 100 + month.Month;
}
