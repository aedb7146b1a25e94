/*
 * Types commands into the server's console and checks the reply, the log and the effect on
 * accounts and data. Most tests call the operator of a server within the test through Run, while
 * guests play the part of the players concerned. Two tests start the real program as a process of
 * its own, because signals and the default folder can't be tried otherwise. LineLog collects what
 * the server logs. Its list is shared with the server, which may write to it while a test reads.
 */
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Headless;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Tests;

/// <summary>The server's console, as operators use it.</summary>
public sealed class OperatorTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("operator").FullName;
    readonly LineLog log = new();
    readonly Table table;

    public OperatorTest() => table = new(folder, log);

    public void Dispose()
    {
        // The table goes first, as it has files open in the folder. One test has already closed it
        // by then, so closing it twice must be harmless.
        table.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void HelpShowsHowEachCommandIsTyped()
    {
        string help = Run("help");
        Assert.Contains("\nvip Anna  ", help);
        Assert.Equal(help, Run("unheard of"));
        Assert.Equal(help, Run(""));
        // After the heading, each line of the help shows an example, two spaces and an
        // explanation. The examples are really run, and getting the help in reply would mean that
        // the command is unknown. A new command therefore has to have an example that can be run
        // here.
        foreach (string line in help.Split('\n').Skip(1)) Assert.NotEqual(help, Run(line.Split("  ")[0]));
        Assert.Equal("Type it like this: vip Anna", Run("vip"));
        Assert.Equal("Type it like this: maintenance", Run("maintenance now"));
        // The example of the command "backup" has written this copy.
        table.Until(() => File.Exists("copy.db"));
        File.Delete("copy.db");
    }

    [Theory]
    [InlineData("vip Anna")]
    [InlineData("sale cbasic 900")]
    public void ACommandThatFailsSaysSoAndChangesNothing(string line)
    {
        table.Server.Accounts.Create("Anna");
        // Compared again after the failure, to show that a price that couldn't be stored isn't
        // used in memory either.
        string prices = table.Server.Products.Catalogue.Fingerprint;
        Table.FillDisk(folder);
        Assert.Contains("database or disk is full", Run(line));
        Assert.Contains(log.Lines, logged => logged.Contains("database or disk is full"));
        Assert.Equal(prices, table.Server.Products.Catalogue.Fingerprint);
    }

    [Fact]
    public void ABackupRequestedSeveralTimesIsMadeOnce()
    {
        string copy = Path.Combine(folder, "copy.db");
        // The requests follow each other without a pause, so the later ones arrive while the first
        // may still be at work.
        for (int time = 0; time < 3; time++) Run($"backup {copy}");
        table.Until(() => Told().Length > 0);
        Assert.Contains("All data are in", Assert.Single(Told()));

        string[] Told()
        {
            // Log takes the same lock. Without it, a line added meanwhile would make the
            // enumeration throw.
            lock (log.Lines) return [.. log.Lines.Where(line => line.Contains(copy))];
        }
    }

    [Fact]
    public void OperatorsReadOpinionsAndReportsButNoChat()
    {
        Assert.Equal(("Nobody has been reported", "Nobody has written anything"), (Run("reports"), Run("opinions")));
        var (anna, ben) = (Enter("Anna"), Enter("Ben"));
        table.Server.Operator.Run("vip Ben");
        ben.Client.Request(ExtensionRequestTypes.CHAT_PUBLIC_REQUEST, new() { ["B"] = "You all play badly" });
        table.Until(() => anna.Heard.Count > 0);
        anna.Client.Request(ExtensionRequestTypes.REPORT_PLAYER_REQUEST, new()
        {
            ["I"] = $"{table.Server.Accounts.FindByName("Ben")!.Id}",
            ["R"] = "He is rude\n\u001b[2J",
        });
        anna.Client.Request(ExtensionRequestTypes.BAR_RATE_OPINION, new() { ["A"] = "More tables!" });
        // Neither request is confirmed by a message that this test could wait for, so the server
        // simply gets a few turns.
        for (int turn = 0; turn < 5; turn++) table.Turn();

        // The line break and the escape character each became a space, while the harmless rest
        // "[2J" stays. As the text must end here, what Ben said in the chat can't follow it.
        Assert.EndsWith(" Anna reports Ben: He is rude  [2J", Run("reports"));
        Assert.EndsWith(" Anna: More tables!", Run("opinions"));
    }

    [Fact]
    public void ControlCharactersFromClientsDontReachTheLog()
    {
        var eve = table.Login();
        // The name of the command itself carries the control characters. Waiting for "mine"
        // ensures that it has been logged before the lines are checked.
        eve.Client.Request("\u001b]0;mine\u0007", []);
        table.Until(() => log.Lines.Any(line => line.Contains("mine")));
        Assert.DoesNotContain(log.Lines, line => line.Any(char.IsControl));
    }

    /// <summary>Runs the program itself, as an operator does.</summary>
    [Fact]
    public void ABackupIsCompleteAndATerminatedServerClosesItsData()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has no such signal.");
        string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
        // The program is about to open the same folder, so this server must have let go of it.
        table.Dispose();
        string copy = Path.Combine(folder, "copy.db"), restored = Directory.CreateDirectory(Path.Combine(folder, "new")).FullName;
        using var server = new RunningProgram("Zorvanta.Server.dll", ["--port", "0", "--data", folder]);
        server.Type($"backup {copy}");
        server.WaitToSay("All data are in");
        // SQLite keeps this file beside the database while it is in use and removes it when the
        // last connection is closed properly. That it is gone after the signal shows that the data
        // were closed and not just abandoned.
        Assert.True(File.Exists(Path.Combine(folder, "server.db-wal")));

        Assert.Equal(0, server.Terminate());
        Assert.False(File.Exists(Path.Combine(folder, "server.db-wal")));
        // Only the copy is moved to the new folder, so it must be complete without any file beside
        // it.
        File.Move(copy, Path.Combine(restored, "server.db"));
        using var next = new Table(restored);
        Assert.Equal("Anna", next.Login(token: token).Name);
    }

    /// <summary>Whatever the current folder is, and even if the home folder doesn't exist yet.</summary>
    [Fact]
    public void DataAreStoredInTheUsersHomeByDefault()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "On Windows, this folder always exists.");
        // Only named here and not created, so the server has to create the whole path.
        string home = Path.Combine(folder, "home");
        using var server = new RunningProgram("Zorvanta.Server.dll", ["--port", "0"], ("HOME", home), ("XDG_DATA_HOME", null));
        server.WaitToSay("Listening");
        server.Terminate();
        Assert.EndsWith(Path.Combine("Zorvanta", "server", "server.db"),
            Assert.Single(Directory.GetFiles(home, "server.db", SearchOption.AllDirectories)));
    }

    [Fact]
    public void GuestsAreFoundByTheNameThatTheGameShows()
    {
        var accounts = table.Server.Accounts;
        // The first two end in the same four characters, so those don't tell them apart. The third
        // can be found by its ending in either case, with or without "Guest", but not by a part of
        // the ending.
        accounts.Create("G_00000000f16b");
        accounts.Create("G_11111111f16b");
        var guest = accounts.Create("G_22222222ab12")!;
        Assert.Equal("The account of G_22222222ab12 is closed", Run("close Guest ab12"));
        Assert.Equal("The account of G_22222222ab12 is open again", Run("reopen AB12"));
        Assert.Equal("Which one? G_00000000f16b, G_11111111f16b", Run("vip f16b"));
        Assert.Equal("Nobody is called 12", Run("vip 12"));
        Assert.Equal([$"{guest.Id}"], table.Server.Names.Find("Guest ab12"));
        // The name from before still leads to the account after the change.
        accounts.Rename(guest, "Anna");
        Assert.Equal("Anna is vip now", Run("vip G_22222222ab12"));
    }

    [Fact]
    public void APlayerWhoForgotTheirPasswordGetsANewOne()
    {
        var anna = table.Server.Accounts.Create("Anna", "anna@example.org", PasswordHash.Of("forgotten"))!;
        string stolen = table.Server.Accounts.IssueToken(anna);
        // The new password is the only word of ten characters in the reply. Another word of that
        // length in the sentence would make Single throw.
        string password = Run("password Anna").Split(' ').Single(word => word.Length == 10);
        Assert.Equal("Anna", table.Login("anna@example.org", password).Name);
        Assert.True(table.Login("Anna", "forgotten").Answer!.IsGuest);
        // A new password also invalidates tokens issued before, so a stolen one is of no use.
        Assert.True(table.Login(token: stolen).Answer!.IsGuest);
    }

    /// <summary>Otherwise a thief who is logged in could add their own address and password to the account.</summary>
    [Fact]
    public void ANewPasswordEndsTheSessionOfAThief()
    {
        var thief = table.Login(token: table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!));
        string password = Run("password Anna").Split(' ').Single(word => word.Length == 10);
        thief.Client.Request(ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD, new SfsSerializer().Serialize(
            new ConfirmAccountEmailInfo { Email = "eve@example.org", Password = "secret-1" }));
        // The request may start a calculation, so the server first gets turns to receive it, and
        // then time to finish. Only after that does the login show whose password counts.
        for (int turn = 0; turn < 5; turn++) table.Turn();
        table.Until(() => !table.Server.IsWorkingOut);
        Assert.Equal("Anna", table.Login("Anna", password).Name);
    }

    [Fact]
    public void AnAddressEnteredBySomebodyElseCanBeReplaced()
    {
        var accounts = table.Server.Accounts;
        var anna = accounts.Create("Anna", "eve@example.org", PasswordHash.Of("secret-1"))!;
        // Drops the address from the account, after which the owner can secure it with their own
        // address and password.
        Run("forget-email Anna");
        Assert.True(accounts.Secure(anna, "Anna", "anna@example.org", PasswordHash.Of("secret-2")));
    }

    string Run(string line) => table.Server.Operator.Run(line);

    /// <summary>
    /// Logs in by token, so the account needs no password. The name must still be free, as Create
    /// returns null for one that is taken.
    /// </summary>
    Guest Enter(string name) => table.Login(token: table.Server.Accounts.IssueToken(table.Server.Accounts.Create(name)!));

    sealed class LineLog : ILogger
    {
        public List<string> Lines { get; } = [];

        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

        public bool IsEnabled(LogLevel logLevel) => true;

        public void Log<TState>(
            LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
        {
            // The exception is written out after the message, so tests can look for its text as
            // well.
            lock (Lines) Lines.Add($"{formatter(state, exception)}{exception}");
        }
    }
}
