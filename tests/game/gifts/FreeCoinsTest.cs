using System.Net.Sockets;
using System.Text;
using System.Web;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Gifts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Account;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Gifts;

public sealed class FreeCoinsTest : FacebookScene
{
    /// <summary>
    /// Shown while the game waits for the server, so Invite can tell when an answer has come.
    /// </summary>
    ILoaderPanelLauncher Loader => Game.Get<ILoaderPanelLauncher>();

    [Fact]
    public void TenConfirmedInvitationsBringCoinsAndInventedOnesNothing()
    {
        OpenFreeCoins();
        Game.Click(Trans.Login.live_confirm_account_facebook_button);
        // Links the account to profile 100. The invitations further down must come from the same
        // profile to count.
        Facebook.Accept(ReadCode(Game), "100");
        Game.WaitToRead(Trans.Marketing.watch_video);
        Game.Run(0.5);
        Game.Click(Trans.Marketing.watch_video);
        Game.WaitToRead(Trans.Marketing.video_not_available);

        // Facebook doesn't return the friends to this application, so the player chooses them in Facebook's dialog.
        Game.Click(Trans.Marketing.invite_friends);
        Game.WaitToRead(Trans.Marketing.facebook_choose_friends);
        int coins = PlayerOf(Game)!.Coins;
        string[] invented = [.. Enumerable.Range(500, 50).Select(id => $"{id}")];
        // Facebook never gave out the request 999, so none of the fifty friends count.
        Invite("999", invented);
        Assert.True(Game.Reads("0 / 10"));
        // Another player has invited them.
        Invite(Facebook.Invite("200", invented), invented);
        Assert.True(Game.Reads("0 / 10"));

        // Nine friends, invited twice. The counter stays at 9 because a friend counts once, and
        // nothing is paid before the tenth.
        string[] friends = [.. Enumerable.Range(1, 9).Select(id => $"{id}")];
        Invite(Facebook.Invite("100", friends), friends);
        Invite(Facebook.Invite("100", friends), friends);
        Assert.True(Game.Reads("9 / 10"));
        Assert.Equal(coins, PlayerOf(Game)!.Coins);

        Invite(Facebook.Invite("100", ["10"]), "10");
        Game.WaitToRead(Trans.Marketing.facebook_award_received);
        Game.WaitToRead(Trans.Marketing.facebook_have_won_500_coins_title);
        Assert.Equal(coins + 500, PlayerOf(Game)!.Coins);
        Game.Click(Trans.Buttons.ACCEPT);
        Game.Run(3);
        // The award was told in the panel already, so no pop-up about it may be left for the
        // return home.
        Assert.True(Game.Get<IPanelLoader>().IsBufferEmpty());
    }

    [Fact]
    public void ThePlayerLearnsOfCoinsWonAlsoAfterClosingThePanelAtOnce()
    {
        LinkAs("100");
        OpenInvitations();
        string[] friends = [.. Enumerable.Range(1, 10).Select(id => $"{id}")];
        Invite(Facebook.Invite("100", friends), friends);
        Game.WaitToRead(Trans.Marketing.facebook_award_received);
        Game.Run(1);
        // Closes the panel before the news of the 500 coins has appeared in it. The news must then
        // come at home.
        Game.Press(Key.Escape);
        Game.Run(3);
        Assert.False(Game.Reads(Trans.Marketing.facebook_award_received));

        Game.Get<ISceneController>().Go(LobbyScenes.Home);
        Game.WaitToRead(Trans.Marketing.facebook_have_won_500_coins_title);
    }

    [Fact]
    public void AfterACancelledInvitationThePlayerCanTryAgain()
    {
        LinkAs("100");
        OpenInvitations();
        Game.Click(Trans.Marketing.facebook_choose_and_invite);
        // The dialog is given up here, and further down it comes back with an error. Both have to
        // end in the same message, with the loader gone and the button ready again.
        GiveUpDialog();
        Game.WaitToRead(Trans.Marketing.facebook_nobody_invited);
        Assert.False(Loader.IsShown);
        Game.Run(5);
        Game.Click(Trans.Marketing.facebook_choose_and_invite);
        FinishDialog("error_code=4201&error_message=Cancelled");
        Game.WaitToRead(Trans.Marketing.facebook_nobody_invited);
        Assert.False(Loader.IsShown);
        Game.RunUntil(() => Game.CanClick(Trans.Marketing.facebook_choose_and_invite), "button", atMost: 1);
    }

    [Fact]
    public void AnotherPageInTheBrowserNeitherAnswersNorBlocksADialog()
    {
        LinkAs("100");
        OpenInvitations();
        Game.Click(Trans.Marketing.facebook_choose_and_invite);
        Game.Run(0.5);
        // The address at which the game waits for the browser's answer, taken from the page it
        // opened last.
        var way = new Uri(HttpUtility.ParseQueryString(Game.Machine.OpenedPages[^1].Query)["redirect_uri"]!);
        // Stays connected until the test ends, so the game has to take the real answer while this
        // request is still unfinished.
        using var page = new TcpClient(way.Host, way.Port);
        // The rest of the request never comes.
        page.GetStream().Write(Encoding.ASCII.GetBytes(
            $"POST /?state=0&request=1 HTTP/1.1\r\nHost: {way.Authority}\r\nContent-Length: 1000\r\n\r\n"));
        FinishDialog("error_code=4201");
        Game.WaitToRead(Trans.Marketing.facebook_nobody_invited);
    }

