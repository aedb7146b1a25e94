/*
 * Checks the slots tournaments: ranking, notifications, prizes, and what happens when the server
 * stops, the disk is full or the clock is set back. Tests move the clock in small steps until
 * Status reports a running tournament, and Join then lets two players spin in it with fixed draws.
 * Messages that the server sends unasked gather in a player's Answers, so tests clear that list
 * before they wait for one. Where data must outlive a server, several Tables use the same folder.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Slots;

public sealed class SlotsTournamentsTest : IDisposable
{
    static readonly Serializer Json = new();

    /// <summary>
    /// Only tests that restart the server or fill its disk use this folder, the others make a Table
    /// without one.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("tournaments").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void TheBestAreRankedDuringATournamentAndPaidAtItsEnd()
    {
        using var table = new Table();
        SlotsPlayer anna = new(table, "Anna", 100_000), ben = new(table, "Ben", 100_000);
        anna.Guest.Client.Request("entvExmsx", new() { ["a"] = "Mine" });
        var first = Join(table, anna, ben);
        // Anna leads because Join lets her win the jackpot.
        Assert.Equal([$"{anna.Account}"], first.ranking.Take(1).Select(player => player.userId));
        Assert.Contains(first.ranking, player => player.userId == $"{ben.Account}");
        // Every name on the list can be looked up.
        long[] ids = [.. first.ranking.Select(player => long.Parse(player.userId))];
        Assert.Equal(ids.Length, table.Server.Players.Find(ids).Count);

        // The others catch up, and Anna is notified.
        anna.Answers.Clear();
        table.Clock.Advance(TimeSpan.FromSeconds(60));
        table.Until(() => anna.Answers.Count > 0);
        var (code, body) = anna.Answers[0];
        var later = Read(body);
        // The unasked message has the same code and content as the answer to a status request, so
        // Read serves for both.
        Assert.Equal(("Bosltntm", first.id), (code, later.id));
        Assert.True(later.ranking.Sum(player => player.points) > first.ranking.Sum(player => player.points));

        // Ben has left the slot machines, but is notified of the end all the same.
        ben.Answers.Clear();
        // Read before the clock passes the end, since the wait below ends only when the prize has
        // raised the balance.
        int before = anna.Coins;
        // The seconds were reported more than a minute ago, so this goes past the end of the
        // tournament.
        table.Clock.Advance(TimeSpan.FromSeconds(first.waitSeconds + first.tournamentSeconds));
        anna.Connect();
        anna.Guest.Client.Request("entvExmsx", new() { ["a"] = "Mine" });
        table.Until(() => anna.Coins > before);
        Assert.Contains(ben.Answers, answer => answer.Code == "Bosltntfdsm");
        // Anna has come first, so exactly the first prize is added.
        Assert.Equal(before + later.userPrizes[0].prize, anna.Coins);
        Assert.NotEqual(first.id, Status(anna).id);
    }

    [Fact]
    public void EveryTournamentHasOtherPlayers()
    {
        using var table = new Table();
        var anna = new SlotsPlayer(table, "Anna", 0);
        // Nothing runs here yet: the venues are tried one by one when the assertion reads the
        // list. All share one clock, so each is looked at later than the one before.
        var lonely = SlotsVenue.All.Select(venue => venue.Name).Where(venue =>
        {
            while (Status(anna, venue).status != SlotsTournamentStatus.RUNNING) table.Clock.Advance(TimeSpan.FromSeconds(10));
            table.Clock.Advance(TimeSpan.FromSeconds(60));
            return Status(anna, venue).ranking.Count == 0;
        });
        Assert.Empty(lonely);
    }

    [Fact]
    public void ThePlayersAndTournamentsOfAnyGameAreListedWhileTheDiskIsFull()
    {
        using var table = new Table(folder);
        var anna = new SlotsPlayer(table, "Anna", 0);
        // Asked once while the disk still has room, before it is filled.
        anna.Ask(ExtensionRequestTypes.ONLINE_PLAYER_LIST_REQUEST);
        Table.FillDisk(folder);
        while (Status(anna).status != SlotsTournamentStatus.RUNNING) table.Clock.Advance(TimeSpan.FromSeconds(10));
        table.Clock.Advance(TimeSpan.FromSeconds(60));
        Assert.NotEmpty(Status(anna).ranking);
        // There is no assertion because the call itself is the check: it returns only once a
        // message has arrived.
        anna.Ask(ExtensionRequestTypes.PLAYERS_IN_GAME_REQUEST, new PlayersInGameRequest { Zone = GameZone.NineBall });
    }

    [Fact]
    public void ATournamentThatEndsWhileTheServerIsOffIsPaidLater()
    {
        long account;
        int before;
        using (var table = new Table(folder))
        {
            SlotsPlayer anna = new(table, "Anna", 100_000), ben = new(table, "Ben", 100_000);
            // Leaving this block stops the server while the tournament is still running. The
            // balance is noted after the spins, so only the prize can change it.
            Join(table, anna, ben);
            (account, before) = (anna.Account, anna.Coins);
        }
        // The first start pays the 2000 coins, and the second must not pay them again.
        for (int restart = 0; restart < 2; restart++)
        {
            using var table = new Table(folder);
            table.Clock.Advance(TimeSpan.FromHours(1));
            table.Turn();
            Assert.Equal(before + 2000, table.Server.Coins.Balance(account));
        }
    }

    [Fact]
    public void UpdatesContinueAfterTheClockIsSetBack()
    {
        using var table = new Table();
        var anna = new SlotsPlayer(table, "Anna", 0);
        anna.Guest.Client.Request("entvExmsx", new() { ["a"] = "Mine" });
        table.Turn();
        // The updates were asked for before the clock goes back, and must not wait until it has
        // caught up that hour.
        table.Clock.Correction = TimeSpan.FromHours(-1);
        while (Status(anna).status != SlotsTournamentStatus.RUNNING) table.Clock.Advance(TimeSpan.FromSeconds(10));
        // Drops the answer to the last status request, so that the single message expected below
        // is an update.
        anna.Answers.Clear();
        table.Clock.Advance(TimeSpan.FromSeconds(5));
        table.Turn();
        Assert.Equal("Bosltntm", Assert.Single(anna.Answers).Code);
    }

    /// <summary>Both spin in the running tournament, and Anna wins the jackpot.</summary>
    static SlotsTournamentStatus Join(Table table, SlotsPlayer anna, SlotsPlayer ben)
    {
        while (Status(anna).status != SlotsTournamentStatus.RUNNING) table.Clock.Advance(TimeSpan.FromSeconds(10));
        // Ben spins with the highest draws and Anna with the lowest, which win the jackpot. The
        // last setting stays in force after this method returns.
        table.Server.Draw = below => below - 1;
        ben.Spin();
        table.Server.Draw = _ => 0;
        anna.Spin();
        // Lets some time pass so that the status shows the spins.
        table.Clock.Advance(TimeSpan.FromSeconds(5));
        return Status(anna);
    }

    static SlotsTournamentStatus Status(SlotsPlayer player, string venue = "Mine")
    {
        player.Answers.Clear();
        return Read(player.Ask("Bosltntm", new SlotsTournamentStatusRequest { Venue = venue }).Body);
    }

    static SlotsTournamentStatus Read(SfsObject body) => Json.Deserialize<SlotsTournamentStatus>(body.ToJson());
}
