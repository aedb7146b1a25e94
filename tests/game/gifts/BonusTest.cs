/*
 * Tests when the daily bonus, the monthly bonus and other pop-ups appear at home, in which order,
 * and that each is paid once. Games that are to show the bonus at the start set LeavesBonus;
 * without it, EnterAs brings the player in with the 500 coins already taken. Time passes through
 * Run, and whole days through Clock.Advance. Most pop-ups wait for a return home, which the tests
 * bring about with GoHome.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Gifts;

public sealed class BonusTest
{
    [Fact]
    public void TheDailyBonusIsPaidOnce()
    {
        using var anna = new OnlineGame { LeavesBonus = true }.EnterAs("Anna");
        anna.WaitToRead(Trans.DailyCoins.DAY1);
        Assert.True(anna.Reads(Trans.DailyCoins.COME_BACK_2));
        // Nothing is paid yet while the panel only offers the bonus.
        Assert.Equal("0", Purse(anna));

        anna.Click(Trans.Slots.GET_FREE_COINS);
        anna.Run(0.5);
        // The lobby can be used while the coins are still flying.
        anna.Click(Trans.HomeButtons.RANKING);
        anna.Run(2);
        Assert.True(anna.Reads(Trans.Ranking.FILTER_MONTHLY));
        GoHome(anna);
        Assert.Equal("500", Purse(anna));
        Assert.False(anna.Reads(Trans.DailyCoins.DAY1));

        anna.LeavesBonus = false;
        anna.WaitFor("Home");
        // The panel can be opened again, and shows that today's bonus has been taken.
        anna.Get<HomeMenu>().Open(HomePlace.Bonus);
        anna.Run(1);
        Assert.True(anna.Reads(Trans.DailyCoins.COME_BACK));
        // Enter would take the bonus if there were one left. The purse stays at 500.
        anna.Press(Key.Enter);
        anna.Run(2);
        Assert.Equal("500", Purse(anna));
    }

    [Fact]
    public void ANewGuestIsShownTheFirstDailyBonus()
    {
        using var guest = new OnlineGame { LeavesBonus = true };
        // A guest doesn't log in with a name, and the game may start at home or in a match. GoHome
        // then leads both cases to the same place.
        guest.RunUntil(() => guest.Get<ISession>().Player != null && guest.Scene is "Home" or "Match", "start");
        GoHome(guest);
        guest.WaitToRead(Trans.DailyCoins.DAY1);
        guest.Click(Trans.Slots.GET_FREE_COINS);
        guest.Run(2);
        Assert.False(guest.Reads(Trans.DailyCoins.DAY1));
    }

    [Fact]
    public void BonusesFollowOneAnotherAndOtherPopUpsWaitForTheNextReturnHome()
    {
        using var anna = new OnlineGame { LeavesBonus = true }.EnterAs("Anna");
        // The message is queued before the bonuses are booked, and still has to wait behind them.
        anna.Get<INotificationManager>().PushModeratorNotification("The server closes at ten.");
        anna.Server!.Operator.Run("vip Anna");
        anna.Server.Operator.Run("premium Anna");
        anna.Run(3);
        Assert.True(anna.Reads(Trans.DailyCoins.DAY1));
        Assert.False(anna.Reads(Trans.DailyCoins.MONTH1) || anna.Reads("at ten"));

        anna.Press(Key.Escape);
        // With the settings open, the monthly bonus must hold back, even for five seconds.
        anna.Get<HomeMenu>().Open(HomePlace.Settings);
        anna.Run(5);
        Assert.False(anna.Reads(Trans.DailyCoins.MONTH1));
        anna.Press(Key.Escape);
        anna.WaitToRead(Trans.DailyCoins.MONTH1, atMost: 2);
        // The bonus that was booked for a VIP. The one for premium players begins next month.
        Assert.True(anna.Reads("20,000") && !anna.Reads("50,000"));
        Assert.False(anna.Reads("at ten"));
        anna.Press(Key.Escape);
        anna.Run(5);
        // Other pop-ups wait until the next return home.
        Assert.True(anna.Get<IPanelLoader>().IsBufferEmpty() && !anna.Reads("at ten"));
        GoHome(anna);
        Assert.True(anna.Reads("at ten"));
        // 500 of the daily bonus and 20,000 of the monthly one. Both were closed with Escape and
        // are paid all the same.
        Assert.Equal(20_500, anna.Get<ISession>().Player!.Coins);
    }

    [Fact]
    public void TheBonusAlsoFollowsTheResultOfAMissedMatch()
    {
        using var anna = new OnlineGame { LeavesBonus = true }.EnterAs("Anna");
        // The entry is made in the client's list only, so its 150 coins are named in the pop-up
        // but don't reach the purse, which holds 500 at the end.
        anna.Get<ISession>().Player!.MissedMatches.Add(new() { opponent = "Ben", coins = 150 });
        GoHome(anna);
        Assert.True(anna.Reads("Ben") && !anna.Reads(Trans.DailyCoins.DAY1));
        anna.Press(Key.Escape);
        anna.WaitToRead(Trans.DailyCoins.DAY1);
        anna.Run(1);
        anna.Press(Key.Escape);
        anna.Run(5);
        Assert.Equal("500", Purse(anna));
    }

    [Fact]
    public void ABonusWaitsUntilThePlayerHasClosedTheChat()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.Get<ChatDoor>().StartPrivateChat(ben.Get<ISession>().Player!);
        // A day later the next bonus is due while the chat is still open.
        anna.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        anna.Run(5);
        Assert.True(anna.Get<ChatDoor>().IsOpen && !anna.Reads(Trans.DailyCoins.DAILY_PRIZE));
        // Escape closes the chat, and the bonus follows without a return home.
        anna.Press(Key.Escape);
        anna.WaitToRead(Trans.DailyCoins.DAILY_PRIZE);
    }

    [Fact]
    public void AVipBonusBookedDuringAMatchIsShownAtHome()
    {
        using var anna = new OnlineGame { LeavesBonus = true }.EnterAs("Anna");
        anna.BeginMatch();
        // The bonus is booked in the middle of the match, where it must not cover the table.
        anna.Server!.Operator.Run("vip Anna");
        anna.Run(3);
        Assert.False(anna.Reads(Trans.DailyCoins.MONTH1));
        anna.Get<IMatchServer>().RequestQuitMatch();
        anna.Run(0.5);
        GoHome(anna);
        // The daily bonus comes first.
        anna.Get<IPanelLoader>().CloseAll();
        anna.WaitToRead(Trans.DailyCoins.MONTH1);
    }

    [Fact]
    public void APlayerWhoStaysLoggedInGetsTheNextDailyBonus()
    {
        using var anna = new OnlineGame { LeavesBonus = true }.EnterAs("Anna");
        anna.WaitToRead(Trans.DailyCoins.DAY1);
        anna.Get<IPanelLoader>().CloseAll();
        var session = anna.Get<ISession>();
        anna.Run(3);
        // Closes whatever pop-ups still follow, one at a time, until none is waiting. Otherwise a
        // late one could pay coins after they are counted below.
        while (!anna.Get<IPanelLoader>().IsBufferEmpty()) { anna.Press(Key.Escape); anna.Run(2); }
        int coins = session.Player!.Coins;
        anna.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        anna.WaitToRead(Trans.DailyCoins.DAILY_PRIZE);
        // The second day in a row pays 550 coins, 50 more than the first.
        Assert.Equal((2, coins + 550), (session.Player.LoginBonus, session.Player.Coins));
    }

    [Fact]
    public void AMatchBeyondTheDailyPointLimitPaysCoinsAndIsExplainedAtHome()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        // The message is given to Anna's client directly, so she doesn't have to win points up to
        // the limit first.
        anna.Get<ServerMessages>().Receive(ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED,
            new() { ["A"] = "Anna", ["B"] = "car", ["C"] = PassportVenue.NAME });
        anna.BeginMatch(ben);
        // Ben gives up, so Anna wins.
        ben.Get<IMatchServer>().RequestQuitMatch();
        anna.WaitToRead(Trans.Winner.YOU_WON);
        // The result comes first; the explanation is kept for the return home.
        Assert.False(anna.Reads(Trans.DailyCoins.MAX_DAILY_POINTS_REACHED));
        Assert.True(anna.Get<ISession>().Player!.Coins > 500);

        GoHome(anna);
        Assert.True(anna.Reads(Trans.DailyCoins.MAX_DAILY_POINTS_REACHED));
        // A second return home shows that the explanation is given only once.
        GoHome(anna);
        Assert.False(anna.Reads(Trans.DailyCoins.MAX_DAILY_POINTS_REACHED));
    }

    /// <summary>
    /// Reads the amount the top bar displays, not the one in the session. It needs a scene with
    /// exactly one top bar.
    /// </summary>
    static string Purse(OnlineGame game) => game.Stage.Root.GetInTree<TopBarView>().Single().Coins.Object.Get<Label>()!.Text;

    /// <summary>
    /// Counts as a return home even when the player is there already, which is what lets waiting
    /// pop-ups appear. The three seconds give them time to open.
    /// </summary>
    static void GoHome(OnlineGame game)
    {
        game.Get<ISceneController>().Go(LobbyScenes.Home);
        game.Run(3);
    }
}
