using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Server.Facebook;

namespace Zorvanta.Game.Tests.Account;

/// <summary>The real game and the real server, with a local stand-in for Facebook that answers both.</summary>
public sealed class FacebookTest : IDisposable
{
    readonly FacebookStandIn facebook = new();
    readonly FacebookGraph graph;
    readonly OnlineGame game;

    /// <summary>The number of browser dialogs that the player has completed.</summary>
    int finished;

    public FacebookTest()
    {
        graph = new(new(FacebookStandIn.App, FacebookStandIn.Secret, FacebookStandIn.ClientToken), new(facebook.Graph));
        game = Open();
        game.Server!.Offer(graph);
        game.WaitFor("Home");
    }

    public void Dispose()
    {
        game.Dispose();
        graph.Dispose();
        facebook.Dispose();
    }

    [Fact]
    public void ANewPlayerChoosesANameAndIsTheSameOnAnotherComputer()
    {
        game.Get<Session>().Logout();
        game.WaitFor("Login");
        game.Click(Trans.Login.LoginWithFacebook);
        facebook.Accept(ReadCode(game), "100");
        game.WaitToRead(Trans.Login.RegisterOnToPlay);
        game.Fill(Trans.Login.error_nick, "Anna");
        game.Click(Trans.Login.REGISTER);
        game.RunUntil(() => PlayerOf(game)?.Username == "Anna", "log-in of Anna");
        game.WaitFor("Home");
        Assert.False(PlayerOf(game)!.HasPassword);

        using var other = Open(game);
        other.WaitFor("Home");
        other.Get<LiveRegisterLauncher>().LaunchLogin();
        other.Run(0.5);
        other.Click(Trans.Login.LoginWithFacebook);
        facebook.Accept(ReadCode(other), "100");
        // The guest on that computer is told that the profile already has an account.
        other.WaitToRead(Trans.Login.already_facebook_account_user);
        other.Click(Trans.Login.accept_autologin_facebook_account_user);
        other.RunUntil(() => PlayerOf(other)?.Username == "Anna", "log-in of Anna");
        Assert.Equal(PlayerOf(game)!.UserId, PlayerOf(other)!.UserId);
    }

    [Fact]
    public void AGuestWhoLinksKeepsTheAccount()
    {
        string guest = PlayerOf(game)!.UserId;
        game.Get<LiveRegisterLauncher>().LaunchLiveRegister();
        game.Run(0.5);
        game.Click(Trans.Login.LoginWithFacebook);
        facebook.Accept(ReadCode(game), "100");
        game.WaitToRead(Trans.Login.facebook_linked);
        Assert.Equal(guest, PlayerOf(game)!.UserId);
        Assert.False(game.CanClick(Trans.Login.LoginWithFacebook));
        // The guest can still choose a name.
        game.Press(Key.Escape);
        game.Run(1);
        Assert.True(game.CanClick(Trans.Login.REGISTER));

        game.Get<Session>().Logout();
        game.WaitFor("Login");
        game.Click(Trans.Login.LoginWithFacebook);
        facebook.Accept(ReadCode(game), "100");
        game.RunUntil(() => PlayerOf(game)?.UserId == guest, "the same account");
    }

    [Fact]
    public void AFacebookIdWithoutItsTokenOpensNoAccount()
    {
        LinkAs("100");
        string guest = PlayerOf(game)!.UserId;
        using var other = Open(game);
        other.WaitFor("Home");
        string stranger = PlayerOf(other)!.UserId;
        var server = other.Get<ISmartfoxServerMediator>();
        // A token of the same profile, but issued to another application.
        server.SubmitFacebookLogin(new() { Id = "100", AccessToken = facebook.IssueToken("100", app: "666") });
        other.WaitToRead(Trans.Login.error_facebook);
        // A token counts only for its own profile, whatever ID is sent with it.
        server.SubmitFacebookLogin(new() { Id = "100", AccessToken = facebook.IssueToken("200") });
        other.WaitToRead(Trans.Login.RegisterOnToPlay);
        Assert.Equal(stranger, PlayerOf(other)!.UserId);
        Assert.Equal(guest, PlayerOf(game)!.UserId);

        game.Server!.Operator.Run($"close {PlayerOf(game)!.Username}");
        server.SubmitFacebookLogin(new() { AccessToken = facebook.IssueToken("100") });
        other.WaitToRead(Trans.Login.error_login_user_disabled);
    }

