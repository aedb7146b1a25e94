using System.Text.Json;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Players;

/// <summary>The points of the players in each game kind, in total and month by month.</summary>
public sealed class Scores(Database database, TimeProvider time)
{
    /// <summary>In place of a month: all points that the player ever got.</summary>
    public const int Total = 0;

    internal const string Tables =
        """
        CREATE TABLE scores (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, zone TEXT NOT NULL, month INTEGER NOT NULL,
            points INTEGER NOT NULL, PRIMARY KEY (account, zone, month)) WITHOUT ROWID;
        CREATE INDEX scores_by_points ON scores (zone, month, points DESC);
        """;

    /// <summary>The running month, such as 202601. It begins where the server stands, as a day does.</summary>
    public int ThisMonth => NumberOf(time.GetLocalNow());

    /// <summary>What players have in a game kind in total; those without points are left out.</summary>
    public Dictionary<long, long> Find(IReadOnlyCollection<long> accounts, string zone) => database.Query(
        "SELECT account, points FROM scores WHERE account IN (SELECT value FROM json_each(?1)) AND zone = ?2 AND month = ?3",
        row => (Account: row.GetInt64(0), Points: row.GetInt64(1)), JsonSerializer.Serialize(accounts), zone, Total)
        .ToDictionary(score => score.Account, score => score.Points);

    /// <summary>Sees to it that a player has at least the points that he brings along, however often it is called.</summary>
    public void Start(long account, string zone, long points) => database.Execute(
        """
        INSERT INTO scores (account, zone, month, points) VALUES (?1, ?2, ?3, ?4)
        ON CONFLICT DO UPDATE SET points = excluded.points WHERE points < excluded.points
        """, account, zone, Total, points);

    /// <summary>Call it in one transaction with what the points are for.</summary>
    public void Add(long account, string zone, long points) => database.Execute(
        """
        INSERT INTO scores (account, zone, month, points) VALUES (?1, ?2, ?3, ?5), (?1, ?2, ?4, ?5)
        ON CONFLICT DO UPDATE SET points = points + excluded.points
        """, account, zone, Total, ThisMonth, points);

    static int NumberOf(DateTimeOffset month) => month.Year * 100 + month.Month;
}
