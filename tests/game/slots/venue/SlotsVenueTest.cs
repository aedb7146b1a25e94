/*
 * Plays the slot venues against a server that runs within the test, and compares the coins the
 * player sees with those in the server's records. Most tests call Enter, which sets the balance
 * and opens a venue, then spin by click or key and wait in FinishSpin. Others change the server's
 * balance, its draws or the connection behind the game's back. The client takes the stake at once,
 * before the server has answered, so the two balances are compared only after a spin is over.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Slots;

public sealed class SlotsVenueTest : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance of the class for each test case, so each has its
    /// own game and server.
    /// </summary>
    readonly OnlineGame game = new OnlineGame().EnterAs("Anna");

    /// <summary>
    /// There must be exactly one session, so this can't be used while the connection is down.
    /// </summary>
    long Account => game.Server!.Sessions.Single().Account!.Id;
    int Coins => game.Get<ISession>().Player!.Coins;
    int ServerCoins => game.Server!.Players.Find(Account).coin.amount;

    /// <summary>
    /// Searched for at each use, because every visit to a venue builds a new scene.
    /// </summary>
    SlotsController Machine => game.Stage.Scene!.GetInTree<SlotsController>().Single();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheCoinsShownMatchTheServersAfterEachSpin()
    {
        Enter(coins: 100_000);
        for (int spin = 0; spin < 6; spin++)
        {
            int before = Coins;
            game.Click(Trans.Slots.spin);
            // The stake of 30 lines at 25 coins, 750 in all, is gone as soon as the button is
            // clicked.
            Assert.Equal(before - 30 * 25, Coins);
            FinishSpin();
            Assert.Equal(ServerCoins, Coins);
        }
    }

    [Fact]
    public void EachVisitBeginsWithAStakeThatSuitsTheCoins()
    {
        // With 600,000 coins the machine proposes 7,500, with 500 only 30. The visit to the lobby
        // in between makes the second proposal a new one rather than the bet left from before.
        Enter(coins: 600_000, "orchard");
        Assert.True(game.Reads("7,500"));
        game.Click(Trans.Slots.spin);
        FinishSpin();
        game.Get<ISceneController>().Go(SlotsScenes.Home);
        game.WaitFor("SlotsHome");
        Enter(coins: 500, "orchard");
        Assert.True(game.Reads("30") && !game.Reads("7,500"));
    }

    [Fact]
    public void AtTheLowestOrHighestBetItsButtonIsDisabled()
    {
        Enter(coins: 1000);
        Assert.Equal((false, true), Steps());
        game.Press(Key.Right);
        Assert.Equal((true, true), Steps());
        // More presses than needed show that the bet stays at its highest value and doesn't begin
        // again at the lowest.
        for (int more = 0; more < 3; more++) game.Press(Key.Right);
        Assert.Equal((true, false), Steps());

        (bool Less, bool More) Steps() => (CanPress(Icons.Minus), CanPress(Icons.Plus));

        bool CanPress(string icon) => game.Stage.Scene!.GetInTree<SlotsConsoleView>().Single().Object.Descend()
            .Last(node => node.Name == icon && node.Get<Button>() != null).Get<Button>()!.IsEnabled;
    }

    /// <summary>
    /// The times fall in different parts of a spin, so that the player leaves at different stages
    /// of it.
    /// </summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(0.3)]
    [InlineData(1.5)]
    [InlineData(3)]
    public void LeavingInTheMiddleOfASpinLosesNothing(double seconds)
    {
        Enter(coins: 1000);
        game.Click(Trans.Slots.spin);
        game.Run(seconds);
        // Escape asks whether to leave, and Enter agrees a second later.
        game.Press(Key.Escape);
        game.Run(1);
        game.Press(Key.Enter);
        game.WaitFor("SlotsHome");
        game.Run(1);
        Assert.Equal(ServerCoins, Coins);
    }

    [Fact]
    public void AfterADisconnectionTheGameReturnsToTheSlotVenue()
    {
        Enter(coins: 10_000);
        game.Press(Key.Right);
        Assert.True(game.Reads("750"));
        game.Click(Trans.Slots.spin);
        game.Run(1.4);
        game.KillServer();
        game.WaitFor("ReconnectionScene");
        game.StartServer();
        game.WaitFor("SlotsMine");
        // The scene appears before the machine is ready. Only when the button is enabled has the
        // interrupted spin been settled.
        game.RunUntil(() => Machine.SpinButton.Get<Button>()!.IsEnabled, "machine");
        Assert.Equal(ServerCoins, Coins);

        // Another player who logs in later doesn't come here.
        game.LoginAs("Ben");
        game.WaitFor("Home");
    }

    [Fact]
    public void TheEnterKeyThatAnswersAMessageStartsNoSpinEvenIfItIsHeld()
    {
        Enter(coins: 1000);
        game.Get<INotificationPanelLauncher>().Prompt("The server closes at ten.");
        game.Run(1);
        game.Press(Key.Enter);
        for (int repeats = 0; repeats < 30; repeats++)
        {
            // A held key arrives as repeated presses. None of these may start a spin, although a
            // new press of the same key does so below.
            game.Stage.Input.PressKey(Key.Enter, isRepeat: true);
            game.Run(0.03);
        }
        Assert.False(game.Reads("at ten"));
        Assert.Equal(1000, Coins);
        game.Press(Key.Enter);
        Assert.True(Machine.IsSpinning);
    }

    [Fact]
    public void NoSpinBeginsWhileTheSettingsAreOpen()
    {
        Enter(coins: 1000);
        game.Stage.Scene!.GetInTree<SlotsVenueView>().Single().OpenSettings();
        game.Run(1);
        game.Type(" ");
        // The settings cover the button, and a click that can't reach its target throws.
        Assert.Throws<InvalidOperationException>(() => game.Click(Machine.SpinButton));
        Assert.Equal(1000, Coins);
        game.Press(Key.Escape);
        game.Run(1);
        game.Type(" ");
        Assert.True(Machine.IsSpinning);
    }

    [Fact]
    public void WinningLinesAreShownInTurnUntilTheNextSpin()
    {
        Enter(coins: 100_000);
        var prize = game.Stage.Scene!.GetInTree<SlotsLinesContainerView>().Single().Object.Find("Prize")!;
        // The draws are random, so this spins until a line wins and its prize is shown.
        while (!prize.IsActive)
        {
            game.Click(Trans.Slots.spin);
            FinishSpin();
            game.Run(3);
        }
        // Half a minute later the lines must still take their turns, and the next spin must end
        // that at once.
        game.Run(30);
        game.RunUntil(() => prize.IsActive, "a line's turn");
        game.Click(Trans.Slots.spin);
        game.Run(0.1);
        Assert.False(prize.IsActive);
    }

    [Fact]
    public void ARefusedSpinCostsNothing()
    {
        Enter(coins: 1000);
        // The client isn't told of this change. It still counts 1000 coins and sends a spin for
        // 750, which the server refuses because only 100 are left.
        game.Server!.Coins.Change(Account, -900, "test");
        game.Click(Trans.Slots.spin);
        game.WaitToRead(Trans.Slots.spin_refused);
        game.Run(1);
        Assert.Equal((100, 100), (ServerCoins, Coins));

        // Now the client knows of the 100 coins and reports the lack of money instead of a
        // refusal.
        game.Click(Trans.Slots.spin);
        game.WaitToRead(Trans.Slots.not_enough_money);
        Assert.Equal(100, Coins);
    }

    [Fact]
    public void FullBarsPay()
    {
        Enter(coins: 5000);
        int drawn = 0;
        // The last pictures of each reel are those of the bonuses.
        game.Server!.Draw = below => Math.Max(0, below - 1 - drawn++ % 5);
        // Spins whenever the machine is free, until a bar is full. The draws above count down from
        // the highest number and repeat after five: with a limit of 20 they are 19, 18, 17, 16,
        // 15. Math.Max keeps small limits from going below zero.
        while (!game.Reads("100%"))
        {
            if (Machine.SpinButton.Get<Button>()!.IsEnabled) game.Click(Trans.Slots.spin);
            game.Run(0.5);
        }
        game.Run(1.5);
        Assert.False(game.Reads(Trans.Slots.BONUS_DESCRIPTION), "The player sees the result first.");
        game.WaitToRead(Trans.Slots.BONUS_DESCRIPTION);
        game.Run(1);
        game.Click(game.Stage.Scene!.GetInTree<BonusCardView>().ElementAt(4).Object);
        game.Run(3);
        game.WaitToRead(Trans.Buttons.CONTINUE);
        game.Press(Key.Enter);
        game.Run(1.5);
        // The bonus must be closed first. Then the machine becomes free again, and the bar has to
        // be back at 0%.
        FinishSpin();
        Assert.Equal(ServerCoins, Coins);
        Assert.True(game.Reads("0%"));
    }

    [Fact]
    public void ALevelThatWasFullBeforeIsPaidOnArrival()
    {
        game.Server!.Coins.Change(Account, 100_000, "test");
        int drawn = 0;
        game.Server.Draw = below => Math.Max(0, below - 1 - drawn++ % 5);
        // These spins are requested without opening the venue, so the level fills up while no
        // scene is there to play its bonus.
        for (int spin = 0; spin < 60; spin++)
        {
            game.Get<ISmartfoxServerMediator>().RequestSlotSpin(new() { Venue = "mine", BetPerLine = 25, Lines = 30 });
            game.Run(0.05);
        }
        game.Server.Players.Tell(game.Server.Sessions.Single());
        // Noted after the last spin, so that a higher balance can come only from the arrival in
        // the venue.
        int before = ServerCoins;
        game.Get<ISceneController>().Go(SlotsScenes.VenueOf("mine"));
        game.WaitFor("SlotsMine");
        game.Run(1);
        Assert.True(ServerCoins > before);
        Assert.Equal(ServerCoins, Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutAnAnswerThePlayerIsSentBackWithAMessage(bool isSpinning)
    {
        if (isSpinning)
        {
            Enter(coins: 1000);
            game.Click(Trans.Slots.spin);
            game.Run(0.5);
        }
        // The connection stays open, but the requests get lost.
        game.Get<SmartfoxServerConnector>().IsSending = false;
        // Without a spin, the request that gets lost is the one for entering the venue.
        if (!isSpinning) game.Get<ISceneController>().Go(SlotsScenes.VenueOf("egypt"));
        game.WaitToRead(Trans.Slots.no_answer, atMost: 25);
        game.WaitFor("SlotsHome");
        game.Get<SmartfoxServerConnector>().IsSending = true;
        // The spin that failed may have left the client with another balance, so it asks for the
        // player's data before the comparison.
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.Run(1);
        Assert.Equal(ServerCoins, Coins);
    }

    [Fact]
    public void TheKeyboardPlaysToo()
    {
        Enter(coins: 100_000);
        game.Press(Key.Right);
        game.Press(Key.Up);
        Assert.True(game.Reads("3,000"));
        game.Type("f");
        game.Type("a");
        game.RunUntil(() => Machine.IsSpinning, "first spin");
        game.RunUntil(() => !Machine.IsSpinning, "its end");
        game.RunUntil(() => Machine.IsSpinning, "second spin");
        // The first "a" starts automatic play and this one ends it. The spin under way still
        // finishes, but no other may follow.
        game.Type("a");
        FinishSpin();
        game.Run(4);
        Assert.False(Machine.IsSpinning);
        Assert.Equal(ServerCoins, Coins);
    }

    [Fact]
    public void AutoStopsBeforeItTakesThePlayersOwnCoins()
    {
        // The free coins are collected before Enter sets the balance to 60,000.
        game.Get<ISmartfoxServerMediator>().RequestSlotFreeCoins();
        Enter(coins: 60_000);
        // Waits until the banner about the free coins has gone.
        game.Run(1);
        game.Press(Key.Right);
        Assert.True(game.Reads("3,000"), "One spin takes all free coins.");
        game.Type("a");
        game.WaitToRead(Trans.Slots.free_coins_spent, atMost: 20);
        // The spin was paid from the free coins, so the player's own coins can't have fallen. A
        // win may have raised them.
        Assert.InRange(Coins, 60_000, int.MaxValue);
        game.Run(3);
        Assert.False(Machine.IsSpinning);
        // Asked again, automatic play goes on with the player's own coins.
        game.Type("a");
        Assert.True(Machine.IsSpinning);
    }

    [Fact]
    public void InSomeVenuesThePlayerChoosesTheNumberOfLines()
    {
        Enter(coins: 5000, "orchard");
        // The first bet suits the player's coins.
        Assert.True(game.Reads("100"));
        game.Click("17");
        // One line fewer than 17 leaves 16, and at 10 coins each the stake is 160.
        game.Press(Key.Down);
        game.Click(Trans.Slots.spin);
        Assert.Equal(5000 - 160, Coins);
        FinishSpin();
        Assert.Equal(ServerCoins, Coins);
    }

    /// <summary>
    /// Changes the server's balance by the difference to the wanted one: for 1000 coins with 400 in
    /// the account it adds 600. The client must know the new balance before the venue opens,
    /// because the first bet depends on it.
    /// </summary>
    void Enter(int coins, string venue = "mine")
    {
        game.Server!.Coins.Change(Account, coins - ServerCoins, "test");
        game.Server.Players.Tell(game.Server.Sessions.Single());
        game.RunUntil(() => Coins == coins, "coins");
        game.Get<ISceneController>().Go(SlotsScenes.VenueOf(venue));
        game.WaitFor("Slots" + char.ToUpperInvariant(venue[0]) + venue[1..]);
        game.RunUntil(() => Machine.SpinButton.Get<Button>()!.IsEnabled, "machine");
    }

    /// <summary>
    /// Looks at the button before it presses Enter. In the other order, Enter would start another
    /// spin as soon as the machine is free.
    /// </summary>
    void FinishSpin() => game.RunUntil(() =>
    {
        if (Machine.SpinButton.Get<Button>()!.IsEnabled) return true;
        // Closes a banner.
        game.Press(Key.Enter);
        return false;
    }, "end of the spin");
}
