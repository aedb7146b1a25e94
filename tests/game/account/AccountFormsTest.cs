using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Account;

/// <summary>What players do with their account, by mouse and keyboard.</summary>
public sealed class AccountFormsTest
{
    const string Password = "secret-1";

    [Fact]
    public void AGuestWhoRegistersKeepsTheCoinsAndCanLogInByNameOrEmail()
    {
        using var game = Start();
        var player = game.Get<Session>().Player!;
        game.Server!.Coins.Change(long.Parse(player.UserId), 1234, "test");
        var scene = game.Stage.Scene;

        game.Get<LiveRegisterLauncher>().LaunchLiveRegister(LiveRegisterLauncher.CHAT_REASON);
        game.Run(0.5);
        Type(game, "Anna", "anna@example.org", Password);
        game.WaitToRead($"{Trans.Settings.LoggedInAs} Anna");
        game.RunUntil(() => game.Get<Session>().Player!.Username == "Anna", "new name");
        game.Run(1);

        Assert.Same(scene, game.Stage.Scene);
        AssertIsAnna();
        foreach (string login in (string[])["anna", "ANNA@example.org"])
        {
            LogOut(game);
            game.Click(Trans.Login.Login_);
            game.Run(0.5);
            Type(game, login, Password);
            game.WaitFor("Home");
            AssertIsAnna();
        }

        void AssertIsAnna()
        {
            var now = game.Get<Session>().Player!;
            Assert.Equal(
                ("Anna", player.UserId, player.Coins + 1234, "anna@example.org"),
                (now.Username, now.UserId, now.Coins, now.Email));
        }
    }

    [Fact]
    public void AWrongPasswordChangesNeitherSceneNorPlayer()
    {
        using var game = Start();
        var accounts = game.Server!.Accounts;
        accounts.Create("Ben", "ben@example.org", Server.Accounts.PasswordHash.Of(Password));
        string guest = game.Get<Session>().Player!.Username;
        var scene = game.Stage.Scene;

        game.Get<LiveRegisterLauncher>().LaunchLogin();
        game.Run(0.5);
        Type(game, "Ben", "wrong");
        game.WaitToRead(Trans.Login.error_login_bad_credentials);
        game.Run(2);

        Assert.Same(scene, game.Stage.Scene);
        Assert.Equal(guest, game.Get<Session>().Player!.Username);
        Assert.False(game.Get<Session>().Player!.IamGuest());
        game.Type("ly");
        game.Press(Key.SelectAll);
        game.Machine.Clipboard = Password;
        game.Press(Key.Paste);
        game.Press(Key.Enter);
        game.RunUntil(() => game.Get<Session>().Player!.Username == "Ben", "log-in");
        game.WaitFor("Home");
    }

    [Fact]
    public void AGuestCanChooseANameFirstAndAddEmailAndPasswordLater()
    {
        using var game = Start();
        game.Server!.Accounts.Create("Ben");

        game.Get<LiveRegisterLauncher>().LaunchLiveRegister();
        game.Run(0.5);
        game.Type("Ben");
        game.Click(game.Stage.Root.GetInTree<RegisterWithEmailView>().Single().Object.Children[^1]);
        game.WaitToRead(Trans.Login.error_nick_already_exists);
        game.Type("ny");
        Assert.False(game.Reads(Trans.Login.error_nick_already_exists));
        game.Click(game.Stage.Root.GetInTree<RegisterWithEmailView>().Single().Object.Children[^1]);
        game.RunUntil(() => game.Get<Session>().Player!.Username == "Benny", "new name");
        game.RunUntil(() => game.Get<Session>().Player!.Sex != SexDto.UNDEFINED, "chosen avatar");
        game.Run(1);

        game.Get<LiveRegisterLauncher>().LaunchConfirmAccount();
        game.Run(0.5);
        Type(game, "benny@example.org", Password);
        game.WaitToRead(Trans.Login.account_is_safe);
        Assert.True(game.Get<Session>().Player!.HasAnyCredentialsValidated());
    }

