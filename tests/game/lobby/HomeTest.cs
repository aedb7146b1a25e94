/*
 * Tests the lobby through what a player can read and click there: counters, coins, menu buttons,
 * messages and the request for a rating. Events from elsewhere are caused directly on the
 * simulated server, the session's player or the game's services. Game time moves on only as the
 * tests run it, so the pauses between an action and its check are part of what is tested.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Lobby;

public sealed class HomeTest
{
    [Fact]
    public void PlayersSeeEachOtherAndTheRunningMatches()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        // House players are always online.
        anna.WaitToRead("36");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        // Ben raises the number from 36 to 37, both in his new lobby and in Anna's, which was open
        // before he came.
        ben.WaitToRead("37");
        Assert.True(ben.Reads(Trans.HomeButtons.PLAYERS_ONLINE(37)));
        anna.WaitToRead("37");

        // Nobody plays, but the counter can still be clicked to open the list of matches.
        Assert.True(anna.CanClick(Trans.HomeButtons.CURRENT_MATCHES(0)));
        var match = new MatchDto { playerIds = ["1", "2"] };
        anna.Server!.MatchRecords.Open("car", match);
        anna.RunUntil(() => !anna.Reads(Trans.HomeButtons.CURRENT_MATCHES(0)), "match");
        anna.Server.MatchRecords.Close(match);
        // Clicking a counter updates it at once.
        anna.Click(Trans.HomeButtons.CURRENT_MATCHES(1));
        // The match was closed while the counter still read 1, so the click found the old text.
        // The short limit of one second ties the new number to the click.
        anna.RunUntil(() => anna.Reads(Trans.HomeButtons.CURRENT_MATCHES(0)), "end of the match", atMost: 1);
    }

    /// <summary>
    /// The display starts at 1000. A gain of 150 shows 1 more after one step and a gain of 30,000
    /// shows 200 more, in both cases a 150th of the gain, so large and small gains take equally
    /// long. The loss to 900 is shown in full after the same step.
    /// </summary>
    [Theory]
    [InlineData(1150, 1001, 1150)]
    [InlineData(31_000, 1200, 31_000)]
    [InlineData(900, 900, 900)]
    public void CoinsAreCountedUpInStepsAndFallAtOnce(int coins, int afterOneStep, int inTheEnd)
    {
        using var game = new OnlineGame().EnterAs("Anna");
        var player = game.Get<ISession>().Player!;
        Set(1000);
        // Lets the display come to rest at 1000, so that the next change is counted from there.
        game.Run(5);
        Set(coins);
        Assert.Equal(MyUtils.NumberToPoints(1000), Shown());
        game.Run(Engine.Stage.FixedStep);
        Assert.Equal(MyUtils.NumberToPoints(afterOneStep), Shown());
        game.Run(2.6);
        Assert.Equal(MyUtils.NumberToPoints(inTheEnd), Shown());

        void Set(int amount) => player.AddCoins(amount - player.Coins);
        string Shown() => game.Stage.Root.GetInTree<TopBarView>().Single().Coins.Object.Get<Label>()!.Text;
    }

    [Fact]
    public void AHomeButtonAppearsWhenASubsystemAddsIt()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.WaitToRead(Trans.HomeButtons.GUEST);
        var menu = game.Get<HomeMenu>();
        int visits = 0;
        menu.Add(HomePlace.MoreGames, () => visits++);
        // The action is empty, as only the button's visibility matters. The entry is kept while it
        // is hidden from the guest, and appears after the log-in without being added again.
        menu.Add(HomePlace.Collectibles, () => { });
        game.Run(0.1);
        game.Click(Trans.HomeButtons.MORE_GAMES);
        Assert.Equal(1, visits);
        // Guests have no picture cards.
        Assert.False(game.Reads(Trans.HomeButtons.COLLECTIBLES));
        game.EnterAs("Anna");
        Assert.True(game.Reads(Trans.HomeButtons.COLLECTIBLES));

        // Numbers with more than two digits are cut short on the button: 120 is shown as "99+".
        menu.SetNews(HomePlace.MoreGames, 120);
        game.Run(0.1);
        Assert.True(game.Reads("99+"));
    }

    [Fact]
    public void MessagesOfTheServerAreShownOnceInTheLobby()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        game.Get<ISceneController>().Go("SlotsHome");
        game.WaitFor("SlotsHome");
        // Both messages arrive while the slots' lobby is open, so they have to be kept until the
        // home scene is entered.
        game.Get<INotificationManager>().PushModeratorNotification("connection_checker");
        game.Server!.Operator.Run("say The server closes at ten.");

        GoHome();
        Assert.True(game.Reads("at ten") && game.Reads(Trans.Reconnection.disconnection_invalid_match));
        // Once closed, the message must not return with the next visit, while a new one has to
        // appear without a change of scene.
        game.Press(Key.Escape);
        game.Run(1);
        GoHome();
        Assert.False(game.Reads("at ten"));
        game.Server.Operator.Run("say We are open again.");
        game.Run(1);
        Assert.True(game.Reads("open again"));

        void GoHome()
        {
            game.Get<ISceneController>().Go(LobbyScenes.Home);
            game.Run(1.5);
        }
    }

    /// <summary>
    /// Four stars are enough and three are not. Five stars without a page address lead to no
    /// question either, as there is nothing to open.
    /// </summary>
    [Theory]
    [InlineData(4, "https://games.test/zorvanta", true)]
    [InlineData(3, "https://games.test/zorvanta", false)]
    [InlineData(5, "", false)]
    public void OnlyAGoodRatingOffersTheStorePage(int stars, string page, bool isAsked)
    {
        using var game = new OnlineGame(settings: new() { StorePage = page }).EnterAs("Anna");
        game.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(RateAppView.RESOURCES_NAME));
        game.Run(1);
        // The star is found by its place among the outlined ones, so it must be picked before any
        // is filled: four stars mean index 3.
        game.Click(game.Stage.Root.GetInTree<Sprite>().Where(star => star.Name == Icons.StarOutline).ElementAt(stars - 1).Object);
        game.Click(Trans.HomeButtons.rate_send);
        game.Run(1);
        Assert.Equal(isAsked, game.CanClick(Trans.HomeButtons.open_store_page));
        if (isAsked) game.Click(Trans.HomeButtons.open_store_page);
        game.WaitToRead(Trans.HomeButtons.thanks_for_your_opinion);
        // Joining the opened pages also shows that the store page was opened just once, since a
        // second time would double the text.
        Assert.Equal(isAsked ? page : "", string.Concat(game.Machine.OpenedPages));
    }
}
