/*
 * Tests Database on a file in a temporary folder: its schema steps, its nested transactions and
 * the merging of its file of changes. The steps form a list that grows from version to version, so
 * the tests open the same file again with shorter, equal and longer lists and look at what is
 * stored. Merging is driven from outside, by calling Advance repeatedly.
 */
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Tests;

public sealed class DatabaseTest : IDisposable
{
    /// <summary>
    /// The check on the sum lets a payment fail in its second statement, after its first has added
    /// a row.
    /// </summary>
    const string Coins = "CREATE TABLE coins (owner INTEGER PRIMARY KEY, sum INTEGER NOT NULL CHECK (sum >= 0))";

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;

    string Path => System.IO.Path.Combine(folder, "a.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EachStepRunsOnceAndKeepsReferencesToAReplacedTable()
    {
        // The last step replaces a table that cues refers to. With foreign keys enforced, dropping
        // owners would delete its rows first, and the cascade would take the cue with them.
        string[] steps =
        [
            "CREATE TABLE owners (id INTEGER PRIMARY KEY); INSERT INTO owners VALUES (7)",
            "CREATE TABLE cues (owner INTEGER REFERENCES owners ON DELETE CASCADE); INSERT INTO cues VALUES (7)",
            """
            CREATE TABLE renewed (id INTEGER PRIMARY KEY, name TEXT); INSERT INTO renewed (id) SELECT id FROM owners;
            DROP TABLE owners; ALTER TABLE renewed RENAME TO owners
            """,
        ];
        // The first opening runs two steps, the second just the third step, and the last none. A
        // step run twice would fail, as its table exists already.
        new Database(Path, steps[..2]).Dispose();
        new Database(Path, steps).Dispose();
        using (var database = new Database(Path, steps)) Assert.Equal([7], database.Query("SELECT owner FROM cues", Number));

        Assert.Contains("newer version", Assert.Throws<IOException>(() => new Database(Path, steps[..2])).Message);
        // The new step creates its table and then fails. The creation must be undone with it, or
        // the next opening would find "half" in its way.
        Assert.Throws<SqliteException>(() => new Database(Path, [.. steps, "CREATE TABLE half (id); no SQL"]));
        using (var whole = new Database(Path, [.. steps, "CREATE TABLE half (id)"]))
            Assert.Equal(0, whole.Execute("DELETE FROM half"));
    }

    [Fact]
    public void ADatabaseThatCouldNotBeCreatedIsCreatedTheNextTime()
    {
        Assert.Throws<IOException>(() => Database.Open(Path, ["no SQL"], NullLogger.Instance));
        Database.Open(Path, [Coins], NullLogger.Instance).Dispose();
    }

    [Fact]
    public void AFailedTransactionUndoesItsInnerOnesButNotTheOuterOne()
    {
        using var database = new Database(Path, [Coins]);
        void Pay(int owner, int sum) => database.InTransaction(() =>
        {
            database.Execute("INSERT INTO coins VALUES (?1, 0)", owner);
            database.Execute("UPDATE coins SET sum = ?2 WHERE owner = ?1", owner, sum);
        });

        // Owner 1's payment succeeds, but the failure of the outer transaction must undo it as
        // well.
        Assert.Throws<InvalidOperationException>(() => database.InTransaction(() =>
        {
            Pay(1, 10);
            throw new InvalidOperationException();
        }));
        database.InTransaction(() =>
        {
            Pay(2, 10);
            // Row 3 is inserted before the check rejects -1, so the inner transaction must remove
            // it. The exception stops at the assertion, and the outer transaction commits owner 2.
            Assert.Throws<SqliteException>(() => Pay(3, -1));
        });

        Assert.Equal([2], database.Query("SELECT owner FROM coins", Number));
    }

    /// <summary>A backup reads for minutes, and the file of changes can't begin anew before it ends.</summary>
    [Fact]
    public void TheFileOfChangesGrowsOnlyByNewChangesDuringABackup()
    {
        using var database = new Database(Path, [Coins]);
        using var reader = new SqliteConnection($"Data Source={Path};Pooling=False");
        reader.Open();
        using (var all = reader.BeginTransaction(deferred: true))
        {
            using var reading = new SqliteCommand("SELECT COUNT(*) FROM coins", reader, all);
            reading.ExecuteScalar();
            Write(2000);
            Pass(turns: 10);
            // The first turns merge as much as the reader allows. A hundred more without new
            // changes must not make the file longer.
            long before = Length();
            Pass(turns: 100);
            Assert.Equal(before, Length());
        }
        for (int i = 0; i < 10; i++)
        {
            Write(2000);
            Pass(turns: 10);
        }
        // A round of 2000 writes adds about 8 MB at 4096 bytes a page. Ten rounds would exceed 80
        // MB if the file never began anew.
        Assert.InRange(Length(), 0, 20_000_000);

        void Write(int pages)
        {
            // Replaces the same row each time, so the file of changes grows while the database
            // stays small.
            for (int page = 0; page < pages; page++) database.Execute("INSERT OR REPLACE INTO coins VALUES (1, ?1)", page);
        }

        void Pass(int turns)
        {
            for (int turn = 0; turn < turns; turn++)
            {
                do database.Advance();
                while (database.IsMerging);
            }
        }

        long Length() => new FileInfo(Path + "-wal").Length;
    }

    static int Number(SqliteDataReader row) => row.GetInt32(0);
}
