/*
 * Builds databases as they were before certain schema steps, then opens them with the present
 * schema and checks what has become of the data. The constructor fills server.db with coins,
 * scores and matches. Opening a Table on the same folder brings the schema up to date, and its
 * chores shrink the data in the background. Two tests use databases of their own instead: one
 * stops at a later step, the other only examines the finished schema. The folder is deleted at the
 * end, so whatever has opened a file in it must be closed by then.
 */
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;
using Zorvanta.Server.Matches;

namespace Zorvanta.Server.Tests;

/// <summary>Data of an older version of the server, which stored every spin and every match.</summary>
public sealed class OldDataTest : IDisposable
{
    /// <summary>
    /// The three named accounts get the numbers 1 to 3, so the house player is the fourth.
    /// </summary>
    const int Spins = 500, Matches = 250, HousePlayer = 4;

    static readonly Serializer Json = new();

    readonly string folder = Directory.CreateTempSubdirectory("old").FullName;

    public OldDataTest()
    {
        // Stops just before the step that adds the chores. If that step were no longer in the
        // list, TakeWhile would take the whole schema and the data wouldn't be old.
        string[] steps = [.. Schema.Steps.TakeWhile(step => step != Chores.Tables)];
        using var database = new Database(Path.Combine(folder, "server.db"), steps);
        string[] names = ["MissAnna", "Ben", "Carl"];
        for (int id = 1; id <= names.Length; id++)
        {
            database.Execute("INSERT INTO accounts (id, name, created) VALUES (?1, ?2, 0)", id, names[id - 1]);
            database.Execute("INSERT INTO players (account, country) VALUES (?1, 'ES')", id);
            database.Execute("INSERT INTO scores (account, zone, month, points) VALUES (?1, 'car', 0, ?1 * 10)", id);
            int balance = 0;
            // The balance is raised before the call, so each row holds the balance after its
            // booking. It reaches 600, 1000 and 1500, and 500 spins at 2 coins bring it down to
            // 500.
            Book(id, balance += 600, 600, "full topic", "space");
            Book(id, balance += 400, 400, "slots level", "2");
            Book(id, balance += 500, 500, "login bonus", "20000");
            // The random key makes each spin a booking of its own.
            for (int spin = 0; spin < Spins; spin++) Book(id, balance -= 2, -2, "slots bet", $"{Guid.NewGuid():N}");
        }
        database.Execute("INSERT INTO accounts (id, name, created) VALUES (?1, 'Ida', 0)", HousePlayer);
        database.Execute("INSERT INTO house_players (account, venue) VALUES (?1, ?2)", HousePlayer, PassportVenue.NAME);
        for (int match = 1; match <= Matches; match++)
        {
            // Carl played only the first few matches.
            string[] players = match <= 3 ? ["1", "3"] : ["1", "2"];
            database.Execute("INSERT INTO matches (id, zone, is_open, record) VALUES (?1, 'car', 0, ?2)",
                match, Json.Serialize(new MatchDto { playerIds = [.. players] }));
            foreach (string player in players)
                database.Execute("INSERT INTO match_players (player, match) VALUES (?1, ?2)", player, match);
        }

        void Book(int account, int balance, int amount, string reason, string key) => database.Execute(
            "INSERT INTO coins (account, amount, balance, reason, key, time) VALUES (?1, ?2, ?3, ?4, ?5, 0)",
            account, amount, balance, reason, key);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void OldDataAreUsableAtOnceAndShrinkInTheBackground()
    {
        using (var table = new Table(folder))
        {
            var server = table.Server;
            // Checked before the chores have had a turn: the balance must be right at once. The
            // prize of 7 is added before they run, so they have to cope with new bookings too.
            Assert.Equal(500, server.Coins.Balance(1));
            Assert.True(server.Coins.Change(1, 7, "slots prize"));
            table.Turn();
            table.Until(() => server.Chores.AreDone);

            Assert.Equal(507, server.Coins.Balance(1));
            // Level 2 was already paid in the old data. Shrinking must not lose that key, or the
            // reward could be collected twice.
            Assert.False(server.Coins.ChangeOnce(1, 400, "slots level", "2"));
            // The newest 100 of 250 matches, from 250 down to 151.
            var last = Enumerable.Range(Matches - 99, 100).Reverse().Select(match => $"{match}");
            Assert.Equal(last, server.MatchRecords.ListOf("car", ["1"]));
            Assert.Equal(["3", "2", "1"], server.MatchRecords.ListOf("car", ["3"]));
            Assert.Equal(["1"], server.Names.Find("anna"));
            Assert.All(["car", "ba8", "ba9", "slo"], game => Assert.NotEmpty(server.Scores.Find([HousePlayer], game)));
        }
        // Without pooling, disposing really closes the file, so that the folder can be deleted
        // afterwards.
        using var book = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=False");
        book.Open();
        Assert.Equal("507", Read("SELECT SUM(amount) FROM coins WHERE account = 1"));
        // Three bookings, 500 spins and the prize made 504 rows. Five are left, with the same sum.
        Assert.Equal("5", Read("SELECT COUNT(*) FROM coins WHERE account = 1"));
        Assert.Equal("600", Read("SELECT amount FROM coins WHERE account = 1 AND reason = 'full topic'"));
        // These are the 100 newest, which Anna and Ben played together, and the matches 1 to 3,
        // which are kept because they are still among Carl's latest.
        Assert.Equal("103", Read("SELECT COUNT(*) FROM matches"));
        Assert.Equal("0", Read("SELECT COUNT(*) FROM match_players"));
        Assert.Equal("0", Read("SELECT COUNT(*) FROM chores"));

        string Read(string sql)
        {
            using var command = new SqliteCommand(sql, book);
            return $"{command.ExecuteScalar()}";
        }
    }

    /// <summary>Reports once contained private messages. SQLite leaves deleted text in the file unless told otherwise.</summary>
    [Fact]
    public void NoMessagesAreLeftInReports()
    {
        const string message = "Only for Ben", reason = "Annoying";
        // The lengths are powers of three from 1 to 6561, so the texts have from 12 to 78,732
        // characters. Short ones fit into a page with other rows, long ones spread over many
        // pages, and deleted text could linger in both.
        for (int length = 1; length < 10_000; length *= 3)
        {
            string lines = string.Concat(Enumerable.Repeat(message, length));
            Table.Change(folder, $"INSERT INTO reports (account, reported, reason, time, lines) VALUES (1, 2, '{reason}', 0, '{lines}')");
        }
        new Table(folder).Dispose();
        string left = string.Concat(Directory.GetFiles(folder).Select(File.ReadAllText));
        // Finding the reason proves that the reports are still there and that text in these files
        // can be found this way. Otherwise the next check could pass for nothing.
        Assert.Contains(reason, left);
        Assert.DoesNotContain(message, left);
    }

    /// <summary>A match is also kept when only the house player's history still lists it.</summary>
    [Fact]
    public void OnlyMatchesThatWereNeverPlayedAreDeleted()
    {
        const string ida = "4", benno = "5";
        string[] steps = [.. Schema.Steps.TakeWhile(step => step != HousePlayers.OnlyPlayedMatches)];
        string file = Path.Combine(folder, "house.db");
        using (var database = new Database(file, steps))
        {
            foreach (string account in (string[])[ida, benno])
            {
                database.Execute("INSERT INTO accounts (id, name, created) VALUES (?1, ?2, 0)", account, $"House{account}");
                database.Execute("INSERT INTO house_players (account, venue) VALUES (?1, ?2)", account, PassportVenue.NAME);
            }
            var records = new MatchRecords(database, TimeProvider.System, new(database, TimeProvider.System), NullLogger.Instance);
            // The matches get the numbers 1 to 5. Only house players take part in 1 and 5, which
            // are to be deleted.
            foreach (string[] players in (string[][])[[ida, benno], ["1", ida], ["2", benno], ["1", "2"], [benno, ida]])
                records.Open("car", new() { playerIds = [.. players] });
            // Leaves match 2 in Ida's history alone. It must survive with that one entry, while 3
            // and 4 keep two each.
            database.Execute("DELETE FROM histories WHERE player = '1' AND match = 2");
        }
        using var now = new Database(file, Schema.Steps);
        Assert.Equal([2, 3, 4], now.Query("SELECT id FROM matches", row => row.GetInt32(0)));
        Assert.Equal([2, 3, 3, 4, 4], now.Query("SELECT match FROM histories ORDER BY match", row => row.GetInt32(0)));
    }

    /// <summary>
    /// Deleting a row also deletes the rows that refer to it. Without an index, SQLite searches whole tables for them.
    /// </summary>
    [Fact]
    public void EveryForeignKeyHasAnIndex()
    {
        using var database = new Database(Database.InMemory, Schema.Steps);
        var references = database.Query(
            """
            SELECT tables.name, "from" FROM sqlite_schema AS tables JOIN pragma_foreign_key_list(tables.name)
            WHERE tables.type = 'table'
            """, row => (Table: row.GetString(0), Column: row.GetString(1)));
        // The check below would also pass for an empty list.
        Assert.NotEmpty(references);
        // The fourth column of the plan describes the step. It begins with SEARCH if an index is
        // used and with SCAN if the whole table is read.
        Assert.All(references, reference => Assert.StartsWith("SEARCH", database.Query(
            $"EXPLAIN QUERY PLAN SELECT 1 FROM {reference.Table} WHERE {reference.Column} = 1", row => row.GetString(3))
            .Single()));
    }
}