    [Fact]
    public void OnlyInvitationsThatFacebookConfirmsCount()
    {
        LinkAs("100");
        var server = game.Get<ISmartfoxServerMediator>();
        string[] invented = [.. Enumerable.Range(500, 50).Select(id => $"{id}")];
        server.SubmitFacebookInvite(new() { RequestId = "999", Ids = [.. invented] });
        Assert.Equal(0, CountInvited());
        // This invitation was sent by another player.
        server.SubmitFacebookInvite(new() { RequestId = facebook.Invite("200", invented), Ids = [.. invented] });
        Assert.Equal(0, CountInvited());

        string[] friends = [.. Enumerable.Range(1, 9).Select(id => $"{id}")];
        InviteInBrowser(friends);
        InviteInBrowser(friends);
        Assert.Equal(9, CountInvited());
        Assert.DoesNotContain(PlayerOf(game)!.Gifts, gift => gift.name == GiftType.FACEBOOK_INVITE_APP_10_FRIENDS);

        InviteInBrowser("10");
        Assert.Equal(10, CountInvited());
        long account = long.Parse(PlayerOf(game)!.UserId);
        int coins = game.Server!.Coins.Balance(account);
        var gift = Assert.Single(PlayerOf(game)!.Gifts, gift => gift.name == GiftType.FACEBOOK_INVITE_APP_10_FRIENDS);
        server.RequestOpenUserGift(new() { GiftId = gift.id });
        server.RequestOpenUserGift(new() { GiftId = gift.id });
        game.Run(1);
        Assert.Equal(coins + 500, game.Server.Coins.Balance(account));
    }

    [Fact]
    public void AGuestStaysLoggedInWhenFacebookDeclinesOrDoesNotAnswer()
    {
        string guest = PlayerOf(game)!.UserId;
        game.Get<LiveRegisterLauncher>().LaunchLogin();
        game.Run(0.5);
        game.Click(Trans.Login.LoginWithFacebook);
        facebook.Decline(ReadCode(game));
        game.RunUntil(() => !game.Reads(Trans.Login.facebook_copy_code), "end of the log-in");

        game.Click(Trans.Login.LoginWithFacebook);
        ReadCode(game);
        game.Press(Key.Escape);
        game.RunUntil(() => !game.Reads(Trans.Login.facebook_copy_code), "end of the log-in");

        facebook.IsSilent = true;
        game.Click(Trans.Login.LoginWithFacebook);
        game.WaitToRead(Trans.Login.error_facebook);
        game.Get<ISmartfoxServerMediator>().SubmitFacebookLogin(new() { AccessToken = facebook.IssueToken("100") });
        game.WaitToRead(Trans.Login.error_facebook_silent);
        Assert.Equal(guest, PlayerOf(game)!.UserId);
    }

    static SessionPlayer? PlayerOf(OnlineGame game) => game.Get<ISession>().Player;

    /// <summary>Copies the code that the player has to type into Facebook's page.</summary>
    static string ReadCode(OnlineGame game)
    {
        game.WaitToRead(Trans.Login.facebook_copy_code);
        game.Run(0.5);
        game.Click(Trans.Login.facebook_copy_code);
        return game.Machine.Clipboard;
    }

    OnlineGame Open(OnlineGame? beside = null)
    {
        var opened = new OnlineGame(
            beside, settings: new() { FacebookGraph = facebook.Graph, FacebookDialogs = facebook.Dialogs });
        // Requests run in the background and take real time, which the game's own clock doesn't measure. So each tick waits for
        // them, unless the test has yet to complete a browser dialog.
        opened.Ticking += _ =>
        {
            for (var wait = new SpinWait(); opened.Get<TaskWaiter>().IsWaiting && DialogsOf(opened).Length == finished;)
                wait.SpinOnce();
        };
        return opened;
    }

    Uri[] DialogsOf(OnlineGame opened) =>
        [.. opened.Machine.OpenedPages.Where(page => page.AbsoluteUri.StartsWith(facebook.Dialogs, StringComparison.Ordinal))];

    void LinkAs(string user)
    {
        game.Get<ISmartfoxServerMediator>().SubmitBindFacebookAccount(new() { FacebookAccessToken = facebook.IssueToken(user) });
        game.WaitToRead(Trans.Login.facebook_linked);
    }

    int CountInvited()
    {
        FacebookInvitedUsers? invited = null;
        game.Get<IFacebookGateaway>().InvitedFriends(answer => invited = answer);
        game.RunUntil(() => invited != null, "answer");
        return invited!.Ids.Count;
    }

    void InviteInBrowser(params string[] friends)
    {
        FacebookInviteRequest? request = null;
        game.Get<IFacebookGateaway>().InviteFriends([], answer => request = answer);
        game.Run(0.1);
        string answer = $"request={facebook.Invite("100", friends)}&"
            + string.Join('&', friends.Select((friend, index) => $"to[{index}]={friend}"));
        Assert.Contains(Trans.Login.facebook_go_back, FacebookStandIn.Finish(DialogsOf(game)[^1], answer));
        finished++;
        game.RunUntil(() => request != null, "invitation");
        Assert.Equal(friends, request!.Ids);
        game.Get<ISmartfoxServerMediator>().SubmitFacebookInvite(request);
        CountInvited();
    }
}
