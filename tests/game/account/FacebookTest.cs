using Zorvanta.Contract;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Account;

public sealed class FacebookTest : FacebookScene
{
    [Fact]
    public void ANewPlayerChoosesANameAndIsTheSameOnAnotherComputer()
    {
        Game.Get<Session>().Logout();
        Game.WaitFor("Login");
        Game.Click(Trans.Login.LoginWithFacebook);
        Facebook.Accept(ReadCode(Game), "100");
        Game.WaitToRead(Trans.Login.RegisterOnToPlay);
        Game.Fill(Trans.Login.error_nick, "Anna");
        Game.Click(Trans.Login.REGISTER);
        Game.RunUntil(() => PlayerOf(Game)?.Username == "Anna", "log-in of Anna");
        Game.WaitFor("Home");
        Assert.False(PlayerOf(Game)!.HasPassword);

        using var other = Open(Game);
        other.WaitFor("Home");
        other.Get<LiveRegisterLauncher>().LaunchLogin();
        other.Run(0.5);
        other.Click(Trans.Login.LoginWithFacebook);
        Facebook.Accept(ReadCode(other), "100");
        // The guest on that computer is told that the profile already has an account.
        other.WaitToRead(Trans.Login.already_facebook_account_user);
        other.Click(Trans.Login.accept_autologin_facebook_account_user);
        other.RunUntil(() => PlayerOf(other)?.Username == "Anna", "log-in of Anna");
        Assert.Equal(PlayerOf(Game)!.UserId, PlayerOf(other)!.UserId);
    }

    [Fact]
    public void AGuestWhoLinksKeepsTheAccount()
    {
        string guest = PlayerOf(Game)!.UserId;
        Game.Get<LiveRegisterLauncher>().LaunchLiveRegister();
        Game.Run(0.5);
        Game.Click(Trans.Login.LoginWithFacebook);
        Facebook.Accept(ReadCode(Game), "100");
        Game.RunUntil(() => Game.Get<ILoaderPanelLauncher>().IsShown, "question to the server");
        Game.WaitToRead(Trans.Login.facebook_linked);
        Assert.False(Game.Get<ILoaderPanelLauncher>().IsShown);
        Assert.Equal(guest, PlayerOf(Game)!.UserId);
        Assert.False(Game.CanClick(Trans.Login.LoginWithFacebook));
        // The guest can still choose a name.
        Game.Press(Key.Escape);
        Game.Run(1);
        Assert.True(Game.CanClick(Trans.Login.REGISTER));

        Game.Get<Session>().Logout();
        Game.WaitFor("Login");
        Game.Click(Trans.Login.LoginWithFacebook);
        Facebook.Accept(ReadCode(Game), "100");
        Game.RunUntil(() => PlayerOf(Game)?.UserId == guest, "the same account");
    }

    [Fact]
    public void AfterANewPasswordAPlayerReadsThatTheyCanLinkFacebookAgain()
    {
        Game.Get<ISmartfoxServerMediator>().SubmitBindEmailAccountToGuest(
            new() { Username = "Anna", Email = "anna@example.org", Password = "secret-1" });
        Game.RunUntil(() => PlayerOf(Game)?.Username == "Anna", "name");
        LinkAs("100");
        Game.Get<HomeMenu>().Open(HomePlace.Settings);
        Game.Run(1);
        Assert.False(Game.CanClick(Trans.Login.live_confirm_account_facebook_button));

        Game.Click(Trans.Settings.Password);
        Game.Run(0.5);
        Game.Type("secret-1");
        Game.Press(Key.Tab);
        Game.Type("secret-2");
        Game.Press(Key.Enter);
        Game.WaitToRead(Trans.Settings.PasswordModifiedAndUnlinked);
        Game.Run(1);
        Game.Click(Trans.Login.live_confirm_account_facebook_button);
        Facebook.Accept(ReadCode(Game), "100");
        Game.WaitToRead(Trans.Login.facebook_linked);
    }

