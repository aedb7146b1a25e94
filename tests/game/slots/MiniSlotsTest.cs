using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Slots;

/// <summary>Plays the mini slots as a player does, with the real server.</summary>
public sealed class MiniSlotsTest
{
    const int Outcomes = 100_000, Nothing = Outcomes - 1;

    // The first of the numbers that the server draws for an outcome.
    const int Simple = 0, Seventh = 23_800, FreeSpinDouble = 25_008, FreeSpins = 25_308, Bonus = 26_208, RedBonus = 38_208;

    [Fact]
    public void TheCoinsShownMatchTheServersAfterEveryOutcome()
    {
        using var anna = Sit();
        int before = Coins(anna);
        foreach (var (outcome, gain) in new[] { (Nothing, -10), (Simple, 0), (Seventh, 4990), (FreeSpinDouble, 20) })
        {
            Play(anna, outcome);
            Assert.Equal(before += gain, Coins(anna));
        }

        Play(anna, FreeSpins);
        Assert.True(anna.Reads("3 free spins"));
        anna.Click(Trans.Slots.bet);
        Assert.True(anna.Reads("10."), "The bet stays while spins are paid.");
        for (int left = 2; left >= 0; left--) Play(anna, Nothing);
        Assert.Equal(before - 10, Coins(anna));
        anna.Click(Trans.Slots.bet);
        Assert.True(anna.Reads("50"));

        Play(anna, Nothing);
        Play(anna, Nothing);
        before = Coins(anna);
        anna.Server!.Draw = _ => 0;
        anna.Click(Trans.MiniSlots.spin);
        anna.RunUntil(() => IsReady(anna), "end of the jackpot");
        anna.Run(1.5);
        Assert.Equal(before - 50 + 200_002, Coins(anna));
        Assert.True(anna.Reads("200,000"), "The next jackpot grows from the beginning.");
    }

    [Fact]
    public void FullBarsOpenTheWheelAndTheCards()
    {
        using var anna = Sit();
        for (int i = 1; i < PrizeTypesMiniSlots.FULL_BAR; i++) Play(anna, Bonus);
        Draw(anna, Bonus);
        anna.Click(Trans.MiniSlots.spin);
        var wheel = anna.Stage.Root.GetInTree<MiniSlotsRoulette>().Single();
        anna.RunUntil(() => wheel.IsShown, "wheel");
        anna.Run(1);
        anna.Press(Key.Enter);
        anna.RunUntil(() => IsReady(anna), "end of the wheel");
        Assert.Equal(Coins(anna), Shown(anna));

        for (int i = 1; i < PrizeTypesMiniSlots.FULL_BAR; i++) Play(anna, RedBonus);
        int owned = Owned(anna);
        Draw(anna, RedBonus);
        anna.Click(Trans.MiniSlots.spin);
        anna.WaitToRead(Trans.MiniSlots.choose_a_card);
        anna.Run(1);
        var cards = anna.Stage.Root.GetInTree<BonusCardView>().ToList();
        anna.Click(cards[7].Object);
        anna.Run(1);
        // The player can turn only one card.
        anna.Click(cards[0].Object);
        anna.WaitToRead(Trans.Buttons.CONTINUE);
        anna.Click(Trans.Buttons.CONTINUE);
        // The player has won a picture card, so the collection opens at its page.
        anna.WaitToRead(Trans.HomeButtons.COLLECTIBLES);
        anna.Run(1);
        anna.Press(Key.Escape);
        anna.RunUntil(() => IsReady(anna), "end of the cards");
        anna.Run(1);
        Assert.Equal(owned + 1, Owned(anna));
        Play(anna, Nothing);
    }

    [Fact]
    public void ARefusalOrSilenceLeavesTheMachineUsable()
    {
        using var anna = Sit();
        Draw(anna, Nothing);
        int before = Coins(anna);
        anna.IsServerStuck = true;
        anna.Click(Trans.MiniSlots.spin);
        anna.WaitToRead(Trans.MiniSlots.no_answer);
        anna.IsServerStuck = false;
        anna.RunUntil(() => IsReady(anna), "end of the silence");
        anna.Run(1);
        Assert.Equal(Coins(anna), Shown(anna));

        // The player spends all coins in another window.
        long id = long.Parse(anna.Get<ISession>().Player!.UserId);
        anna.Server!.Coins.Change(id, -Coins(anna), "test");
        anna.Run(6);
        anna.Click(Trans.MiniSlots.spin);
        anna.WaitToRead(Trans.MiniSlots.no_answer);
        anna.RunUntil(() => IsReady(anna), "end of the refusal");
        anna.Run(1);
        Assert.Equal((0, 0), (Coins(anna), Shown(anna)));
        anna.Click(Trans.MiniSlots.spin);
        anna.WaitToRead(Trans.Slots.free_coins);
        anna.Click(Trans.Slots.free_coins);
        anna.WaitFor(SlotsScenes.Home);
    }

    [Fact]
    public void AutoSpinBeginsAfterTheNextSpinOfThePlayer()
    {
        using var anna = Sit();
        int before = Coins(anna);
        anna.Click(Trans.MiniSlots.auto_spin);
        anna.Run(3);
        Assert.Equal(before, Coins(anna));

        Draw(anna, Nothing);
        anna.Click(Trans.MiniSlots.spin);
        anna.RunUntil(() => Coins(anna) == before - 20, "second spin");
    }