    [Fact]
    public void ThePlayerInvitesTheFriendsThatAreSelectedOnAllPages()
    {
        Facebook.NameFriends(14);
        LinkAs("100");
        OpenInvitations();
        // The pictures of the friends arrive after the panel does.
        Game.RunUntil(() => Rows().All(row => row.Object.GetInTree<Sprite>().Any(sprite => sprite.Picture != null)), "pictures");
        // Friends are selected from the start, so a click takes one out.
        Game.Click("Friend 2");
        Game.Click(Rows().First().Object.Parent!.GetInTree<Button>().First(button => button.Object.Name == Icons.Right).Object);
        // 14 friends with 12 to a page leave two for the second.
        Assert.Equal(2, Rows().Count());
        Game.Click("Friend 14");
        // 14 friends less the two taken out, one on each page.
        Game.Click(Trans.Marketing.facebook_invite_selected(12));
        var dialog = FinishDialog("error_code=4201");
        // The dialog must get friends 1 to 13 without 2, in their order and from both pages.
        Assert.Equal(
            Enumerable.Range(1, 13).Where(number => number != 2).Select(number => $"friend-{number}"),
            HttpUtility.ParseQueryString(dialog.Query)["to"]!.Split(','));

        // Rows that are in the tree but not shown are left out, so only the current page counts.
        IEnumerable<FacebookFriendView> Rows() =>
            Game.Stage.Root.GetInTree<FacebookFriendView>().Where(row => row.Object.IsActiveInTree);
    }

    [Fact]
    public void TheWinnerOfAMatchCanShareIt()
    {
        using var ben = Open(Game);
        ben.WaitFor("Home");
        Game.BeginMatch(ben);
        Game.Run(3);
        // Ben gives up, which makes the player of Game the winner who may share.
        ben.Get<IMatchServer>().RequestQuitMatch();
        Game.RunUntil(() => Game.CanClick(Trans.Buttons.SHARE), "result");
        Game.Run(1);
        Game.Click(Trans.Buttons.SHARE);
        var dialog = FinishDialog("");
        Assert.Equal("https://billiards.example.com/share/fb/car/win", HttpUtility.ParseQueryString(dialog.Query)["href"]);
        // After the dialog the result must still be there and usable.
        Game.RunUntil(() => Game.CanClick(Trans.Buttons.PLAY_AGAIN), "result");
    }

    [Fact]
    public void AServerWithoutFacebookOffersNeitherFreeCoinsNorSharing()
    {
        // These settings name no Facebook application, unlike those of the base class.
        using var anna = new OnlineGame(settings: new() { HelpPages = "https://billiards.example.com" }).EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        // Without Facebook the home menu has no place for free coins at all.
        Assert.False(anna.Get<HomeMenu>().Has(HomePlace.FreeCoins));
        anna.BeginMatch(ben);
        anna.Run(3);
        ben.Get<IMatchServer>().RequestQuitMatch();
        anna.RunUntil(() => anna.CanClick(Trans.Buttons.PLAY_AGAIN), "result");
        Assert.False(anna.CanClick(Trans.Buttons.SHARE));
    }

    void OpenFreeCoins()
    {
        // The button is found by the name of its icon, and Single fails if the scene has two of
        // them.
        Game.Click(Game.Stage.Scene!.GetInTree<Button>().Single(button => button.Object.Name == HomePlace.FreeCoins.Icon).Object);
        Game.Run(0.5);
    }

    /// <summary>The player has linked the profile before, and logs in to Facebook again to invite friends.</summary>
    void OpenInvitations()
    {
        OpenFreeCoins();
        Game.Click(Trans.Marketing.invite_friends);
        Facebook.Accept(ReadCode(Game), "100");
        Game.RunUntil(() => Game.Stage.Root.GetInTree<FacebookInviteFriendsView>().Any(), "panel");
        Game.Run(1);
    }

    /// <summary>
    /// Sends one invitation through the dialog and returns when the server has answered. The
    /// request is the number Facebook gave for it, or an invented one. The loader must be seen to
    /// appear before waiting for it to go: it is hidden at first too, and the second wait alone
    /// would end before the server was asked.
    /// </summary>
    void Invite(string request, params string[] friends)
    {
        Game.RunUntil(() => Game.CanClick(Trans.Marketing.facebook_choose_and_invite), "button");
        // A second click comes too soon after the last one otherwise.
        Game.Run(0.5);
        Game.Click(Trans.Marketing.facebook_choose_and_invite);
        FinishDialog(Invitation(request, friends));
        Game.RunUntil(() => Loader.IsShown, "question to the server");
        Game.RunUntil(() => !Loader.IsShown, "answer of the server");
    }
}
