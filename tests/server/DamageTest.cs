/*
 * Starts the server on data that were damaged, restored, locked or left behind by a killed server,
 * and checks whether it refuses them, recovers or carries on. Serve is one whole life of a server
 * on the temporary folder, from opening to closing, so consecutive calls act as restarts. Between
 * these lives the tests change the files directly or through an SQLite connection of their own.
 * Table.Kill instead yields a folder in the state a kill leaves, and the next server is started
 * there.
 */
using System.Net;
using System.Runtime.Versioning;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Headless;
using Zorvanta.Server.Connections;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Tests;

public sealed class DamageTest : IDisposable
{
    /// <summary>SQLite opens the file by a URI, in which "%41" would mean "A" if it were not escaped.</summary>
    readonly string folder = Directory.CreateTempSubdirectory("a%41").FullName;

    string Data => Path.Combine(folder, "server.db");
    string Certificate => Path.Combine(folder, "server.pfx");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The operator may have a backup. Starting with new data instead would cost every player their account.</summary>
    [Fact]
    public void DamagedDataAreRefusedAndStayAsTheyAre()
    {
        // The token outlives this server, so a later login with it shows whether the same account
        // is still there.
        string token = Serve(table => table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!));
        byte[] whole = File.ReadAllBytes(Data), page = [.. whole];
        // Blanks the bytes from 8192 to 12287, the third page of 4096 bytes, and leaves the file's
        // header and length as they were.
        Array.Clear(page, 4096 * 2, 4096);
        string other = Path.Combine(folder, "other.db");
        new Database(other, []).Dispose();
        byte[] bare = File.ReadAllBytes(other);
        // In order: an empty file, a single byte, a database made without any schema steps, a file
        // that ends within its first page, one that lacks its last 20,000 bytes, one with a blank
        // page, and nothing but zeros.
        foreach (byte[] damaged in new[] { [], [1], bare, whole[..3000], whole[..^20_000], page, new byte[5000] })
        {
            File.WriteAllBytes(Data, damaged);
            Assert.Contains("backup", Assert.Throws<InvalidDataException>(() => new Table(folder)).Message);
            // The refused start must not have written to the file, not even to repair it.
            Assert.Equal(damaged, File.ReadAllBytes(Data));
        }
        File.WriteAllBytes(Data, whole);
        // With the old bytes back, the login works, so the refused starts left nothing in the
        // folder that stands in the way.
        Serve(table => Assert.Equal("Anna", table.Login(token: token).Name));

