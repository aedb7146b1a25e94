/*
 * Puts questions to a logged-in player and then changes the situation under them: the connection
 * breaks, a match begins, an opponent is found or the scene ends. The first two tests walk the
 * same table of questions within one running game, so each pass must end in the lobby's home
 * scene, where the steps of the next question start. Ask makes sure that a question is open and
 * empties the list of toasts, then the test changes the situation, and SayYes accepts whatever is
 * left. The asserts look at the scene, the toasts and the panels.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>
/// Asks the player a question, and then breaks the connection or begins a match. The player says yes to whatever is still open.
/// </summary>
public sealed class QuestionsTest : IDisposable
{
    /// <summary>What the player does in the lobby to be asked each question. Ben is another player.</summary>
    static readonly Dictionary<string, Action<OnlineGame, Player>> Questions = new()
    {
        ["quit the game"] = (game, _) => game.Press(Key.Escape),
        ["get coins"] = (game, _) => game.Get<CoinHelp>().Offer(1_000_000),
        ["more friends"] = (game, _) => game.Get<RelationshipManager>().FriendsFull.Send(),
        ["report a player"] = (game, ben) => game.Get<PlayerActions>().For(ben)
            .Single(action => action.Text(ben) == Trans.UserProfile.DENOUNCE).Run(ben),
        ["forget a conversation"] = (game, ben) =>
        {
            // The chat appears a moment after the log-in.
            game.Run(2);
            // The conversation has to be open before its trash icon can be clicked. Single makes
            // the step fail if no such icon is shown or if there are several.
            game.Get<ChatDoor>().StartPrivateChat(ben);
            game.Run(0.5);
            game.Click(game.Stage.Root.GetInTree<Sprite>().Single(icon => icon.IsShown && icon.Name == Icons.Trash).Object);
        },
        ["change the country"] = (game, _) =>
        {
            // Choosing a country raises the question, so the pop-up is opened first and gets half
            // a second to appear.
            game.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(SelectCountryView.RESOURCES_NAME));
            game.Run(0.5);
            game.Click(Trans.Get("Countries/AL"));
        },
        ["become premium"] = (game, _) =>
        {
            game.Get<HomeMenu>().Open(HomePlace.Vip);
            game.Run(0.5);
            game.Click(Trans.VIP_Shop.become_premium);
        },
        ["say what is bad"] = (game, _) =>
        {
            game.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(RateAppView.RESOURCES_NAME));
            game.Run(0.5);
            // Several outlined stars may be shown at once, so this takes the first one, where the
            // trash icon above has to be single.
            game.Click(game.Stage.Root.GetInTree<Sprite>().First(icon => icon.IsShown && icon.Name == Icons.StarOutline).Object);
            game.Click(Trans.HomeButtons.rate_send);
        },
        ["leave the machine"] = (game, _) =>
        {
            // Escape asks about the machine when the player is already at it, so Go must have
            // reached the venue first.
            Go(game, SlotsScenes.VenueOf(SlotsThemes.All[0].Name));
            game.Press(Key.Escape);
        },
        ["lose the new avatar"] = (game, _) =>
        {
            Go(game, AvatarEditor.Scene);
            // The question is about losing a new avatar, so the avatar is changed before Escape
            // leaves the editor.
            game.Get<AvatarConfigurator>().Surprise();
            game.Press(Key.Escape);
        },
        ["a smaller venue"] = (game, _) => AskForTooMuch(game),
    };

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each test has a game of its own.
    /// Field initialisers run before the constructor's body, so Anna has entered by the time Ben's
    /// account is created.
    /// </summary>
    readonly OnlineGame anna = new OnlineGame().EnterAs("Anna");
    readonly List<string> toasts = [];
    Player? ben;

    public QuestionsTest()
    {
        // The account must exist before it is looked up. The answer comes through a callback, so
        // the game runs until ben is set; Ask relies on that.
        anna.Server!.Accounts.Create("Ben");
        anna.Get<PlayerInfoProvider>().RequestPlayerInfoByUsernames(["Ben"], found => ben = found[0]);
        anna.RunUntil(() => ben != null, "Ben");
        anna.Get<NotificationPanelLauncher>().Toasted.Add(toasts.Add);
    }

    public void Dispose() => anna.Dispose();

    [Fact]
    public void WithoutAConnectionAnswersHaveNoEffect()
    {
        foreach (var (question, ask) in Questions)
        {
            Ask(question, ask);
            anna.Cut(12);
            anna.WaitToRead(Trans.Reconnection.RECONNECT);
            // The question must be gone by itself once the connection is lost. The yes below is
            // then an answer to nothing.
            Assert.True(anna.Get<NotificationPanelLauncher>().Current == null, question);
            SayYes();
            anna.Get<HomeMenu>().Open(HomePlace.Play);
            anna.Run(1);
            // The question stands on both sides so that a failure names it. Neither the yes nor
            // the menu may have left the reconnection scene or raised a toast.
            Assert.Equal((question, Reconnection.Scene, ""), (question, anna.Scene, string.Join(' ', toasts)));
            anna.RunUntil(() => anna.Scene != Reconnection.Scene, "way back");
            Assert.True(anna.Get<ISmartfoxServerMediator>().IsLoggedIn, question);
            // The steps of the next question start from the lobby's home scene, wherever the way
            // back has led.
            Go(anna, LobbyScenes.Home);
        }
    }

    [Fact]
    public void DuringAMatchOnlyGivingUpLeavesTheTable()
    {
        anna.Server!.Coins.Change(long.Parse(anna.Get<ISession>().Player!.UserId), 10_000, "test");
        foreach (var (question, ask) in Questions)
        {
            Ask(question, ask);
            anna.BeginMatch();
            anna.Run(1);
            // Whether the question is still open or already closed, this yes and the menu call
            // after it must leave the player at the table.
            SayYes();
            anna.Get<HomeMenu>().Open(HomePlace.Play);
            anna.Run(1);
            Assert.Equal((question, MatchScenes.Match, true), (question, anna.Scene, anna.Get<IPanelLoader>().IsBufferEmpty()));

            // The player doesn't have to wait for the server.
            anna.IsServerStuck = true;
            // Escape asks whether to give up, and this time the yes counts. The server is released
            // after the home scene is reached, which proves that leaving needs no reply from it.
            anna.Press(Key.Escape);
            anna.WaitToRead(Trans.Notifications.AbandonMatch);
            SayYes();
            anna.WaitFor(LobbyScenes.Home);
            anna.IsServerStuck = false;
        }
    }

    [Fact]
    public void QuestionsCloseWhenAnOpponentIsFound()
    {
        Go(anna, LobbyScenes.CustomVenue);
        anna.Click(Trans.Buttons.PLAY_NOW);
        anna.WaitFor(LobbyScenes.Limbo);
        // This question is asked while the player waits for an opponent, and must have closed half
        // a second after one is found.
        anna.Get<CoinHelp>().Offer(1_000_000);
        anna.RunUntil(() => anna.Get<ISceneController>().IsNeededAtTable, "opponent");
        anna.Run(0.5);
        Assert.Null(anna.Get<NotificationPanelLauncher>().Current);

        // The opponent is found but the match has not begun. The notice must be readable here
        // without keeping the match from beginning.
        anna.Server!.AnnounceMaintenance();
        anna.Run(2);
        Assert.True(anna.Reads(Trans.Notifications.under_maintenance_at_table));
        anna.WaitFor(MatchScenes.Match);
    }

    [Fact]
    public void AButtonThatIsHeldWhileItsSceneEndsAsksNothing()
    {
        AskForTooMuch(anna);
        anna.Run(0.5);
        // Closes the question that the button raised, so that one found at the end must be new.
        anna.Get<NotificationPanelLauncher>().Cancel();
        anna.Run(1);
        // The mouse is still over the button.
        anna.Press();
        // The mouse button goes down before the change of scene is asked for and comes up after
        // it. If that still counted as a click, the question would appear again while the scene
        // ends.
        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.Release();
        anna.WaitFor(LobbyScenes.Home);
        Assert.Null(anna.Get<NotificationPanelLauncher>().Current);
    }

    /// <summary>Chooses a venue for which the player has the level but too few coins.</summary>
    static void AskForTooMuch(OnlineGame game)
    {
        var player = game.Get<ISession>().Player!;
        long account = long.Parse(player.UserId);
        game.Server!.Scores.Add(account, GameZone.Carambole, 10_000);
        // Change takes a difference, not a balance: a player with 1,000 coins gets -700 and is
        // left with 300.
        game.Server.Coins.Change(account, 300 - player.Coins, "test");
        // The score and the coins were changed on the server, so the session has to catch up
        // before the venues are shown.
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.Run(0.5);
        Go(game, LobbyScenes.CustomVenue);
        var scene = game.Stage.Scene!;
        // Moves to the second venue in the tree. The run after it gives the move time before the
        // play button is clicked.
        scene.GetInTree<VenuesContainerView>().Single().GoTo(scene.GetInTree<VenueSelectorView>().ElementAt(1));
        game.Run(1);
        game.Click(Trans.Buttons.PLAY_NOW);
    }

    static void Go(OnlineGame game, string scene)
    {
        // Returns when the scene has been reached, so callers can use its controls at once.
        game.Get<ISceneController>().Go(scene);
        game.Run(0.5);
        game.WaitFor(scene);
    }

    void Ask(string question, Action<OnlineGame, Player> ask)
    {
        ask(anna, ben!);
        anna.Run(0.5);
        Assert.True(anna.Get<NotificationPanelLauncher>().Current != null, question);
        // Cleared last, so that toasts raised by the asking itself don't count against the test.
        toasts.Clear();
    }

    /// <summary>
    /// The same text goes along with each yes, whether or not the question wants one, and the call
    /// is also made when no question is open.
    /// </summary>
    void SayYes() => anna.Get<NotificationPanelLauncher>().Accept("Because.");
}
