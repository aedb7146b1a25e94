/*
 * Checks what must vanish and what must last when a running client changes to another zone: the
 * old object tree is released, while the log-in, coins, bought cues and messages carry over, and
 * points are kept for each zone. Change, Press and Choose go through the menu of games as a player
 * would, and Find and Send reach a second player on the same server. A change replaces the root
 * context, so the tests fetch services and the player again with Get afterwards instead of keeping
 * them.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Lobby;

/// <summary>Changes between the three games in one window, with one account.</summary>
public sealed class MoreGamesTest
{
    /// <summary>
    /// How often to change the game. Each change takes as long as a start, so there are few by default; GAME_CHANGES=50 makes
    /// more.
    /// </summary>
    static readonly int Changes =
        int.TryParse(Environment.GetEnvironmentVariable("GAME_CHANGES"), out int count) ? count : 5;

    [Fact]
    public void AFormerGameLeavesNothingBehind()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        // Weak references let the test watch the former contexts without keeping them alive
        // itself.
        var games = new List<WeakReference>();
        (int, int) GoTo(string zone)
        {
            // Notes the context that is about to be replaced, so the one in use at the end is not
            // in the list.
            games.Add(new(game.Stage.RootContext));
            Change(game, zone);
            game.Run(2);
            return (game.Stage.Root.Descend().Count(), game.Stage.Tweens.Count);
        }

        var first = GoTo(GameZone.NineBall);
        // Counts are compared only between visits to the same zone, since lobbies can differ. The
        // first change is already made and each pass adds two, so 5 gives two passes and five
        // changes. An even number is rounded up: 4 also makes five. With 1 or less nothing is
        // compared here.
        for (int i = 1; i < Changes; i += 2)
        {
            GoTo(GameZone.Carambole);
            Assert.Equal(first, GoTo(GameZone.NineBall));
        }
        GC.Collect();
        // One former context may still be alive, but their number must not grow with the changes.
        Assert.InRange(games.Count(other => other.IsAlive), 0, 1);
        Assert.Equal("Anna", game.Get<Session>().Player!.Username);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(0.45)]
    [InlineData(0.8)]
    public void ADisconnectionWhileTheGameChangesDoesntLogThePlayerOut(double secondsToBreak)
    {
        using var game = new OnlineGame().EnterAs("Anna");
        // Press returns while the change is still under way, whereas Change would wait for its end
        // and leave nothing to interrupt.
        Press(game, GameZone.EightBall);
        game.Run(secondsToBreak);
        game.Cut(3);
        // Both conditions are needed: the new zone may be set before anyone is logged in, and a
        // guest's session there would mean that Anna was lost.
        game.RunUntil(() => game.Get<GameSettings>().Zone == GameZone.EightBall
            && game.Get<Session>().Player is { Username: "Anna" }, "log-in at the other game");
        game.WaitFor("Home");
    }

    [Fact]
    public void CoinsAndProductsAreKeptWhenTheGameChanges()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Server!.Coins.Change(long.Parse(anna.Get<Session>().Player!.UserId), 5000, "test");
        Win(GameZone.Carambole);
        Change(anna, GameZone.NineBall);
        Win(GameZone.NineBall);
        // Read after both wins and just before the purchase, so that the price of 1000 is the only
        // difference expected.
        int coins = anna.Get<Session>().Player!.Coins;
        anna.Click(Trans.HomeButtons.SHOP);
        anna.Run(1);
        anna.Click(Trans.Shop.car_secondary_design_title);
        anna.Run(1.5);
        anna.Click("1,000");
        anna.WaitToRead(Trans.Shop.SUCCESS_PURCHASE);
        // Closes the panels one by one, with a second for each to go, so that the menu below can
        // be clicked for the next change.
        while (!anna.Get<IPanelLoader>().IsBufferEmpty())
        {
            anna.Press(Key.Escape);
            anna.Run(1);
        }
        var (left, cue) = (anna.Get<Session>().Player!.Coins, anna.Get<ProductManager>().ActiveCue.Name);
        Assert.Equal((coins - 1000, "cbasic"), (left, cue));

        Change(anna, GameZone.EightBall);
        var player = anna.Get<Session>().Player!;
        // Coins and cue are the same in the third game, but its points are 0, because both wins
        // were in other games.
        Assert.Equal((left, cue, 0), (player.Coins, anna.Get<ProductManager>().ActiveCue.Name, player.Points));
        // Each game has the points that were won in it.
        Change(anna, GameZone.NineBall);
        Assert.True(anna.Get<Session>().Player!.Points > 0);

        // The opponent joins in the given zone under a name that contains it, so the two wins are
        // against different players. Ben accepts the challenge and then quits, which makes Anna
        // the winner without a ball being played.
        void Win(string zone)
        {
            using var ben = new OnlineGame(beside: anna, settings: new() { Zone = zone }).EnterAs("Ben" + zone);
            Send(anna, "Ben" + zone);
            ben.WaitToRead(Trans.Challenge.CONFIRM_CHALLENGE);
            ben.Run(1);
            ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
            Meet(anna, ben);
            ben.Get<IMatchServer>().RequestQuitMatch();
            anna.WaitToRead(Trans.Buttons.GO_TO_HOME, atMost: 60);
            anna.Run(3);
            anna.Click(Trans.Buttons.GO_TO_HOME);
            anna.WaitFor("Home");
        }
    }

    [Fact]
    public void PlayersOfAnotherGameAreMarkedAndCantBeChallenged()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna, settings: new() { Zone = GameZone.NineBall }).EnterAs("Ben");
        Find(anna, "Ben");
        anna.WaitToRead(Trans.UserProfile.CHAT);
        // Both checks are needed: a working button could be read as well, and a missing one
        // couldn't be clicked either.
        Assert.True(anna.Reads(Trans.UserProfile.CHALLENGE) && anna.Reads(Trans.UserProfile.CUSTOM_CHALLENGE));
        Assert.False(anna.CanClick(Trans.UserProfile.CHALLENGE) || anna.CanClick(Trans.UserProfile.CUSTOM_CHALLENGE));
        Assert.Contains(anna.Stage.Root.GetInTree<LocalizedText>(), text => text.Text().Contains(Trans.GameTitle(GameZone.NineBall)));

        anna.Click(Trans.UserProfile.SEE_PROFILE);
        anna.WaitToRead(Trans.UserProfile.ADD_AS_FRIEND);
        Assert.True(anna.Reads(Trans.UserProfile.CHALLENGE) && !anna.CanClick(Trans.UserProfile.CHALLENGE));
    }

    [Fact]
    public void AChallengeToAPlayerWhoHasJustChangedTheGameIsRefusedWithTheReason()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Find(anna, "Ben");
        anna.Click(Trans.UserProfile.CHALLENGE);
        anna.Run(1);
        // Anna already has the venues before her when Ben changes, so her challenge goes out to a
        // player who has left the game, and the refusal must name him.
        ben.Get<GameChange>().GoTo(GameZone.NineBall);
        ben.RunUntil(() => ben.Get<GameSettings>().Zone == GameZone.NineBall && ben.Scene == "Home", "other game");
        anna.Click(Trans.Get("Venues/Passport"));
        anna.WaitToRead(Trans.Vars(Trans.Challenge.challenge_cancel_reason_player_is_in_other_game, ("name", "Ben")));
    }

    [Fact]
    public void AnOperatorsMessageThatArrivesDuringTheChoiceOfAGameIsShownInTheNextLobby()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(Trans.HomeButtons.MORE_GAMES);
        anna.Run(0.6);
        anna.Server!.Operator.Run("say The tournament starts at nine");
        anna.Run(0.5);
        // The menu of games is already open, so only the card is left to click. Change would try
        // to open the menu again.
        Choose(anna, GameZone.NineBall);
        anna.RunUntil(() => anna.Get<GameSettings>().Zone == GameZone.NineBall, "other game");
        anna.WaitToRead("The tournament starts at nine");
    }

    static void Send(OnlineGame game, string other)
    {
        Find(game, other);
        game.Click(Trans.UserProfile.CHALLENGE);
        game.Run(1);
        game.Click(Trans.Get("Venues/Passport"));
    }

    /// <summary>Searches for a name, and opens the player's menu.</summary>
    static void Find(OnlineGame game, string other)
    {
        game.Get<HomeMenu>().Open(HomePlace.PlayersOnline);
        game.Run(1);
        game.Fill(Trans.UserProfile.search, other);
        game.Run(1);
        // Single demands exactly one row with this name and throws otherwise, so the player must
        // be known to the server and the search must have had its second to answer.
        game.Click(game.Stage.Root.GetInTree<PlayerRowView>().Single(row => row.Player.Username == other).Object);
        game.Run(0.5);
    }

    /// <summary>
    /// Waits for both scenes, because the two clients may reach the table at different times, and
    /// then leaves three seconds for the match to get going.
    /// </summary>
    static void Meet(OnlineGame anna, OnlineGame ben)
    {
        anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
        anna.Run(3);
    }

    static void Change(OnlineGame game, string zone)
    {
        Press(game, zone);
        // The settings and the session are fetched anew at each look, as the change replaces them.
        // A player is required too, since the zone can be set before the log-in is complete.
        game.RunUntil(() => game.Get<GameSettings>().Zone == zone && game.Get<Session>().Player != null, "other game");
        game.WaitFor("Home");
    }

    /// <summary>
    /// Returns without waiting for the other game, so a caller can act during the change.
    /// </summary>
    static void Press(OnlineGame game, string zone)
    {
        game.Click(Trans.HomeButtons.MORE_GAMES);
        game.Run(0.6);
        Choose(game, zone);
    }

    /// <summary>
    /// Cards carry the name of their zone. The menu must already be open, or Single finds no card
    /// and throws.
    /// </summary>
    static void Choose(OnlineGame game, string zone) =>
        game.Click(game.Stage.Root.Descend().Single(card => card.Name == zone).Find("Button")!);
}
