using Zorvanta.Contract;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;

namespace Zorvanta.Game.Tests.Account;

/// <summary>Several players use one computer, one after the other.</summary>
public sealed class NextPlayerTest
{
    [Theory]
    [InlineData("logs out")]
    [InlineData("another player logs in")]
    [InlineData("account is closed")]
    public void SeesNothingOfThePreviousPlayer(string way)
    {
        using var game = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: game).EnterAs("Ben");
        var (session, friend) = (game.Get<ISession>(), ben.Get<ISession>().Player!);
        GiveCoins(100_000);
        EnterVenue();
        Assert.Equal(750, Stake());
        game.Click(Trans.Slots.spin);
        // The reels are still turning when Anna logs out.
        if (way != "logs out") GoHome();
        game.Get<RelationshipManager>().AddFriendsToSessionPlayer(friend);
        ben.Get<RelationshipManager>().AddFriendsToSessionPlayer(session.Player!);
        game.Run(0.5);
        ben.Get<PrivateTalk>().Send(session.Player!, "Between you and me");
        game.Get<ChatDoor>().StartPrivateChat(friend);
        game.Run(0.5);
        game.Type("My dear");
        var wardrobe = game.Get<AvatarConfigurator>();
        wardrobe.Begin();
        wardrobe.Surprise();
        var forms = game.Get<LiveRegisterLauncher>();
        forms.LaunchConfirmAccount();
        game.Run(0.5);
        game.Type("anna@example.org");
        game.Press(Key.Escape);
        game.Get<INotificationPanelLauncher>().Prompt("You have won");
        game.Get<INotificationManager>().PushModeratorNotification("Be polite");

        switch (way)
        {
            case "logs out":
                game.Get<Session>().Logout();
                game.WaitFor("Login");
                break;
            case "account is closed":
                game.Server!.Operator.Run("close Anna");
                game.WaitToRead(Trans.Login.error_login_user_disabled);
                game.Run(1);
                game.Press(Key.Enter);
                break;
        }
        game.LoginAs("Carl");
        game.WaitFor("Home");
        game.Run(3);

        var tab = game.Stage.Kept.GetInTree<ChatTagView>().Single().Object;
        game.MoveTo(tab);
        game.Press();
        for (int x = -600; x <= -300; x += 100) game.MoveTo(x, ChatTagView.Y);
        Assert.True(game.Reads(Trans.Chat.NEW_CHAT));
        Assert.DoesNotContain(["Ben", "Between", "dear", "won", "polite"], game.Reads);
        game.Release();
        game.Run(0.5);
        Assert.True(game.Stage.Kept.GetInTree<ChatWidgetView>().Single().IsOpen);
        game.Press(Key.Escape);
        forms.LaunchConfirmAccount();
        game.Run(0.5);
        Assert.False(game.Reads("anna@"));
        game.Press(Key.Escape);
        wardrobe.Begin();
        Assert.False(wardrobe.HasAvatarChanged());
        GiveCoins(800);
        EnterVenue();
        Assert.True(Stake() < 100);

        int Stake() => game.Stage.Scene!.GetInTree<SlotsController>().Single().ConsoleStatus.TotalBet;

        void GoHome()
        {
            game.Get<ISceneController>().Go(LobbyScenes.Home);
            game.Run(1);
            game.WaitFor("Home");
        }

        void EnterVenue()
        {
            game.Get<ISceneController>().Go(SlotsScenes.VenueOf("orchard"));
            game.WaitFor("SlotsOrchard");
            game.Run(2);
        }

        void GiveCoins(int coins)
        {
            long account = long.Parse(session.Player!.UserId);
            game.Server!.Coins.Change(account, coins - game.Server.Players.Find(account).coin.amount, "test");
            game.Server.Players.Tell(game.Server.FindSession(account)!);
            game.RunUntil(() => session.Player!.Coins == coins, "coins");
        }
    }

    [Fact]
    public void IsNotAskedToRateTheGameAfterAWinOfThePreviousPlayer()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: game).EnterAs("Ben");
        game.BeginMatch(ben);
        game.Run(3);
        ben.Get<IMatchServer>().RequestQuitMatch();
        game.WaitToRead(Trans.Winner.YOU_WON);
        game.Server!.Operator.Run("close Anna");
        game.WaitToRead(Trans.Login.error_login_user_disabled);
        game.Run(1);
        game.Press(Key.Enter);

        var accounts = game.Server.Accounts;
        var carl = accounts.Create("Carl")!;
        game.Server.Scores.Add(carl.Id, GameZone.Carambole, 100_000);
        game.Get<Login>().SubmitSessionTokenLogin("Carl", accounts.IssueToken(carl));
        game.WaitFor("Home");
        game.Run(3);
        Assert.False(game.Reads(Trans.HomeButtons.rate_the_app));
    }
}