    /// <summary>An operator sets a password when a guest's computer has lost its key to the account.</summary>
    [Fact]
    public void AGuestWhoGotAPasswordFromTheOperatorCanLogInAndRegister()
    {
        using var game = Start();
        var player = game.Get<Session>().Player!;
        string name = player.ShownName(), answer = game.Server!.Operator.Run($"password {name}");
        string password = answer.Split(' ').Single(word => word.Length == 10);
        game.WaitToRead(Trans.Vars(Trans.Login.error_stored_guest, ("name", name)));
        game.Run(1);
        game.Press(Key.Enter);
        game.Run(1);
        LogIn(password);

        game.Click(Trans.Settings.Password);
        game.Run(0.5);
        Type(game, password, Password);
        game.WaitToRead(Trans.Settings.PasswordModified);
        game.Run(1);
        game.Click(Trans.Settings.LOG_OUT);
        game.WaitFor("Login");
        LogIn(Password);

        game.Click(Trans.Login.REGISTER);
        game.Run(0.5);
        Type(game, "Anna", "anna@example.org", "secret-2");
        game.RunUntil(() => game.Get<Session>().Player!.Email.Length > 0, "saved account");
        Assert.Equal(player.UserId, game.Get<Session>().Player!.UserId);
        game.Run(1);
        Assert.False(game.Reads(Trans.Login.live_confirm_account_button));

        void LogIn(string secret)
        {
            game.Click(Trans.Login.Login_);
            game.Run(0.5);
            Type(game, name, secret);
            game.WaitFor("Home");
            game.Get<HomeMenu>().Open(HomePlace.Settings);
            game.Run(1);
        }
    }

    [Fact]
    public void RegistrationDoesNotAskForAnAvatarThatIsAlreadyChosen()
    {
        using var game = Start();
        game.Get<HomeMenu>().Open(HomePlace.Avatar);
        game.Run(0.5);
        game.Click(Trans.Buttons.CONTINUE);
        game.WaitFor("Avatarometer");
        game.Get<LiveRegisterLauncher>().LaunchLiveRegister();
        game.Run(0.5);
        Assert.False(game.Reads(Trans.Login.SELECT_SEX));
    }

    [Fact]
    public void AGuestWhoChoosesANameInTheWaitingRoomStillFindsAnOpponent()
    {
        using var game = Start();
        game.Get<ISceneController>().Go(LobbyScenes.Limbo);
        game.WaitFor("Limbo");
        game.Run(2);
        ChooseName(game, "Anna");
        Assert.Contains("Anna", game.Stage.Scene!.GetInTree<Label>().Select(label => label.Text));
        game.WaitFor("Match");
    }

    [Fact]
    public void AGuestWhoChoosesANameAtTheSlotsStillReceivesTournamentUpdates()
    {
        using var game = Start();
        game.Get<ISceneController>().Go(SlotsScenes.VenueOf("mine"));
        game.WaitFor("SlotsMine");
        ChooseName(game, "Anna");
        Assert.Contains("Anna", game.Stage.Scene!.GetInTree<Label>().Select(label => label.Text));
        var tournaments = game.Get<SlotsTournaments>();
        game.RunUntil(() => tournaments.Find("mine")?.Phase == TournamentPhase.Running, "tournament", atMost: 70);
        bool isUpdated = false;
        tournaments.Changed.Add(() => isUpdated = true);
        game.Run(4);
        Assert.True(isUpdated);
    }

    [Fact]
    public void SettingsTakeEffectAtOnceAndSurviveALogOut()
    {
        using var game = Start();
        game.Get<HomeMenu>().Open(HomePlace.Settings);
        game.Run(1);
        game.Click(Trans.Settings.Music);
        game.Click(Trans.Settings.French);
        game.WaitToRead("Réglages");
        game.Click(Trans.Login.REGISTER);
        game.Run(0.5);
        Type(game, "Anna", "anna@example.org", Password);
        game.RunUntil(() => game.Reads("Anna") && game.Reads(Trans.Settings.LOG_OUT), "account in the settings");
        game.Run(1);

        game.Click(Trans.Settings.SelectCountry);
        game.Run(0.5);
        game.Click("Belgique");
        game.Run(1);
        game.Press(Key.Enter);
        game.Run(1);
        game.Click("Belgique");
        game.WaitToRead(Trans.Settings.CountryChangeUnavailable);

        game.Click(Trans.Settings.Password);
        game.Run(0.5);
        Type(game, "wrong", "secret-2");
        game.WaitToRead(Trans.Settings.OldPasswordIncorrect);
        game.Press(Key.SelectAll);
        Type(game, Password);
        game.WaitToRead(Trans.Settings.PasswordModified);
        game.Run(1);

        game.Click(Trans.Settings.LOG_OUT);
        game.WaitFor("Login");
        game.Click(Trans.Login.Login_);
        game.Run(0.5);
        Type(game, "Anna", Password);
        game.WaitToRead(Trans.Login.error_login_bad_credentials);
        game.Run(1);
        game.Press(Key.SelectAll);
        Type(game, "secret-2");
        game.WaitFor("Home");
        Assert.False(game.Get<Settings>().HasMusic);
        Assert.Equal(LanguageType.FRENCH, Trans.Localizer.Language);
        Assert.Equal("BE", game.Get<Session>().Player!.CountryCode);
    }

