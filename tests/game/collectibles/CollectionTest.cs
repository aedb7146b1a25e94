/*
 * Tests the book of collectible cards: news about new cards, turning pages, buying, topics that
 * open, and cards won at the mini slots. Give books cards at the test server and lets the client
 * fetch the player again, so the cards reach the book the way they would in play. The tests then
 * use keys and clicks, and compare the texts on the screen, the news at the home menu and the
 * player's coins. Where the server's answer itself matters, it is handed straight to
 * ServerMessages.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Collectibles;

public sealed class CollectionTest
{
    [Fact]
    public void AWonCardIsMarkedAsNewUntilItIsSeen()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        Give(game, "animals-14", "animals-14", "space-03");
        var menu = game.Get<HomeMenu>();
        // Three cards were given, but animals-14 twice, so there is news of two.
        Assert.Equal(2, menu.NewsAt(HomePlace.Collectibles));

        game.Click(Trans.HomeButtons.COLLECTIBLES);
        game.Run(1);
        Assert.True(game.Reads("Satellite") && game.Reads(Trans.Collectibles.new_card));
        Assert.True(game.Reads(Trans.Vars(Trans.Collectibles.you_have, ("count", "1/12"))));
        game.Press(Key.Down);
        game.Press(Key.Right);
        game.Run(1);
        // The second copy of a card shows as ×2 and is not a card of its own.
        Assert.True(game.Reads("Animals (2/3)") && game.Reads("×2"));
        Assert.Equal(0, menu.NewsAt(HomePlace.Collectibles));

        // The server has stored that the cards were seen.
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        // Fetching the player again would bring the news back if only the client knew that the
        // cards were seen.
        game.Run(1);
        Assert.Equal(0, menu.NewsAt(HomePlace.Collectibles));
    }

    [Fact]
    public void PagesTurnedQuicklyMoveAtTheSameTime()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        CollectibleBookView.Open(game.Get<IPanelLoader>());
        game.Run(1);
        var turn = game.Stage.Root.GetInTree<PageTurn>().Single();
        game.Press(Key.Right);
        game.Run(0.2);
        game.Press(Key.Right);
        game.Run(0.2);
        // The first page has been turned, and the second is still moving.
        game.Run(0.3);
        // The second key was pressed 0.5 seconds ago and the first 0.7, so the two turns
        // overlapped.
        Assert.True(turn.IsRunning && game.Reads("Landmarks (3/3)"));
        game.Press(Key.Left);
        game.Run(0.2);
        Assert.True(turn.IsRunning && game.Reads("Landmarks (2/3)"));
        // The last key is 0.8 seconds old after this, which is enough for its turn to end.
        game.Run(0.6);
        Assert.False(turn.IsRunning);
    }

    [Fact]
    public void BuyingTheLastCardOfATopicCompletesIt()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        Collectible[] cards = [.. Space(game).Products.Cast<Collectible>()];
        // All cards of the topic but the first are given, 11 of 12, so that one purchase completes
        // it.
        Give(game, [.. cards.Skip(1).Select(card => card.Name)]);
        game.Get<CardCollection>().NoteSeen(cards);
        CollectibleBookView.Open(game.Get<IPanelLoader>(), cards[0]);
        game.Run(1);

        game.Click("Telescope");
        game.Run(0.5);
        Assert.True(game.Reads(Trans.Collectibles.not_yet));
        game.Stage.Root.GetInTree<CardView>().Single().Buy();
        game.WaitToRead(Trans.Vars(Trans.Collectibles.you_have, ("count", "12/12")));
        Assert.False(game.Reads(Trans.Collectibles.not_yet));
        // The player enters with 500 coins and the card costs 100.
        Assert.Equal(500 - 100, game.Get<Session>().Player!.Coins);
    }

    [Fact]
    public void ADoubleClickBuysACardOnceAndItIsNotOfferedAgain()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        CollectibleBookView.Open(game.Get<IPanelLoader>());
        game.Run(1);
        game.Stage.Root.GetInTree<CollectibleBookView>().Single().Show(
            (Collectible)game.Get<CardCollection>().Topics[0].Products[0]);
        game.Run(0.5);
        var button = game.Stage.Root.GetInTree<CardView>().Single().BuyButton;
        game.Click(button);
        // The second click follows at the same place with no Run in between, so it comes before
        // the game has had time to go on. Paying twice would leave 300 coins.
        game.Press();
        game.Release();
        game.Run(0.5);
        Assert.Equal(500 - 100, game.Get<Session>().Player!.Coins);
        Assert.False(button.IsActive);
        // The next card isn't owned yet, so the same button must become active again.
        game.Press(Key.Right);
        game.Run(0.5);
        Assert.True(button.IsActive);
    }

    /// <summary>The hint leads to the mini slots, so players who are there don't get it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlayerWithoutCardsIsToldWhereToWinThem(bool isAtMachine)
    {
        using var game = new OnlineGame().EnterAs("Anna");
        // The machine has to be open before the book is, because the hint depends on where the
        // player is then.
        if (isAtMachine) game.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(MiniSlots.RESOURCES_NAME));
        game.Run(0.5);
        game.Get<HomeMenu>().Open(HomePlace.Collectibles);
        game.Run(0.5);
        Assert.Equal(!isAtMachine, game.Reads(Trans.MiniSlots.collectibles_play_minislots));
    }

    [Fact]
    public void EveryTwentyCardsOpenATopic()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        // Twenty cards but only 19 different ones, since animals-01 comes twice. The message below
        // asks for one more, so copies don't count towards opening a topic.
        Give(game, [.. Enumerable.Range(1, 19).Select(number => $"animals-{number:00}"), "animals-01"]);
        CollectibleBookView.Open(game.Get<IPanelLoader>());
        game.Run(1);
        Assert.False(game.Reads("Camping"));
        game.Click("Wild West");
        game.WaitToRead("1 more card to open WILD WEST");

        // The twentieth different card opens the next topic.
        Give(game, "animals-20");
        game.Click("Wild West");
        game.Run(1);
        Assert.True(game.Reads("Wild West (1/1)") && game.Reads("Camping"));

        // A card of a later topic can be looked at, but doesn't open the others.
        Give(game, "pirates-24");
        game.Click("Pirates");
        game.Press(Key.Right);
        game.Run(1);
        Assert.True(game.Reads("Treasure chest") && !game.Reads("Spyglass"));
        game.Click(game.Stage.Root.Descend().First(node => node.Name == "Closed"));
        // The player has 21 different cards now. With 99 more that makes 120, or six times twenty.
        game.WaitToRead("99 more cards to open PIRATES");
    }

    [Fact]
    public void ACardWonAtTheMiniSlotsIsShownInTheBook()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        var machine = game.Get<IPanelLoader>().Go<MiniSlots>(new PopUpPanelLoaderModel(MiniSlots.RESOURCES_NAME));
        game.Run(0.5);
        // The card is booked at the server first. The answer below only tells the machine what was
        // won and adds nothing to the account.
        Give(game, "pirates-24");
        Receive(ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS, new() { ["F"] = "[]" });
        machine.Cards.Show();
        game.Run(1);
        var cards = machine.Cards.Object.Get<BonusCardContainerView>()!;
        // Calls the click handler of the fourth card directly, without moving the pointer there.
        cards.Cards[3].Object.Get<TouchArea>()!.Clicked!();
        Receive(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_RESPONSE, new()
        {
            ["prizeProduct"] = new SfsObject { ["family"] = "collectible", ["category"] = "pirates", ["name"] = "pirates-24" },
            ["lostProducts"] = new SfsArray(),
        });
        // The way out only becomes active some time after the answer, and Enter would come too
        // early before that.
        game.RunUntil(() => cards.CloseButton.IsActive, "way out");
        game.Press(Key.Enter);
        game.WaitToRead("Treasure chest");
        // The book opens at the page of the card that was won, here the second of its topic.
        Assert.True(game.Reads("Pirates (2/2)"));

        void Receive(string code, SfsObject body) => game.Get<ServerMessages>().Receive(code, body);
    }

    static ProductCategory Space(OnlineGame game) => game.Get<CardCollection>().Topics.Single(topic => topic.Name == "space");

    /// <summary>
    /// Adds the cards to the account at the server, past shop and prices, and waits until the
    /// client has fetched them. A name must end in a hyphen and two digits: cutting off three
    /// characters gives the category, so "space-03" is looked up as "collectible|space|space-03".
    /// The player must have entered before, because the account number comes from the session.
    /// </summary>
    static void Give(OnlineGame game, params string[] cards)
    {
        var server = game.Server!;
        long account = long.Parse(game.Get<Session>().Player!.UserId);
        foreach (string name in cards)
            server.Products.Add(account, server.Products.Catalogue.Find($"collectible|{name[..^3]}|{name}")!);
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.Run(0.5);
    }
}
