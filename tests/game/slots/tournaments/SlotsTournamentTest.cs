/*
 * Tests slot tournaments on three levels. Create builds a single tournament on a manual clock, for
 * the phases and for the ranking around a player. Three online games that share a server then play
 * one tournament from its start to the prizes. The last test hands status messages straight to
 * SlotsTournaments, to see which of them makes a prize appear.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Slots;

public sealed class SlotsTournamentTest
{
    /// <summary>
    /// The wait lasts 60 seconds and the play 600, so at age 30 there are 30 seconds to the start
    /// and 630 to the end. Around each change the server's word counts for a moment: at 62 a
    /// tournament said to be WAITING still waits, but at 65 it runs. In the same way, 661 is Ending
    /// while the server says RUNNING, and 665 is Finished.
    /// </summary>
    [Theory]
    [InlineData(30, SlotsTournamentStatus.WAITING, TournamentPhase.Waiting, 30, 630)]
    [InlineData(62, SlotsTournamentStatus.WAITING, TournamentPhase.Waiting, 0, 598)]
    [InlineData(65, SlotsTournamentStatus.WAITING, TournamentPhase.Running, 0, 595)]
    [InlineData(60, SlotsTournamentStatus.RUNNING, TournamentPhase.Running, 0, 600)]
    [InlineData(661, SlotsTournamentStatus.RUNNING, TournamentPhase.Ending, 0, 0)]
    [InlineData(661, SlotsTournamentStatus.FINISHED, TournamentPhase.Finished, 0, 0)]
    [InlineData(665, SlotsTournamentStatus.RUNNING, TournamentPhase.Finished, 0, 0)]
    public void ATournamentFollowsTheServersClock(int age, string said, TournamentPhase phase, int toStart, int toEnd)
    {
        var clock = new ManualClock();
        // The server's clock is two minutes behind the local one. The age comes out right only if
        // this difference is taken into account.
        var ahead = TimeSpan.FromSeconds(-120);
        var tournament = Create(clock, ahead, said);
        clock.Advance(age);
        Assert.Equal((phase, toStart, toEnd), (tournament.Phase, tournament.SecondsToStart, tournament.SecondsToEnd));
    }

    [Theory]
    [InlineData(10, "0 1 2 9 10 11")]
    [InlineData(19, "0 1 2 17 18 19")]
    [InlineData(4, "0 1 2 3 4 5")]
    [InlineData(-1, "0 1 2 3 4 5")]
    public void TheRankingShowsTheBestAndThoseAroundThePlayer(int place, string shown)
    {
        var tournament = Create(new(), default, SlotsTournamentStatus.RUNNING);
        // Six places are split into the best three and three around the player. Place 19 is the
        // last, so its group moves up to 17 18 19. Place 4 joins the best without a gap, and a
        // player outside the ranking, here -1, sees the first six.
        Assert.Equal(shown.Split(' '), tournament.Around($"{place}", 6));
    }

    [Fact]
    public void ThreePlayersSeeTheirTournamentMoveEndAndPay()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        using var carla = new OnlineGame(beside: anna).EnterAs("Carla");
        OnlineGame[] players = [anna, ben, carla];
        foreach (var player in players)
        {
            player.Get<ISceneController>().Go(SlotsScenes.VenueOf("mine"));
            player.WaitFor("SlotsMine");
        }
        anna.RunUntil(() => Now().SecondsToStart is > 0 and < 50, "next tournament", 700);
        Assert.True(anna.Reads(Trans.Slots.tournament_next));
        // Moves the clock to the start instead of running the game through the wait.
        anna.Clock.Advance(Now().SecondsToStart);
        anna.WaitToRead(Trans.Slots.tournament_join);

        foreach (var player in players) player.Click(Trans.Slots.spin);
        foreach (var player in players) player.WaitToRead(Trans.Slots.pos);
        anna.Click(anna.Stage.Scene!.GetInTree<TournamentSignView>().Single().Object);
        anna.WaitToRead("Ben");

        anna.Run(5);
        // The coins are noted after the spins and before the end, so the prize is the only
        // difference expected later.
        int[] coins = [.. players.Select(player => player.Get<ISession>().Player!.Coins)];
        anna.Clock.Advance(Now().SecondsToEnd);
        foreach (var (player, before) in players.Zip(coins))
        {
            player.WaitToRead(Trans.Slots.the_tournament_finished);
            var me = player.Get<ISession>().Player!;
            player.RunUntil(() => me.Coins == before + Now().PrizeOf(me.UserId), "prize");
        }

        // Looks the tournament up at each call, because its times and prizes change during the
        // test.
        SlotsTournament Now() => anna.Get<SlotsTournaments>().Find("mine")!;
    }

    [Fact]
    public void APrizeIsShownOnlyWhenTheServerEndsTheTournament()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        string id = anna.Get<ISession>().Player!.UserId;
        Tell(SlotsTournamentStatus.RUNNING);
        anna.Run(1);
        Assert.False(anna.Reads("1,234"));
        Tell(SlotsTournamentStatus.FINISHED);
        anna.WaitToRead("1,234");

        // Both messages carry the same prize of 1234 and differ only in their status, so the
        // status alone must decide whether it is shown.
        void Tell(string status) => anna.Get<SlotsTournaments>().Take(SfsObject.FromJson(new Serializer().Serialize(
            new SlotsTournamentStatus
            {
                id = "over",
                createdAt = anna.Clock.GetUtcNow().AddHours(-1),
                serverTime = anna.Clock.GetUtcNow(),
                venues = ["mine"],
                status = status,
                ranking = [new() { userId = id, points = 5 }],
                userPrizes = [new() { userId = id, prize = 1234 }],
            })));
    }

    /// <summary>
    /// The time of creation is given in the server's time, which is the local time plus the
    /// difference. The user ids equal the places, 0 to 19, so that a ranking can be compared as
    /// plain numbers.
    /// </summary>
    static SlotsTournament Create(ManualClock clock, TimeSpan ahead, string said) => new(new()
    {
        createdAt = clock.GetUtcNow() + ahead,
        waitSeconds = 60,
        tournamentSeconds = 600,
        status = said,
        ranking = [.. Enumerable.Range(0, 20).Select(id => new TournamentUserRanking { userId = $"{id}" })],
    }, clock, ahead);
}
