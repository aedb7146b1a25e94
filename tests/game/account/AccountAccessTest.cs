using Zorvanta.Contract.Players;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Server.Accounts;
using Session = Zorvanta.Game.Account.Session;

namespace Zorvanta.Game.Tests.Account;

/// <summary>Players who log in or register continue with what they wanted to do, or are told why they can't.</summary>
public sealed class AccountAccessTest
{
    const string Password = "secret-1";

    [Fact]
    public void AWrongPasswordLeavesTheGuestLoggedInAtHome()
    {
        using var game = Start();
        var me = game.Get<Session>().Player!;
        game.Server!.Scores.Add(long.Parse(me.UserId), "car", 10_000);
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.RunUntil(() => game.Get<Session>().Player!.Level >= 5, "level");
        game.Get<HomeMenu>().Open(HomePlace.Play);
        game.WaitToRead(Trans.Login.RegisterOnToPlay);
        game.Run(0.5);
        game.Click(Trans.Login.Login_);
        game.Type("Nobody");
        game.Press(Key.Enter);
        game.Type("wrong");
        game.Press(Key.Enter);
        game.WaitToRead(Trans.Login.error_login_bad_credentials);
        game.Run(2);
        Assert.Equal(("Home", me.UserId), (game.Scene, game.Get<Session>().Player!.UserId));

        game.Line!.Dispose();
        game.RunUntil(() => game.Scene == "ReconnectionScene", "reconnection");
        game.WaitFor("Home");
    }

    [Fact]
    public void TooManyWrongPasswordsBlockTheFormForACountdown()
    {
        using var game = Start();
        game.Server!.Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Password));
        game.Get<LiveRegisterLauncher>().LaunchLogin("Anna");
        game.Run(0.5);
        // The name is already filled in.
        for (int tries = 0; tries < 20 && !game.Reads(Wait(16)); tries++)
        {
            game.RunUntil(() => !IsWaiting(), "next try");
            Submit("wrong");
        }
        game.WaitToRead(Wait(3), atMost: 20);
        // Has no effect during the countdown.
        game.Press(Key.Enter);
        game.RunUntil(() => !IsWaiting(), "end of the wait");
        Submit(Password);
        game.RunUntil(() => game.Get<Session>().Player?.Username == "Anna", "log-in");

        void Submit(string text)
        {
            game.Press(Key.SelectAll);
            game.Type(text);
            game.Press(Key.Enter);
            game.Run(0.5);
        }

        bool IsWaiting() => Enumerable.Range(1, 60).Any(seconds => game.Reads(Wait(seconds)));
    }

    [Fact]
    public void AStoredLoginThatIsNoLongerValidLeadsToTheLoginForm()
    {
        string folder = Directory.CreateTempSubdirectory("road").FullName;
        using var host = new OnlineGame();
        string stored;
        using (var before = new OnlineGame(beside: host, folder: folder))
        {
            before.WaitFor("Home");
            var accounts = host.Server!.Accounts;
            var anna = accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Password))!;
            before.Get<Login>().SubmitSessionTokenLogin("Anna", accounts.IssueToken(anna));
            before.RunUntil(() => before.Get<Session>().Player!.Username == "Anna", "log-in");
            stored = before.Get<PlayerLoginDtoRepository>().Find()!.sessionToken;
        }
        host.Server.Operator.Run("password Anna");

        using var game = new OnlineGame(beside: host, folder: folder);
        game.WaitToRead(Trans.Vars(Trans.Login.error_stored_login, ("name", "Anna")));
        Assert.Equal(("Login", stored), (game.Scene, game.Get<PlayerLoginDtoRepository>().Find()!.sessionToken));
        game.Run(1);
        game.Press(Key.Enter);
        game.Run(1);
        var form = game.Stage.Root.GetInTree<LoginWithEmailView>().Single().Object;
        Assert.Equal("Anna", form.GetInTree<InputField>().First().Text);
        game.Click(Trans.Login.ForgottenPassword);
        game.WaitToRead(Trans.Login.forgotten_at_home);
    }

    [Fact]
    public void AGuestWhoRegistersToAddAFriendGetsTheFriendAndTheChosenAvatar()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna);
        ben.WaitFor("Home");
        ben.Get<HomeMenu>().Open(HomePlace.PlayersOnline);
        ben.WaitToRead("Anna");
        ben.Run(0.5);
        ben.Click("Anna");
        ben.Run(0.5);
        ben.Click(Trans.UserProfile.ADD_AS_FRIEND);
        ben.Run(0.5);
        ben.Type("Benny");
        var sex = ben.Stage.Root.GetInTree<SexChoice>().Single();
        var other = sex.Object.Children[^1];
        ben.Click(other);
        var chosen = other.Get<AvatarDisplayView>()!.Avatar!;
        ben.Click(ben.Stage.Root.GetInTree<RegisterWithEmailView>().Single().Object.Children[^1]);
        ben.WaitToRead(Trans.Vars(Trans.UserProfile.friend_added, ("name", "Anna")));
        Assert.Equal([anna.Get<ISession>().Player!.UserId], ben.Get<ISession>().Player!.FriendsIds);
        ben.Run(1);
        Assert.True(ben.Get<ISession>().Player!.Avatar.LooksLike(chosen));
    }

    [Fact]
    public void CompletingTheRegistrationLeadsHomeWithTheChosenAvatar()
    {
        using var game = new OnlineGame(settings: new() { FirstScene = StartScenes.CompleteRegister });
        game.WaitFor(StartScenes.CompleteRegister);
        var woman = game.Stage.Scene!.GetInTree<SexChoice>().Single().Object.Children[^1];
        game.Click(woman);
        var chosen = woman.Get<AvatarDisplayView>()!.Avatar!;
        game.Click(Trans.Buttons.CONTINUE);
        game.WaitFor("Home");
        var player = game.Get<ISession>().Player!;
        Assert.Equal((SexDto.WOMAN, true), (player.Sex, player.Avatar.LooksLike(chosen)));
    }

    static string Wait(int seconds) => Trans.Vars(Trans.Login.error_wait, ("seconds", $"{seconds}"));

    static OnlineGame Start()
    {
        var game = new OnlineGame();
        game.WaitFor("Home");
        return game;
    }
}
