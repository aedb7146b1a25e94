using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Net;

public sealed class ConnectionFlowTest
{
    [Fact]
    public void TheGameReconnectsWhenTheServerIsBack()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        Assert.True(game.Get<Session>().Player!.IamRegisteredGuest());
        game.LoginAs("Anna");

        game.KillServer();
        game.WaitFor("ReconnectionScene");
        game.WaitToRead(Trans.Reconnection.RECONNECT);

        game.StartServer();
        game.WaitFor("Home");
        Assert.Equal("Anna", game.Get<Session>().Player!.Username);
        Assert.Equal("Anna", Assert.Single(game.Server!.Sessions).User!.Name);
    }

    [Fact]
    public void PlayersShareOneServerAndOneClock()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Assert.Equal(["Anna", "Ben"], anna.Server!.Sessions.Select(session => session.User!.Name).Order());

        ben.Click(Trans.HomeButtons.PLAY);
        ben.WaitFor("CustomVenue");
        Assert.Equal("Home", anna.Scene);
        Assert.True(anna.Reads(Trans.HomeButtons.PLAY));
    }

    [Fact]
    public void WithoutAServerThePlayerIsToldWhatToDo()
    {
        using var game = new OnlineGame(isServerThere: false, isWhole: false);
        game.WaitFor("ReconnectionScene");
        game.WaitToRead(Trans.Reconnection.CONNECTION_FAIL);

        game.StartServer();
        game.Click(Trans.Reconnection.RECONNECT);
        game.RunUntil(game.Get<ISmartfoxServerMediator>().IsConnected, "connection after a press", atMost: 1);
    }

    [Fact]
    public void APlayerReadsThatTheServerHasFailedToDoSomething()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Server!.Sessions.Single().Disconnect(DisconnectionTypes.SERVER_ERROR);
        game.RunUntil(() => game.Scene == "ReconnectionScene", "reconnection");
        game.WaitFor("Home");
        Assert.True(game.Reads(Trans.Login.error_unexpected));
    }

    [Fact]
    public void ALoginElsewhereEndsThisSessionForGood()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.LoginAs("Anna");

        game.Server!.Sessions.Single().Disconnect(DisconnectionTypes.USER_LOGIN);
        game.WaitFor("ReconnectionScene");
        game.Run(20);
        Assert.True(game.Reads(Trans.Reconnection.logged_in_other_device));
        Assert.Empty(game.Server.Sessions);

        game.Click(Trans.Reconnection.login_new_user);
        game.WaitFor("Login");
        game.Click(Trans.Login.PlayAsGuest);
        game.WaitFor("Home");
        Assert.True(game.Get<Session>().Player!.IamRegisteredGuest());
    }

    [Fact]
    public void ALoginWithoutAReadableAnswerIsTriedAnew()
    {
        using var game = new OnlineGame(isWhole: false);
        game.RunUntil(game.Get<ISmartfoxServerMediator>().IsConnected, "connection");
        game.IsServerStuck = true;
        game.RunUntil(() => game.Scene == "ReconnectionScene", "reconnection");
        game.IsServerStuck = false;
        game.WaitFor("Home");

        game.Get<SmartfoxServerConnector>().LoginAnswered.Send(new() { [LoginResult.Key] = "{" });
        game.RunUntil(() => game.Scene == "ReconnectionScene", "reconnection");
        game.WaitFor("Home");
    }

    [Fact]
    public void ANewServerVersionAsksForAnUpdateAfterAReconnection()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Cut(1);
        game.RunUntil(() => game.Scene == "ReconnectionScene", "reconnection");
        game.RunUntil(game.Get<ISmartfoxServerMediator>().IsConnected, "connection");
        game.Get<SmartfoxServerConnector>().LoginAnswered.Send(
            new() { [LoginResult.Key] = """{"errors":["LOGIN_ERROR_MIN_CLIENT_VERSION"]}""" });
        game.WaitFor("UpgradeApp");
    }

    [Fact]
    public void RepeatedDisconnectionsMeanLongerWaits()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        var visits = new HashSet<object>();
        for (int i = 0; i < 1200; i++)
        {
            foreach (var session in game.Server!.Sessions.Where(session => session.User != null).ToArray())
            {
                visits.Add(session);
                session.Disconnect("kicked");
            }
            game.Run(0.1);
        }
        Assert.InRange(visits.Count, 6, 12);
    }

    /// <param name="seconds">How long the connection can't be restored.</param>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(4, 6)]
    public void TheGameReconnectsBeforeTheServerPlaysForThePlayer(double seconds, int atMost)
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        var server = game.Get<ISmartfoxServerMediator>();
        for (int i = 0; i < 10; i++)
        {
            game.Cut(seconds);
            game.RunUntil(() => !server.IsLoggedIn, "break");
            game.RunUntil(() => server.IsLoggedIn, "way back", atMost);
            game.Run(1);
        }
    }

    [Fact]
    public void AConnectionLostWhileMinimizedIsRestoredWithTheWindow()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Machine.IsInBackground = true;
        game.Run(1);
        game.Cut(0);
        game.Run(20);
        Assert.Equal("ReconnectionScene", game.Scene);
        game.Machine.IsInBackground = false;
        game.RunUntil(game.Get<ISmartfoxServerMediator>().IsConnected, "connection", atMost: 1);
        game.WaitFor("Home");
    }

    [Fact]
    public void HowAMatchEndedIsStillToldIfTheConnectionBreaksRightAfterTheLogin()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        anna.Cut(10);
        anna.Run(1);
        ben.Get<IMatchServer>().RequestQuitMatch();
        anna.RunUntil(() => anna.Get<ISession>().Player!.MissedMatches.Count > 0, "log-in");
        int coins = anna.Get<ISession>().Player!.MissedMatches.Single().coins;
        anna.Cut(0);
        anna.WaitToRead(Trans.Vars(Trans.Reconnection.missed_match_won, ("player", "Ben"), ("coins", $"{coins}")));
    }

    [Fact]
    public void SecretsAreNotSentOverUnencryptedConnections()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.LoginAs("Anna");
        game.IsUnencrypted = true;
        game.KillServer();
        game.StartServer();

        game.RunUntil(() => game.Server!.Sessions.Any(session => session.User != null), "log-in");
        Assert.True(game.Server!.Sessions.Single().IsGuest);
        int warnings = game.Warnings.Count();
        game.Get<ISmartfoxServerMediator>().SubmitConfirmAccountByEmail(new()
        {
            Email = "anna@example.org",
            Password = "secret",
        });
        Assert.Equal(warnings + 1, game.Warnings.Count());
    }

    [Fact]
    public void LogoutLeadsBackToTheGuestOfThisComputer()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        string guest = game.Get<Session>().Player!.Username;
        game.LoginAs("Anna");
        var connection = game.Server!.Sessions.Single();

        game.Get<Session>().Logout();
        game.WaitFor("Login");
        game.Click(Trans.Login.PlayAsGuest);
        game.RunUntil(() => game.Get<Session>().Player?.Username == guest, "log-in of the guest");

        Assert.Same(connection, game.Server.Sessions.Single());
    }

    [Fact]
    public void AfterALogoutAReconnectionLogsNobodyIn()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Get<Session>().Logout();
        game.WaitFor("Login");
        for (int restart = 0; restart < 2; restart++)
        {
            game.KillServer();
            game.WaitFor("ReconnectionScene");
            game.StartServer();
            game.WaitFor("Login");
            game.Run(3);
            Assert.True(game.Get<Session>().Player!.IamGuest());
            Assert.Equal("Login", game.Scene);
        }
    }

    [Fact]
    public void LeavingTheWindowForLongEndsAnOnlineMatch()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Machine.IsInBackground = true;
        game.Run(40);
        Assert.Equal("Home", game.Scene);

        game.Machine.IsInBackground = false;
        game.Run(1);
        game.BeginMatch();
        game.Machine.IsInBackground = true;
        game.Run(29);
        Assert.True(game.Get<ISmartfoxServerMediator>().IamPlayingOnlineMatch());

        game.WaitFor("ReconnectionScene");
        game.WaitToRead(Trans.Reconnection.application_on_background_on_Webgl);
    }

    [Fact]
    public void ASlowConnectionIsShownAfterAWhile()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        var sign = game.Stage.Kept.GetInTree<BadSignalView>().Single().Container;
        game.IsServerSlow = true;
        game.RunUntil(() => sign.Alpha > 0.5f, "sign", atMost: 20);

        game.IsServerSlow = false;
        game.Run(15);
        Assert.Equal(0, sign.Alpha);
    }

    [Fact]
    public void EachPressOfReconnectMakesOneAttempt()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.KillServer();
        game.Get<ISmartfoxServerMediator>().UpdateDisconnectReason(DisconnectionTypes.GAME_ERROR);
        game.WaitFor("ReconnectionScene");
        game.IsLineSilent = true;
        var view = game.Stage.Scene!.GetInTree<ReconnectButtonView>().Single();
        for (int press = 0; press < 5; press++)
        {
            view.OnPressReconnect();
            game.Run(0.1);
        }
        Assert.Equal(5, game.Attempts);

        game.Run(16.5);
        Assert.Equal(7, game.Attempts);
    }

    [Fact]
    public void ASilentConnectionIsGivenUp()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.LoginAs("Anna");
        game.Run(30);
        Assert.Equal("Home", game.Scene);

        game.IsServerStuck = true;
        game.RunUntil(() => game.Scene == "ReconnectionScene", "end of the silent connection", atMost: 15);
        Assert.Equal(DisconnectionTypes.APPLICATION_NETWORK_ERROR, game.Get<ISmartfoxServerMediator>().DisconnectionReason);
    }

    /// <summary>The player has logged out, and chooses how to continue.</summary>
    [Fact]
    public void ASilentConnectionOfAVisitorIsGivenUp()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Get<Session>().Logout();
        game.WaitFor(StartScenes.Login);
        game.Run(3);
        game.Line!.IsDead = true;
        game.Click(Trans.Login.PlayAsGuest);
        game.RunUntil(() => game.Scene == "ReconnectionScene", "end of the silent connection", atMost: 40);
        game.WaitFor(StartScenes.Login);
        game.Click(Trans.Login.PlayAsGuest);
        game.WaitFor("Home");
    }

    [Fact]
    public void AConnectionWithoutAnAnswerToTheHandshakeIsGivenUp()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.IsServerStuck = true;
        game.Cut(0);
        game.RunUntil(() => game.Line!.IsOpen, "attempt");
        game.RunUntil(() => !game.Line!.IsOpen, "end of the silent connection", atMost: 11);
        game.IsServerStuck = false;
        game.WaitFor("Home");
    }

    [Fact]
    public void AConnectionThatFallsSilentOnTheWayBackToAMatchIsGivenUp()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.BeginMatch();
        game.Cut(0.5);
        game.RunUntil(() => game.Scene == "ReconnectionScene", "reconnection");
        game.RunUntil(() => game.Get<ISmartfoxServerMediator>().IsLoggedIn, "log-in");
        game.IsServerStuck = true;
        game.RunUntil(() => !game.Line!.IsOpen, "end of the silent connection", atMost: 15);
        game.IsServerStuck = false;
        game.RunUntil(() => game.Scene == "Match", "table");
    }

    /// <param name="time">The game checks the connection every five seconds.</param>
    [Theory]
    [InlineData(30)]
    [InlineData(32)]
    public void TakingLongToLogInDoesntEndTheConnection(int time)
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");
        game.Stage.Scenes[StartScenes.Login] = () => new DisplayObject("Login");
        game.Get<Session>().Logout();
        game.WaitFor(StartScenes.Login);
        game.Run(time);

        game.LoginAs("Anna");
        var connection = game.Server!.Sessions.Single();
        game.Run(10);
        Assert.Same(connection, Assert.Single(game.Server.Sessions));
    }

    [Fact]
    public void TheServerReportsItsTimeAndItsMaintenance()
    {
        using var game = new OnlineGame(isWhole: false);
        game.WaitFor("Home");

        DateTime? time = null;
        game.Get<IServerDatetimeProvider>().Request(answer => time = answer);
        game.Run(0.1);
        Assert.Equal(game.Clock.GetUtcNow().UtcDateTime, time!.Value, TimeSpan.FromSeconds(0.2));

        game.Server!.AnnounceMaintenance();
        game.Run(2);
        Assert.True(game.Reads(Trans.Notifications.UNDER_MAINTENANCE));
        game.Click(Trans.Buttons.ACCEPT);
        game.Run(1);
        Assert.False(game.Reads(Trans.Notifications.UNDER_MAINTENANCE));
    }
}