        File.WriteAllText(Data, "x");
        File.WriteAllText(Data + "-wal", "x");
        File.WriteAllText(Data + ".damaged-wal", "left over");
        // The name ending in ".damaged" is free, but a file of changes for it is left over. SQLite
        // finds such changes by the database's name, so the old ones would be taken for those of
        // the file put aside. Hence the number 2.
        Assert.Equal(Data + ".damaged-2", GameServer.PutAside(folder));
        // After the data were put aside, the server starts with new ones, which don't know the
        // token, so its holder becomes a guest.
        Serve(table => Assert.True(table.Login(token: token).Answer!.IsGuest));
    }

    /// <summary>The latest changes of a killed server still lie beside the file that the copy replaces.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARestoredCopyIgnoresTheChangesOfAKilledServer(bool isFromBackup)
    {
        string copy = Path.Combine(folder, "copy.db"), killed;
        string token = Serve(table => table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!));
        // No server is running here, so a plain copy of the file is complete. The other case takes
        // the copy from a running server by the operator's command.
        if (!isFromBackup) File.Copy(Data, copy);
        using (var table = new Table(folder))
        {
            if (isFromBackup) table.Server.Operator.Run($"backup {copy}");
            // Waits for the backup; the plain copy exists already, so there the wait ends at once.
            table.Until(() => File.Exists(copy));
            // These accounts are newer than the copy. If the killed server's changes were applied
            // to the copy, Ben0 would be found below.
            for (int i = 0; i < 300; i++) table.Server.Accounts.Create($"Ben{i}");
            killed = Table.Kill(folder);
        }
        File.Copy(copy, Path.Combine(killed, "server.db"), overwrite: true);
        using (var restored = new Table(killed))
        {
            Assert.Equal("Anna", restored.Login(token: token).Name);
            Assert.Null(restored.Server.Accounts.FindByName("Ben0"));
        }
        // One more start must succeed too, and the changes put aside must still be there after it.
        new Table(killed).Dispose();
        Assert.True(File.Exists(Path.Combine(killed, "server.db-wal.damaged")));
    }

    /// <summary>With a restored copy, the server's first change goes through a rollback journal.</summary>
    [Fact]
    public void AHalfWrittenChangeIsUndoneAtTheNextStart()
    {
        string killed = Directory.CreateDirectory(Path.Combine(folder, "killed")).FullName;
        Serve(table => table.Server.Accounts.Create("Anna"));
        // Without pooling, disposing the connection really closes the file. A pooled one would
        // stay open and could disturb later starts and the deletion of the folder.
        using (var book = new SqliteConnection($"Data Source={Data};Pooling=False"))
        {
            book.Open();
            // In this mode SQLite saves the old pages in "server.db-journal" before it changes the
            // database, and deletes that file on commit.
            Run("PRAGMA journal_mode = DELETE; PRAGMA synchronous = OFF");
            Run("BEGIN; DELETE FROM accounts");
            // The copies are made while the transaction is open, because its end would remove the
            // journal that the next start has to find.
            foreach (string name in (string[])["server.db", "server.db-journal"])
                File.Copy(Path.Combine(folder, name), Path.Combine(killed, name));

            void Run(string sql)
            {
                using var command = new SqliteCommand(sql, book);
                command.ExecuteNonQuery();
            }
        }
        using var next = new Table(killed);
        Assert.NotNull(next.Server.Accounts.FindByName("Anna"));
    }

    /// <summary>The killed server had only written its mark into the file.</summary>
    [Fact]
    public void DataArentTakenForDamagedAfterAKillDuringTheStart()
    {
        Serve(table => table.Server.Accounts.Create("Anna"));
        string killed;
        using (var book = new SqliteConnection($"Data Source={Data};Pooling=False"))
        {
            book.Open();
            using var marking = new SqliteCommand("PRAGMA application_id = 7", book);
            marking.ExecuteNonQuery();
            // Must come before the connection closes, since closing the last connection to a
            // database merges its file of changes and deletes it.
            killed = Table.Kill(folder);
        }
        using var next = new Table(killed);
        Assert.NotNull(next.Server.Accounts.FindByName("Anna"));
        // A file with "damaged" in its name would mean that the server had put something aside.
        Assert.Empty(Directory.GetFiles(killed, "*damaged*"));
    }

    /// <summary>The reader may be a backup program that began before the server.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoChangesAreLostWhenAnotherProgramReadsDuringTheStart(bool wasKilledBefore)
    {
        string killed = folder;
        // In the first case Anna's account comes from a killed server and "killed" now names its
        // folder. In the second the server closed in good order and "killed" is still the first
        // folder.
        if (wasKilledBefore) Change("Anna");
        else Serve(table => table.Server.Accounts.Create("Anna"));
        using (var reader = new SqliteConnection($"Data Source={Path.Combine(killed, "server.db")};Pooling=False"))
        {
            reader.Open();
            using var all = reader.BeginTransaction(deferred: true);
            using var reading = new SqliteCommand("SELECT COUNT(*) FROM accounts", reader, all);
            // A deferred transaction takes its view of the data at the first read, so this query
            // must run before Ben is added. From then on the reader holds that view for the whole
            // life of the next server.
            reading.ExecuteScalar();
            Change("Ben");
        }
        using var next = new Table(killed);
        Assert.NotNull(next.Server.Accounts.FindByName("Anna"));
        Assert.NotNull(next.Server.Accounts.FindByName("Ben"));
        Assert.Empty(Directory.GetFiles(killed, "*damaged*"));

        // Runs a server on the current folder and moves "killed" on to the folder its kill leaves.
        // The reader stays on the earlier folder, as its path was built before.
        void Change(string name)
        {
            using var table = new Table(killed);
            table.Server.Accounts.Create(name);
            killed = Table.Kill(killed);
        }
    }

    /// <summary>Damage that SQLite can't detect may change a player's looks, but must not keep anybody from logging in.</summary>
    [Fact]
    public void AHundredDamagedBytesAreDetectedOrEveryoneCanStillLogIn()
    {
        string[] tokens = [];
        Serve(table =>
        {
            // The spread runs the query here, while the server is open. Left as a lazy query, it
            // would run only after the server had closed.
            tokens = [.. Enumerable.Range(0, 100).Select(number =>
            {
                var account = table.Server.Accounts.Create($"Player{number}")!;
                table.Server.Players.Add(account.Id, "man", new());
                return table.Server.Accounts.IssueToken(account);
            })];
        });
        byte[] whole = File.ReadAllBytes(Data);
        // The fixed seed draws the same sequence in every run.
        var random = new Random(3);
        int noticed = 0;
        for (int trial = 0; trial < 25; trial++)
        {
            byte[] damaged = [.. whole];
            // The start is drawn from the length less 100, so the damaged stretch lies wholly
            // within the file.
            random.NextBytes(damaged.AsSpan(random.Next(damaged.Length - 100), 100));
            File.WriteAllBytes(Data, damaged);
            try
            {
                // A start must either be refused with InvalidDataException or let all hundred log
                // in to their own accounts. A guest login or another exception fails the test.
                Serve(table => Assert.All(tokens, token => Assert.False(table.Login(token: token).Answer!.IsGuest)));
            }
            catch (InvalidDataException)
            {
                noticed++;
            }
            // Changes left by this trial would otherwise be applied to the next trial's file. The
            // pattern has a hyphen, so it spares "server.db" itself.
            foreach (string beside in Directory.GetFiles(folder, "server.db-*")) File.Delete(beside);
        }
        // Both outcomes must occur in the 25 trials. With 0 noticed, detection would be untested;
        // with 25, no login after undetected damage would have been tried.
        Assert.InRange(noticed, 1, 24);
    }

    [Fact]
    public void ADamagedAvatarIsReportedAndKeepsNobodyFromLoggingIn()
    {
        var log = new ErrorLog();
        using var table = new Table(folder, log);
        var anna = table.Server.Accounts.Create("Anna")!;
        table.Server.Players.Add(anna.Id, "woman", new());
        // An unfinished JSON object in a sound database. It is written after the server opened the
        // data, so checks of the file at the start can't catch it.
        Table.Change(folder, "UPDATE players SET avatar = '{'");
        Assert.Equal("Anna", table.Login(token: table.Server.Accounts.IssueToken(anna)).Name);
        Assert.Contains("avatar", Assert.Single(log.Errors));
    }

    /// <summary>Without their list of blocked players, for example, they would meet these again.</summary>
    [Fact]
    public void NobodyIsLoggedInWithoutAPartOfTheirData()
    {
        using var table = new Table(folder);
        string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
        // The account and its token remain valid, but reading the relationships fails.
        Table.Change(folder, "ALTER TABLE relationships RENAME TO lost");
        var anna = table.Connect();
        anna.Login("", "", token);
        // Waits for the connection to end instead of an answer, since none may come.
        table.Until(() => !anna.Client.IsConnected);
        Assert.Null(anna.Answer);
    }

    [Fact]
    public void AMissingTableIsNoticedAtOnce()
    {
        Serve(_ => { });
        using (var book = new SqliteConnection($"Data Source={Data};Pooling=False"))
        {
            book.Open();
            using var dropping = new SqliteCommand("DROP TABLE gifts", book);
            dropping.ExecuteNonQuery();
        }
        Assert.Contains("gifts", Assert.Throws<InvalidDataException>(() => new Table(folder)).Message);
    }

    /// <summary>Writing it again would keep the server from starting when the disk is full.</summary>
    [Fact]
    public void AStoredCertificateIsNotWrittenAgain()
    {
        using var database = new Database(Data, Schema.Steps);
        // The arguments are evaluated from left to right. The first load may write a certificate;
        // an equal count after the second shows that it wrote nothing.
        Assert.Equal(Load(), Load());

        int Load()
        {
            ServerCertificate.LoadOrCreate(database, null, NullLogger.Instance).Dispose();
            // SQLite counts the rows changed since the connection was opened, so the count rises
            // with any insert, update or delete made through it.
            return database.Query("SELECT total_changes()", row => row.GetInt32(0)).Single();
        }
    }

    [Fact]
    public void TheCertificateIsLostOnlyIfBothItsCopiesAre()
    {
        Serve(_ => { });
        byte[] first = File.ReadAllBytes(Certificate);
        // The certificate lies both in its own file and in the data. Here the file must carry it
        // into new data, and after the next deletion the data must write the file again.
        File.Delete(Data);
        Serve(_ => { });
        File.Delete(Certificate);
        Serve(_ => { });
        Assert.Equal(first, File.ReadAllBytes(Certificate));
        File.Delete(Data);
        // Now the data are gone and the file is cut to 100 bytes, so neither copy can be used, yet
        // the server must start and accept a login.
        File.WriteAllBytes(Certificate, first[..100]);
        Serve(table => table.Login());
    }

    [Fact]
    public void RestoredDataBringTheirCertificateBack()
    {
        Serve(_ => { });
        byte[] data = File.ReadAllBytes(Data), certificate = File.ReadAllBytes(Certificate);
        File.Delete(Data);
        File.Delete(Certificate);
        Serve(_ => { });
        // Confirms that a start without either copy makes another certificate, as otherwise the
        // comparison below would prove nothing.
        Assert.NotEqual(certificate, File.ReadAllBytes(Certificate));
        // The old data now meet the newer certificate file, and the copy in the data must win.
        File.WriteAllBytes(Data, data);
        Serve(_ => { });
        Assert.Equal(certificate, File.ReadAllBytes(Certificate));
    }

    [Fact]
    public void AFolderInUseIsRefusedToASecondServer()
    {
        Serve(_ => Assert.Throws<FolderInUseException>(() => new Table(folder)));
        // Windows doesn't allow deleting the lock file while it is open.
        if (!OperatingSystem.IsWindows())
        {
            Serve(_ =>
            {
                // Elsewhere, deleting an open file removes just its name, and a second server
                // could create and lock a new file under it. It must be refused all the same.
                File.Delete(Path.Combine(folder, "server.lock"));
                Assert.Throws<FolderInUseException>(() => new Table(folder));
            });
        }
        // Once the first server has closed, the folder is free again; the refused starts have left
        // no lock behind.
        Serve(table => table.Login());
    }

    /// <summary>On a full disk, there is no other space to open the data.</summary>
    [Fact]
    public void TheSpaceReservedByAKilledServerIsFreeBeforeTheDataAreOpened()
    {
        string reserve = Path.Combine(folder, "server.reserve");
        File.WriteAllText(reserve, "left over");
        // These data make the start fail on opening them, so if the reserve is gone afterwards, it
        // was deleted before that.
        File.WriteAllText(Data, "x");
        Assert.Throws<InvalidDataException>(() => new Table(folder));
        Assert.False(File.Exists(reserve));
    }

    [Fact]
    public void AServerThatCantWriteStillReadsItsData()
    {
        string killed = "";
        string token = Serve(table =>
        {
            string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
            killed = Table.Kill(folder);
            return token;
        });
        // A start that fails because the disk is full leaves an empty file of changes.
        File.WriteAllBytes(Data + "-wal", []);
        // The first folder was closed in good order and has an empty file of changes. The other is
        // as a kill left it, where the account may still be in the changes.
        foreach (string place in new[] { folder, killed })
        {
            string file = Path.Combine(place, "server.db");
            // To read the changes, SQLite creates a file of this name, for which a full disk has no room.
            if (!OperatingSystem.IsWindows()) File.CreateSymbolicLink(file + "-shm", "nowhere");
            byte[] before = File.ReadAllBytes(file), changes = File.ReadAllBytes(file + "-wal");
            using (var server = new GameServer(place, TimeProvider.System, NullLogger.Instance, keepsNothing: true))
            {
                Assert.NotNull(server.Accounts.FindByToken(token));
                // Creating an account must work in memory, though the comparisons below show that
                // none of it reaches the files.
                Assert.NotNull(server.Accounts.Create("Ben"));
            }
            Assert.Equal(before, File.ReadAllBytes(file));
            Assert.Equal(changes, File.ReadAllBytes(file + "-wal"));
        }
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void OnlyTheirOwnerCanReadDataAndCertificate()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "On Windows, other users can't read the user's folders anyway.");
        // Folder and files start out readable by everyone (755 and 644), so the server must
        // tighten what exists already and not just what it creates. Expected are 700 and 600.
        File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        Serve(_ => { });
        foreach (string file in (string[])[Data, Certificate]) File.SetUnixFileMode(file, (UnixFileMode)0b110_100_100);
        using var table = new Table(folder);
        table.Server.Listen(IPAddress.Loopback, 0);
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(folder));
        // The server is still running, so files that exist only while it is open are checked too.
        foreach (string file in Directory.GetFiles(folder))
            Assert.Equal((UnixFileMode)0b110_000_000, File.GetUnixFileMode(file));
    }

    void Serve(Action<Table> act) => Serve(table =>
    {
        act(table);
        return true;
    });

    /// <summary>
    /// The table is closed after act has returned and before the caller gets the result, so act
    /// must not return anything that still needs the server.
    /// </summary>
    T Serve<T>(Func<Table, T> act)
    {
        using var table = new Table(folder);
        table.Server.Listen(IPAddress.Loopback, 0);
        return act(table);
    }
}
