/*
 * Drives the developers' tools through a whole headless game: who sees the debug console, what its
 * buttons do, and where a developer may end a match by a button. The console test logs in, works
 * through the panel in one sitting, and logs in again as somebody else. Its steps build on each
 * other, because later checks rely on lines traced and buttons pressed earlier.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class DeveloperConsoleTest
{
    [Theory]
    [InlineData("Ana", "", true)]
    [InlineData("leo", "", false)]
    [InlineData("leo", "127.0.0.1", true)]
    public void IsShownToTheDevelopersNamedInTheSettings(string player, string server, bool isShown)
    {
        // Ana matches the account "ana", so case does not count. Leo is in no list and sees the
        // console only where DeveloperServerName equals ServerName.
        using var game = new TestGame(
            new GameSettings { ServerName = "127.0.0.1", DeveloperAccounts = ["ana"], DeveloperServerName = server });
        // Traced before the game arrives, to show later that the console also lists what was
        // logged before it was opened.
        game.Get<Log>().Trace("from before");
        game.Arrive();
        var console = game.Stage.Kept.GetInTree<DebuggerTracerView>().Single();
        Assert.False(console.Object.IsActive);
        game.LogIn(player);
        Assert.Equal(isShown, console.Object.IsActive);
        if (!isShown) return;
        game.Run(0.1);
        game.Click(console.Object.Find("Button")!);
        Assert.True(game.Reads("Engine: 4.0.0 - App: "));
        Assert.True(game.Reads("from before"));
        game.Click("Sending ON");
        Assert.True(game.Reads("Sending OFF"));
        Assert.False(game.Get<SmartfoxServerConnector>().IsSending);
        // A sprite without an atlas, which the "No atlas" button has to list by the name of its
        // object.
        game.Scene.Add(new DisplayObject("Loose") { Components = { new Sprite() } });
        game.Click("No atlas");
        game.Run(0.1);
        Assert.True(game.Reads("Loose"));
        // A hundred lines push the early one out of view; the Home key then has to bring it back.
        for (int line = 1; line <= 100; line++) game.Get<Log>().Trace($"line {line}");
        game.Run(0.1);
        Assert.True(game.Reads("line 100") && !game.Reads("from before"));
        game.Press(Key.Home);
        game.Run(0.1);
        Assert.True(game.Reads("from before"));
        game.Click("Clear assets");
        game.Click("Outlines");
        game.Draw().Dispose();
        // A second log-in during the same run has to hide the console again, unless the server
        // makes everybody a developer.
        game.LogIn("leo");
        Assert.Equal(server.Length > 0, console.Object.IsActive);
    }

    [Fact]
    public void IsNotThereWithoutASetting()
    {
        using var game = new TestGame();
        Assert.Empty(game.Stage.Kept.GetInTree<DebuggerTracerView>());
    }

    [Fact]
    public void ADeveloperCanWinOrLoseOnlyOfflineMatchesByAButton()
    {
        var settings = new GameSettings { Zone = GameZone.EightBall, DeveloperAccounts = ["anna"] };
        using var game = new OnlineGame(settings: settings).EnterAs("Anna");
        foreach (var (button, result) in ((string, string)[])[("Win", Trans.Winner.YOU_WON), ("Lose", Trans.Winner.YOU_LOSE)])
        {
            game.Get<OfflineMatchStarter>().Start();
            game.WaitFor("Match");
            OpenOptions();
            game.Click(button);
            game.WaitToRead(result);
            game.Get<ISceneController>().Go(LobbyScenes.Home);
            game.WaitFor("Home");
        }

        game.BeginMatch();
        game.WaitFor("Match");
        OpenOptions();
        // The draw button proves that the options are open; without it, the missing "Win" below
        // would prove nothing.
        Assert.True(game.CanClick(Trans.Game.PROPOSER_DRAW_TITLE));
        Assert.False(game.Reads("Win"));

        void OpenOptions()
        {
            game.Stage.Scene!.GetInTree<OptionsGameLayerView>().Single().Toogle();
            game.Run(0.5);
        }
    }
}
