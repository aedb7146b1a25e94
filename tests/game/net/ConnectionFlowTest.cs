using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Net;

public sealed class ConnectionFlowTest
{
    [Fact]
    public void PlayerComesBackByHimselfWhenTheServerDoes()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        Assert.True(game.Get<Session>().Player!.IamGuest());
        game.LoginAs("Anna");

        game.KillServer();
        game.WaitFor("ReconnectionScene");
        WaitForText(game, Trans.Reconnection.RECONNECT);

        game.StartServer();
        game.WaitFor("Home");
        Assert.Equal("Anna", game.Get<Session>().Player!.Username);
        Assert.Equal("Anna", Assert.Single(game.Server!.Sessions).User!.Name);
    }

    [Fact]
    public void WithoutAServerThePlayerIsToldWhatToDo()
    {
        using var game = new OnlineGame(isServerThere: false);
        game.WaitFor("ReconnectionScene");
        WaitForText(game, Trans.Reconnection.CONNECTION_FAIL);

        game.StartServer();
        game.Host.Click(Button(game.Host.Stage.Scene!, Trans.Reconnection.RECONNECT));
        game.Host.RunUntil(game.Get<ISmartfoxServerMediator>().IsConnected, "connection after a press", atMost: 1);
    }

    [Fact]
    public void LoginElsewhereEndsThisOneForGood()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.LoginAs("Anna");

        game.Server!.Sessions.Single().Disconnect(DisconnectionTypes.USER_LOGIN);
        game.WaitFor("ReconnectionScene");
        game.Host.Run(20);
        Assert.Contains(Trans.Reconnection.logged_in_other_device, Texts(game.Host.Stage.Scene!));
        Assert.Empty(game.Server.Sessions);

        game.Host.Click(Button(game.Host.Stage.Scene!, Trans.Reconnection.login_new_user));
        game.WaitFor("Home");
        Assert.True(game.Get<Session>().Player!.IamGuest());
    }

    [Fact]
    public void SecretsStayAwayFromLinesWithListeners()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.LoginAs("Anna");
        game.IsOverheard = true;
        game.KillServer();
        game.StartServer();

        game.Host.RunUntil(() => game.Server!.Sessions.Any(session => session.User != null), "log-in");
        Assert.True(game.Server!.Sessions.Single().IsGuest);
        int warnings = game.Host.Warnings.Count();
        game.Get<ISmartfoxServerMediator>().SubmitConfirmAccountByEmail(new() { Email = "anna@example.org", Password = "secret" });
        Assert.Equal(warnings + 1, game.Host.Warnings.Count());
    }

    [Fact]
    public void LogoutMakesAGuestOnTheSameConnection()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.LoginAs("Anna");
        var connection = game.Server!.Sessions.Single();

        game.Get<Session>().Logout();
        game.Host.RunUntil(() => game.Get<Session>().Player?.IamGuest() == true, "new guest");

        Assert.Same(connection, game.Server.Sessions.Single());
        Assert.True(connection.IsGuest);
    }

    [Fact]
    public void WhoLeavesTheTableForLongLosesHisPlace()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.Host.Machine.IsInBackground = true;
        game.Host.Run(40);
        Assert.Equal("Home", game.Scene);

        game.Host.Machine.IsInBackground = false;
        game.Host.Run(1);
        game.SitAtATable();
        game.Host.Machine.IsInBackground = true;
        game.Host.Run(29);
        Assert.True(game.Get<ISmartfoxServerMediator>().IamPlayingOnlineMatch());

        game.WaitFor("ReconnectionScene");
        WaitForText(game, Trans.Reconnection.application_on_background_on_Webgl);
    }

    [Fact]
    public void SlowLineIsShownAfterAWhile()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        var sign = game.Host.Stage.Kept.GetInTree<BadSignalView>().Single().Container;
        game.IsServerSlow = true;
        game.Host.Run(9);
        Assert.True(sign.Alpha > 0.5f);

        game.IsServerSlow = false;
        game.Host.Run(15);
        Assert.Equal(0, sign.Alpha);
    }

    [Fact]
    public void ImpatientPressesMakeOneAttemptEach()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.KillServer();
        game.Get<ISmartfoxServerMediator>().UpdateDisconnectReason(DisconnectionTypes.GAME_ERROR);
        game.WaitFor("ReconnectionScene");
        game.IsLineSilent = true;
        var view = game.Host.Stage.Scene!.GetInTree<ReconnectButtonView>().Single();
        for (int press = 0; press < 5; press++)
        {
            view.OnPressReconnect();
            game.Host.Run(0.1);
        }
        Assert.Equal(5, game.Attempts);

        game.Host.Run(16.5);
        Assert.Equal(7, game.Attempts);
    }

    [Fact]
    public void SilentLineIsGivenUp()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.LoginAs("Anna");
        game.Host.Run(30);
        Assert.Equal("Home", game.Scene);

        game.IsServerStuck = true;
        game.Host.RunUntil(() => game.Scene == "ReconnectionScene", "end of the silent line", atMost: 15);
        Assert.Equal(DisconnectionTypes.APPLICATION_NETWORK_ERROR, game.Get<ISmartfoxServerMediator>().DisconnectionReason);
    }

    /// <param name="time">The line is looked at every five seconds.</param>
    [Theory]
    [InlineData(30)]
    [InlineData(32)]
    public void WhoTakesHisTimeToLogInIsNotThrownOut(int time)
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.Host.Stage.Scenes[SceneController.LOGIN_SCENE_NAME] = () => new DisplayObject("Login");
        game.KillServer();
        game.StartServer();
        game.WaitFor(SceneController.LOGIN_SCENE_NAME);
        game.Host.Run(time);

        game.LoginAs("Anna");
        var connection = game.Server!.Sessions.Single();
        game.Host.Run(10);
        Assert.Same(connection, Assert.Single(game.Server.Sessions));
    }

    [Fact]
    public void ServerTellsItsTimeAndItsMaintenance()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");

        DateTime? time = null;
        game.Get<IServerDatetimeProvider>().Request(answer => time = answer);
        game.Host.Run(0.1);
        Assert.Equal(game.Host.Clock.GetUtcNow().UtcDateTime, time!.Value, TimeSpan.FromSeconds(0.2));

        game.Server!.AnnounceMaintenance();
        game.Host.Run(2);
        var notice = game.Host.Stage.Kept.GetInTree<ServerUnderMaintenanceView>().Single().Object;
        Assert.Contains(Trans.Notifications.UNDER_MAINTENANCE, Texts(notice));
        game.Host.Click(Button(notice, Trans.Buttons.ACCEPT));
        Assert.Empty(Texts(notice));
    }

    static void WaitForText(OnlineGame game, string text) =>
        game.Host.RunUntil(() => Texts(game.Host.Stage.Scene!).Contains(text), $"text \"{text}\"", atMost: 15);

    static IEnumerable<string> Texts(DisplayObject subject) =>
        subject.GetInTree<Label>().Where(label => label.IsShown).Select(label => label.Text);

    static DisplayObject Button(DisplayObject subject, string caption) =>
        subject.GetInTree<Label>().First(label => label.Text == caption).Object.GetAbove<Button>()!.Object;
}