    [Fact]
    public void TooFewCoinsForASpinDontEndTheSearchForAMatch()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Get<ISceneController>().Go(LobbyScenes.Limbo);
        anna.WaitFor("Limbo");
        anna.Click(Trans.HomeButtons.MINI_SLOTS);
        anna.RunUntil(() => IsReady(anna), "machine");
        for (int more = 0; more < 3; more++) anna.Click(Trans.Slots.bet);
        anna.Click(Trans.MiniSlots.spin);
        anna.WaitToRead(Trans.MiniSlots.not_enough_money);
        anna.Click(Trans.Buttons.YES);
        anna.Run(0.5);
        Assert.Empty(anna.Stage.Root.GetInTree<MiniSlots>());
        anna.WaitFor("Match");
    }

    [Fact]
    public void TheBetSuitsTheCoinsAtEachVisit()
    {
        using var anna = Sit();
        anna.Click(Trans.Slots.bet);
        // A panel can be closed only when it has come in.
        anna.Run(1);
        anna.Press(Key.Escape);
        anna.Run(1);
        Assert.Equal(50, Open());
        anna.Get<ISceneController>().Go(SlotsScenes.Home);
        anna.WaitFor(SlotsScenes.Home);
        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.WaitFor(LobbyScenes.Home);
        Assert.Equal(10, Open());

        int Open()
        {
            anna.Click(Trans.HomeButtons.MINI_SLOTS);
            anna.RunUntil(() => IsReady(anna), "machine");
            return anna.Get<MiniSlotsLogic>().Bet;
        }
    }

    [Fact]
    public void AMatchThatIsFoundClosesTheMiniSlots()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Get<ISceneController>().Go(LobbyScenes.Limbo);
        anna.WaitFor("Limbo");
        anna.Click(Trans.HomeButtons.MINI_SLOTS);
        anna.RunUntil(() => IsReady(anna), "machine");
        anna.Click(Trans.MiniSlots.auto_spin);
        anna.Click(Trans.MiniSlots.spin);
        anna.WaitToRead(Trans.Limbo.OPPONENT_FOUND);
        Assert.False(anna.Reads(Trans.MiniSlots.spin));
        Assert.False(anna.Reads(Trans.HomeButtons.MINI_SLOTS));
        anna.WaitFor("Match");
        anna.Run(2);
        Assert.Equal(Coins(anna), anna.Get<ISession>().Player!.Coins);
    }

    [Fact]
    public void TheMusicEndsWithTheMachine()
    {
        using var anna = Sit();
        anna.WaitForMusic(EveningMusic.Name);
        anna.Press(Key.Escape);
        // Also when the player puts the window away while the music fades out.
        anna.Run(0.1);
        anna.Machine.IsInBackground = true;
        anna.Run(0.1);
        anna.Machine.IsInBackground = false;
        anna.Run(2);
        Assert.False(HasMusic());

        anna.Click(Trans.HomeButtons.MINI_SLOTS);
        anna.WaitForMusic(EveningMusic.Name);
        anna.BeginMatch();
        anna.Run(0.5);
        Assert.False(HasMusic());

        bool HasMusic() => anna.Audio.Playing.Contains(EveningMusic.Name);
    }

    static OnlineGame Sit()
    {
        var game = new OnlineGame().EnterAs("Anna");
        game.Server!.Coins.Change(long.Parse(game.Get<ISession>().Player!.UserId), 3000, "test");
        game.Click(Trans.HomeButtons.MINI_SLOTS);
        game.RunUntil(() => IsReady(game), "machine");
        return game;
    }

    static void Play(OnlineGame game, int outcome)
    {
        Draw(game, outcome);
        game.Click(Trans.MiniSlots.spin);
        Assert.False(IsReady(game));
        game.RunUntil(() => IsReady(game), "end of the round");
        game.Run(1);
        Assert.Equal(Coins(game), Shown(game));
    }

    /// <summary>Makes the server draw this outcome, and no jackpot.</summary>
    static void Draw(OnlineGame game, int outcome) =>
        game.Server!.Draw = most => most == Outcomes ? outcome : most - 1;

    static bool IsReady(OnlineGame game) => game.Stage.Root.GetInTree<MiniSlots>().SingleOrDefault() is { IsShown: true } machine
        && machine.Console.SpinButton.Get<Button>()!.IsEnabled;

    static int Coins(OnlineGame game) =>
        game.Server!.Players.Find(long.Parse(game.Get<ISession>().Player!.UserId)).coin.amount;

    /// <summary>The coins shown beside the mini slots.</summary>
    static int Shown(OnlineGame game) => int.Parse(game.Stage.Root.GetInTree<MiniSlots>().Single().Object
        .GetInTree<PlayerCoinsView>().Single().Object.Find("Amount")!.Get<Engine.Widgets.Label>()!.Text.Replace(",", ""));

    static int Owned(OnlineGame game) => game.Get<ProductManager>().Products.ToRecords().Sum(
        family => family.categories.Sum(category => category.products.Sum(product => Math.Max(1, product.stock))));
}