    [Fact]
    public void AFacebookIdWithoutItsTokenOpensNoAccount()
    {
        LinkAs("100");
        string guest = PlayerOf(Game)!.UserId;
        using var other = Open(Game);
        other.WaitFor("Home");
        string stranger = PlayerOf(other)!.UserId;
        var server = other.Get<ISmartfoxServerMediator>();
        // A token of the same profile, but issued to another application.
        server.SubmitFacebookLogin(new() { Id = "100", AccessToken = Facebook.IssueToken("100", app: "666") });
        other.WaitToRead(Trans.Login.error_facebook);
        // A token counts only for its own profile, whatever ID is sent with it.
        server.SubmitFacebookLogin(new() { Id = "100", AccessToken = Facebook.IssueToken("200") });
        other.WaitToRead(Trans.Login.RegisterOnToPlay);
        Assert.Equal(stranger, PlayerOf(other)!.UserId);
        Assert.Equal(guest, PlayerOf(Game)!.UserId);

        Game.Server!.Operator.Run($"close {PlayerOf(Game)!.Username}");
        server.SubmitFacebookLogin(new() { AccessToken = Facebook.IssueToken("100") });
        other.WaitToRead(Trans.Login.error_login_user_disabled);
    }

    [Fact]
    public void AGuestStaysLoggedInWhenFacebookDeclinesOrDoesNotAnswer()
    {
        string guest = PlayerOf(Game)!.UserId;
        Game.Get<LiveRegisterLauncher>().LaunchLogin();
        Game.Run(0.5);
        Game.Click(Trans.Login.LoginWithFacebook);
        Facebook.Decline(ReadCode(Game));
        Game.RunUntil(() => !Game.Reads(Trans.Login.facebook_copy_code), "end of the log-in");

        Game.Click(Trans.Login.LoginWithFacebook);
        ReadCode(Game);
        Game.Press(Key.Escape);
        Game.RunUntil(() => !Game.Reads(Trans.Login.facebook_copy_code), "end of the log-in");

        Facebook.IsSilent = true;
        Game.Click(Trans.Login.LoginWithFacebook);
        Game.WaitToRead(Trans.Login.error_facebook);
        Game.Get<ISmartfoxServerMediator>().SubmitFacebookLogin(new() { AccessToken = Facebook.IssueToken("100") });
        Game.WaitToRead(Trans.Login.error_facebook_silent);
        Assert.Equal(guest, PlayerOf(Game)!.UserId);
    }

    [Fact]
    public void APlayerWhoCancelsTheLogInIsNotLedToWhatNeedsAnAccount()
    {
        // The server may refuse another guest account. The player then has none.
        Game.Get<ISession>().SavePlayer(new(new() { username = "guest" }, GameZone.Carambole));
        bool isLedThere = false;
        Game.Get<LiveRegisterLauncher>().LaunchLiveRegister(LiveRegisterLauncher.CHALLENGE_REASON, () => isLedThere = true);
        Game.Run(1);
        Game.Click(Trans.Login.LoginWithFacebook);
        ReadCode(Game);
        for (int panel = 0; panel < 2; panel++)
        {
            Game.Press(Key.Escape);
            Game.Run(1);
        }
        Assert.True(Game.Get<IPanelLoader>().IsBufferEmpty());

        Game.Get<ISceneController>().Go(LobbyScenes.Home);
        Game.Run(5);
        Assert.False(isLedThere);
    }

    [Theory]
    [InlineData("device/login")]
    [InlineData("device/login_status")]
    public void AnUnreadableErrorOfFacebookEndsTheLogIn(string path)
    {
        Facebook.Distort = asked => asked == path ? """{"error":"unknown"}""" : null;
        Game.Get<IFacebookGateaway>().Login();
        Game.WaitToRead(Trans.Login.error_facebook);
        Game.RunUntil(() => !Game.Reads(Trans.Login.facebook_copy_code), "end of the log-in");
    }
}
