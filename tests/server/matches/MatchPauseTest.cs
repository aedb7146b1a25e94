using System.Net;
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Headless;

namespace Zorvanta.Server.Tests.Matches;

/// <summary>
/// What happens to matches that were running when the server stopped, if something goes wrong before the next start.
/// </summary>
public sealed class MatchPauseTest : IDisposable
{
    /// <summary>The coins of a player before the first match, with the daily bonus.</summary>
    const int Coins = 1500;

    readonly string folder = Directory.CreateTempSubdirectory("matches").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The player closes the program during their first match, starts it again after months, and once more on another day.
    /// </summary>
    [Fact]
    public void ANewGuestWithAnOpenMatchKeepsAccountAndStakeForMonths()
    {
        const string name = "G_0123456789ab";
        using (var first = new Table(folder)) SitDown(first, name);
        using (var next = new Table(folder))
        {
            next.Clock.Correction = TimeSpan.FromDays(100);
            next.Turn();
            next.Until(() => next.Server.Chores.AreDone);
        }
        using var last = new Table(folder);
        WaitTwoMinutes(last);
        Assert.Equal(Coins, last.Server.Coins.Balance(last.Server.Accounts.FindByName(name)!.Id));
    }

    /// <summary>
    /// Older servers deleted the accounts of new guests even during a match. Stakes are paid back as soon as the disk has room
    /// for the change.
    /// </summary>
    [Fact]
    public void AMatchThatCantGoOnIsCancelledAtTheNextStart()
    {
        using (var first = new Table(folder)) SitDown(first, "Anna", "Ben", "Carl", "Dora");
        Run("PRAGMA foreign_keys = ON; DELETE FROM accounts WHERE name = 'Ben'");
        Run("UPDATE matches SET record = 'spoilt' WHERE id = (SELECT MAX(id) FROM matches)");
        Run("CREATE TRIGGER full BEFORE UPDATE ON matches BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
        var log = new ErrorLog();
        new Table(folder, log).Dispose();
        Assert.Contains(log.Errors, error => error.Contains("The record of match 2 can't be read"));
        Run("DROP TRIGGER full");

        using var next = new Table(folder);
        Assert.Empty(next.Server.MatchRecords.FindOpen());
        Assert.Equal(Coins, next.Server.Coins.Balance(next.Server.Accounts.FindByName("Anna")!.Id));
        Assert.True(Assert.Single(new MatchPlayer(next, "Anna").Guest.Answer!.MissedMatches).isInvalid);
    }

    /// <summary>Anna wins while the disk is full. When the server stops, it gives up the space that it has reserved.</summary>
    [Fact]
    public void AWinOnAFullDiskIsPaidWhenTheServerStops()
    {
        using (var first = new Table(folder))
        {
            first.Server.Listen(IPAddress.Loopback, 0);
            var players = SitDown(first, "Anna", "Ben");
            Run("CREATE TRIGGER full BEFORE UPDATE ON matches BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
            players[1].Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER);
            first.Until(() => players[0].Ended != null);
            Assert.Single(Directory.GetFiles(folder, "*.reserve"));
            Run("DROP TRIGGER full");
        }
        Assert.Empty(Directory.GetFiles(folder, "*.reserve"));
        using var next = new Table(folder);
        Assert.Equal(Coins + 50, next.Server.Coins.Balance(next.Server.Accounts.FindByName("Anna")!.Id));
    }

    /// <summary>Lets the players look for matches, two at a time.</summary>
    static MatchPlayer[] SitDown(Table table, params string[] names)
    {
        MatchPlayer[] all = [];
        foreach (string[] pair in names.Chunk(2))
        {
            MatchPlayer[] players = [.. pair.Select(name => new MatchPlayer(table, name))];
            foreach (var player in players) player.LookForMatch(PassportVenue.NAME);
            table.Turn();
            table.Clock.Advance(TimeSpan.FromSeconds(10));
            table.Until(() => players.All(player => player.IsAtTable));
            all = [.. all, .. players];
        }
        return all;
    }

    static void WaitTwoMinutes(Table table)
    {
        for (int second = 0; second < 130; second++)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(1));
            table.Turn();
        }
    }

    void Run(string sql) => Table.Change(folder, sql);
}
