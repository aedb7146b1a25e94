/*
 * Fills a temporary database with a million accounts, then asks a server for pages of the rankings
 * and prints the slowest median. Fill writes the rows directly with SQL while no server is open on
 * the folder; Measure then talks to a new server through a client in the same process. Both ends
 * run on one thread, so Until has to advance the server and empty the client's queue while it
 * waits.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Protocol;
using Zorvanta.Server;

namespace Zorvanta.Benchmarks;

/// <summary>How long the server takes for a page of the rankings when very many play.</summary>
static class RankingsBenchmark
{
    const int Players = 1_000_000;

    public static void Run(bool quick)
    {
        string folder = Directory.CreateTempSubdirectory("rankings").FullName;
        try
        {
            Fill(folder);
            using var server = new GameServer(folder, TimeProvider.System, NullLogger.Instance);
            Measure(server, quick ? 20 : 200);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static void Fill(string folder)
    {
        int month;
        // A server opened briefly on the empty folder creates the tables that the SQL below fills,
        // and tells the current month. It is disposed before the second connection opens.
        using (var server = new GameServer(folder, TimeProvider.System, NullLogger.Instance)) month = server.Scores.ThisMonth;
        // Without pooling the file is really closed on dispose, so that the folder can be deleted
        // later.
        using var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=False");
        connection.Open();
        // The points come from whole-number division: in month 0 the ids 50 to 99 get 25 points
        // each, and in the current month the ids 500 to 999 do. A single transaction and no
        // syncing keep the filling fast; losing the data in a crash wouldn't matter here.
        using var command = connection.CreateCommand();
        // Many share their points with others, as players do who have won only a few matches.
        command.CommandText =
            $"""
            PRAGMA synchronous = OFF;
            PRAGMA cache_size = -400000;
            BEGIN;
            WITH numbers (number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM numbers WHERE number < {Players})
                INSERT INTO accounts (id, name, created) SELECT number, 'Player' || number, 0 FROM numbers;
            INSERT INTO scores (account, zone, month, points) SELECT id, 'car', 0, id / 50 * 25 FROM accounts;
            INSERT INTO scores (account, zone, month, points) SELECT id, 'car', {month}, id / 500 * 25 FROM accounts;
            COMMIT;
            """;
        command.ExecuteNonQuery();
    }

    static void Measure(GameServer server, int rounds)
    {
        using var client = new SfsClient(TimeProvider.System);
        bool isIn = false;
        int rows = 0;
        client.LoggedIn += _ => isIn = true;
        client.ExtensionResponse += (_, answer) => rows = answer.Get<string[]>("R").Length;
        client.Connect(Task.FromResult(server.Connect()), "car");
        Until(() => client.IsConnected);
        client.Login("", "", []);
        Until(() => isIn);

        double slowest = 0;
        foreach (string temporality in (string[])["t", "m"])
        {
            // Three places in the list: its start, far down at 501,234, and around account
            // 333,333.
            slowest = Math.Max(slowest, Median("i", 0, ""));
            slowest = Math.Max(slowest, Median("i", Players / 2 + 1234, ""));
            slowest = Math.Max(slowest, Median("u", 0, $"{Players / 3}"));

            double Median(string listBy, long from, string around)
            {
                var times = new List<double>();
                for (int round = 0; round < rounds; round++)
                {
                    // Cleared first, or the 20 rows of the previous answer would end the wait at
                    // once. Only an answer with exactly 20 rows ends it, so each request must ask
                    // for a place where a full page exists.
                    rows = 0;
                    long started = Stopwatch.GetTimestamp();
                    client.Request("Sr", new()
                    {
                        ["A"] = temporality,
                        ["F"] = "a",
                        ["B"] = listBy,
                        ["P"] = from,
                        ["U"] = around,
                        ["C"] = "",
                    });
                    Until(() => rows == 20);
                    times.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
                }
                // The upper median: of 20 sorted times, the one at index 10.
                return times.Order().ElementAt(rounds / 2);
            }
        }
        Console.WriteLine($"page: {slowest:F1} ms");

        void Until(Func<bool> isSo)
        {
            while (!isSo())
            {
                server.Advance();
                while (client.ProcessNext()) { }
            }
        }
    }
}