    [Fact]
    public void SettingsShowAllVersionsAndOnlyThePagesThatAreConfigured()
    {
        const string page = "https://games.test/privacy";
        using var game = new OnlineGame(settings: new() { PrivacyPage = page }).EnterAs("Anna");
        game.Get<HomeMenu>().Open(HomePlace.Settings);
        game.Run(1);
        Assert.True(game.Reads("4.0.0 - 5.0.0 - 3.0.0"));
        Assert.False(game.Reads(Trans.Settings.LegalTerms));
        game.Click(Trans.Settings.PrivacyPolicy);
        Assert.Equal(page, string.Concat(game.Machine.OpenedPages));
    }

    [Fact]
    public void TheFormKeepsItsTextExceptThePasswordUntilThePlayerLogsOut()
    {
        using var game = new OnlineGame();
        game.Machine.Country = "ES";
        game.WaitFor("Home");
        Assert.Equal("ES", game.Get<Session>().Player!.CountryCode);

        Assert.Equal(["", "", ""], OpenForm());
        Type(game, "Anna", "anna@example.org");
        game.Type(Password);
        game.Press(Key.Escape);
        game.Run(1);
        Assert.Equal(["Anna", "anna@example.org", ""], OpenForm());

        LogOut(game);
        Assert.Equal(["", "", ""], OpenForm());

        string[] OpenForm()
        {
            game.Get<LiveRegisterLauncher>().LaunchLiveRegister();
            game.Run(0.5);
            var form = game.Stage.Root.GetInTree<RegisterWithEmailView>().Single();
            return [.. form.Object.GetInTree<InputField>().Select(field => field.Text)];
        }
    }

    [Fact]
    public void TheLoginFormOffersFacebookOnlyWhereItIsAvailable()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        OpenLogin();
        Assert.False(game.Reads(Trans.Login.REGISTER));
        Assert.False(game.Reads(Trans.Login.LoginWithFacebook));
        game.Press(Key.Escape);
        game.Run(1);

        var facebook = new Facebook();
        game.Stage.RootContext!.Injector.Share<IFacebookGateaway>(facebook);
        OpenLogin();
        game.Click(Trans.Login.LoginWithFacebook);
        game.Press(Key.Escape);
        game.Run(1);
        game.Get<LiveRegisterLauncher>().LaunchConfirmAccount();
        game.Run(0.5);
        game.Click(Trans.Login.live_confirm_account_facebook_button);
        Assert.Equal(["log in", "bind"], facebook.Asked);

        void OpenLogin()
        {
            game.Get<LiveRegisterLauncher>().LaunchLogin();
            game.Run(0.5);
        }
    }

    sealed class Facebook : IFacebookGateaway
    {
        public List<string> Asked { get; } = [];
        public bool IsAvailable => true;
        public bool CanShare => false;

        public void Login() => Asked.Add("log in");

        public void BindFacebookAccount() => Asked.Add("bind");

        public void GetInvitableFriends(Action<IReadOnlyList<FacebookInvitableFriend>?> answered) { }

        public void InviteFriends(IEnumerable<string> friendsIds, Action<FacebookInviteRequest?> answered) { }

        public void InvitedFriends(Action<FacebookInvitedUsers?> answered) { }

        public void Share(FacebookShareAction action) { }

        public void AddInvitedUsers(FacebookInvitedUsers invitedUsers) { }
    }

    static OnlineGame Start()
    {
        var game = new OnlineGame();
        game.WaitFor("Home");
        return game;
    }

    static void ChooseName(OnlineGame game, string name)
    {
        game.Get<LiveRegisterLauncher>().LaunchLiveRegister();
        game.Run(0.5);
        Type(game, name, "", "");
        game.RunUntil(() => game.Get<Session>().Player!.Username == name, "new name");
        game.Run(0.5);
    }

    static void LogOut(OnlineGame game)
    {
        game.Get<Session>().Logout();
        game.WaitFor("Login");
    }

    static void Type(OnlineGame game, params string[] answers)
    {
        foreach (string answer in answers)
        {
            game.Type(answer);
            game.Press(Key.Enter);
        }
    }
}
