/*
 * Drives the game through TestGame and checks how scenes follow each other: the start behind the
 * curtain, requests that overtake one another, unknown scenes, and logging out. Most tests call
 * Arrive first, which connects and opens Home, then ask the scene controller for a scene and run
 * the game's clock until it is shown. What they compare is the list of loaded scenes, the requests
 * that reached the simulated server and the reported errors.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class SceneFlowTest
{
    [Fact]
    public void TheStartLoadsTheFlagsBehindTheCurtainAndConnects()
    {
        using var game = new TestGame();
        game.RunUntil(game.Server.IsConnected, "connection");
        // Nobody has asked for Home yet, because in these tests that is the job of Arrive. The
        // start therefore rests in its first scene with the curtain closed.
        Assert.Equal(("SetAtlas", 1f), (game.Stage.SceneName, game.Curtain.Object.Alpha));
        // TestGame supplies just the pictures "ES" and "none", so a country without a flag must
        // fall back to "none".
        Assert.Equal(("ES", "none"), (game.Get<Flags>().SpriteOf("ES"), game.Get<Flags>().SpriteOf("XX")));
        game.SceneController.Go(LobbyScenes.Home);
        game.WaitFor("Home");
        Assert.Equal("SetAtlas", game.SceneController.SceneChangeInfo.LastScene);
    }

    [Fact]
    public void AThousandSceneChangesLeaveNothingInMemory()
    {
        using var game = new TestGame();
        game.Arrive();
        void ThereAndBack()
        {
            game.SceneController.Go(LobbyScenes.CustomPlayers);
            game.WaitFor("CustomPlayers");
            game.SceneController.Go(LobbyScenes.Home);
            game.WaitFor("Home");
        }

        (int, int, int) Count() => (game.Stage.Root.Descend().Count(), game.Timer.Count, game.Stage.Tweens.Count);
        // One round trip comes before the first count, so that whatever is created once, on first
        // use, belongs to the baseline and isn't taken for a leak.
        ThereAndBack();
        var before = Count();
        var scenes = new List<WeakReference>();
        for (int i = 0; i < 1000; i++)
        {
            ThereAndBack();
            // Weak references let the list watch the contexts without keeping them alive itself.
            scenes.Add(new WeakReference(game.Scene.Get<ContextView>()!.Context));
        }
        Assert.Equal(before, Count());
        // Whatever keeps a scene in memory, such as a listener, also keeps its context.
        GC.Collect();
        // The Home scene on display keeps its context, hence at least 1. One more is tolerated,
        // while a real leak would show up as hundreds.
        Assert.InRange(scenes.Count(scene => scene.IsAlive), 1, 2);
    }

    [Fact]
    public void WithoutItsFlagsTheGameStartsAllTheSame()
    {
        using var game = new TestGame(assets: new TestAssets());
        game.ExpectsErrors = true;
        game.Arrive();
        Assert.Contains("flags", Assert.Single(game.Errors));
    }

    [Fact]
    public void ThePlayerIsToldThatTheStoreIsDamagedBeforeTheGameConnects()
    {
        // A lone brace is broken JSON. It has to be written before the start, which is when the
        // game would find it.
        using var game = new TestGame(beforeStart: game => File.WriteAllText(game.StoreFile, "{"));
        game.RunUntil(() => game.Reads(Trans.Notifications.store_damaged), "notification");
        // Running on for a second shows that the game really waits for the click, and hasn't just
        // not connected yet.
        game.Run(1);
        Assert.Empty(game.Server.Requests);
        game.Click(Trans.Buttons.ACCEPT);
        game.Arrive();
    }

    [Fact]
    public void TheLastOfSeveralSceneRequestsCountsAndTheFormerScenesTimersStop()
    {
        using var game = new TestGame();
        game.Arrive();
        int left = 0;
        // Set while Home is shown, so this interval must end together with Home.
        game.Timer.SetInterval(() => left++, 10);
        game.Scenes.Clear();
        game.SceneController.Go(StartScenes.Login, atOnce: true);
        game.SceneController.Go(LobbyScenes.Home);
        // Lets the first two requests get under way before the third replaces them. Neither Login
        // nor a second Home may be loaded.
        game.Run(0.1);
        game.SceneController.Go(LobbyScenes.CustomPlayers);
        game.WaitFor("CustomPlayers");
        Assert.Equal(["CustomPlayers"], game.Scenes);
        int atTheEnd = left;
        game.Run(1);
        Assert.Equal(atTheEnd, left);
    }

    [Fact]
    public void AnUnknownSceneIsReportedAndTheCurrentOneStays()
    {
        using var game = new TestGame();
        game.ExpectsErrors = true;
        game.Arrive();
        // "cairo" becomes the scene name "SlotsCairo", for which there is no layout.
        game.SceneController.Go(SlotsScenes.VenueOf("cairo"));
        game.Run(1);
        Assert.Contains("\"SlotsCairo\"", Assert.Single(game.Errors));
        Assert.True(game.SceneController.IsCurrentScene("Home"));
        Assert.False(game.Curtain.IsClosed);
    }

    [Fact]
    public void TheClosedCurtainKeepsClicksFromTheScene()
    {
        using var game = new TestGame();
        game.Arrive();
        int clicks = 0;
        var button = game.Scene.Find("Button")!;
        button.Get<TouchArea>()!.Clicked = () =>
        {
            clicks++;
            game.Get<ISceneController>().Go(LobbyScenes.CustomPlayers);
        };
        game.Click(button);
        // Presses again shortly after the click, while the scene change is under way. A second
        // count would mean that the press got through the curtain to the button.
        game.Run(0.05);
        game.Press();
        game.Release();
        game.WaitFor("CustomPlayers");
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("https://games.test/zorvanta")]
    [InlineData("")]
    public void AnOutdatedVersionLinksToTheStorePageIfThereIsOne(string page)
    {
        using var game = new TestGame(new GameSettings { StorePage = page });
        game.Arrive();
        game.SceneController.Go(StartScenes.UpgradeApp, atOnce: true);
        game.WaitFor("UpgradeApp");
        var button = game.Scene.GetInTree<UpgradeApplicationView>().Single().UpgradeButton;
        Assert.Equal(page.Length > 0, button.IsActive);
        if (button.IsActive) game.Click(button);
        // Without a page the list of opened pages is empty and joins to an empty text, so one
        // assertion serves both rows.
        Assert.Equal(page, string.Concat(game.Machine.OpenedPages));
    }

    [Fact]
    public void LoggingOutTwiceLogsInOneNewGuestWhateverSceneComes()
    {
        using var game = new TestGame();
        game.Arrive();
        game.Server.Requests.Clear();
        game.LoggedOut.Send();
        game.LoggedOut.Send();
        game.SceneController.Go(LobbyScenes.Home);
        // Three seconds leave room for a second guest request to show up, if the repeated log-out
        // caused one.
        game.Run(3);
        Assert.Equal(["guest"], game.Server.Requests);
        game.Server.Disconnect("application_network_error");
        game.LoggedOut.Send();
        game.Run(3);
        // After a lost connection the game must connect again before it can ask for a guest.
        Assert.Equal(["guest", "connect", "guest"], game.Server.Requests);
    }
}
