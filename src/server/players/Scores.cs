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

    /// <summary>The running month, such as 202601.</summary>
    public int ThisMonth => time.GetUtcNow() is var now ? now.Year * 100 + now.Month : Total;

    /// <summary>Call it in one transaction with what the points are for.</summary>
    public void Add(long account, string zone, long points) => database.Execute(
        """
        INSERT INTO scores (account, zone, month, points) VALUES (?1, ?2, ?3, ?5), (?1, ?2, ?4, ?5)
        ON CONFLICT DO UPDATE SET points = points + excluded.points
        """, account, zone, Total, ThisMonth, points);
}
