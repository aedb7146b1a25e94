/*
 * Plays the avatar editor through a running game and its server: trying parts on, paying, saving,
 * and leaving with or without a saved look. Most tests start with Enter, which sets the coins on
 * the server and opens the editor; then Select and Wear choose parts. Three looks have to be told
 * apart: the one in AvatarConfigurator, which may be unsaved, the one of the session's player, and
 * the record on the server. Only the test of the way back does without a game, and uses Ways
 * instead.
 */
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;

namespace Zorvanta.Game.Tests.Wardrobe;

public sealed class AvatarEditorTest
{
    [Fact]
    public void OpponentsSeeANewAvatarInTheNextMatch()
    {
        using var anna = Enter(coins: 8000);
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Select(anna, AvatarTypes.GLASSES);
        anna.Click("7,000");
        var portrait = anna.Stage.Scene!.GetInTree<AvatarDisplayView>().First();
        // The part is only tried on so far. It is bought at the checkout below.
        Assert.True(portrait.Avatar!.IsComponentActived(AvatarTypes.GLASSES, "1"));
        Select(anna, AvatarTypes.HAIR);
        var red = new AvatarColor(0xCC, 0x41, 0x41);
        anna.Get<AvatarConfigurator>().ChangeColor(AvatarTypes.HAIR, red);

        anna.Click(Trans.Avatarometer.VIEW_CART);
        anna.Run(0.5);
        anna.Click(Trans.Avatarometer.CHECKOUT);
        anna.WaitToRead(Trans.Shop.SUCCESS_PURCHASE);
        anna.Run(1);
        // Of the 8000 coins, the glasses take 7000. The new hair colour costs nothing.
        Assert.Equal(1000, anna.Get<ISession>().Player!.Coins);
        // Closes the cart, too.
        anna.Click(Trans.Buttons.ACCEPT);
        anna.Run(1);
        anna.Press(Key.Escape);
        anna.WaitFor("Home");

        OnlineGame[] players = [anna, ben];
        foreach (var player in players)
        {
            player.Click(Trans.HomeButtons.PLAY);
            player.WaitFor("CustomVenue");
            player.Click(Trans.Buttons.PLAY_NOW);
            player.WaitFor("Limbo");
        }
        ben.WaitFor("Match");
        // Reads the avatar from the opponent's match, so the look must have travelled through the
        // server.
        var seen = ben.Get<MatchManager>().Match!.Players.Single(player => player.Username == "Anna").Avatar;
        Assert.True(seen.IsComponentActived(AvatarTypes.GLASSES, "1"));
        Assert.Equal(red, seen.ColorHair);
    }

    [Fact]
    public void WithTooFewCoinsAPartStaysTriedOnAndCanBeTakenOff()
    {
        using var anna = Enter(coins: 100);
        Wear(anna, "topclothes|35");
        Wear(anna, "baseclothes|62");
        Select(anna, AvatarTypes.GLASSES);
        anna.Click("7,000");
        anna.Click(Trans.Avatarometer.VIEW_CART);
        anna.Run(0.5);
        anna.Click(Trans.Avatarometer.CHECKOUT);
        anna.WaitToRead(Trans.Slots.free_coins);
        anna.Press(Key.Escape);
        anna.Run(0.5);
        // The failed purchase leaves two different looks: the editor still shows the glasses, but
        // the session's player doesn't wear them.
        Assert.True(Looks(anna).IsComponentActived(AvatarTypes.GLASSES, "1"));
        Assert.False(anna.Get<ISession>().Player!.Avatar.GetComponent(AvatarTypes.GLASSES).IsActived);

        // A second click on the same part takes it off, which leaves only the two free pieces to
        // save.
        anna.Click("7,000");
        anna.Run(0.5);
        // The free pieces are in the cart, too.
        anna.Click(Trans.Avatarometer.SAVE_AVATAR);
        anna.WaitToRead(Trans.Avatarometer.avatar_save_success);
        var saved = anna.Get<ISession>().Player!.Avatar;
        // The order of the types gives the order of the expected values: no glasses, top 35, base
        // 62.
        string?[] worn = [.. new[] { AvatarTypes.GLASSES, AvatarTypes.TOP_CLOTHES, AvatarTypes.BASE_CLOTHES }
            .Select(type => saved.GetComponent(type).Id)];
        Assert.Equal([null, "35", "62"], worn);
    }

    [Fact]
    public void ALookSavedOverADeadConnectionIsSavedAfterTheReconnection()
    {
        using var anna = Enter(coins: 0);
        Wear(anna, "hair|60");
        anna.Line!.IsDead = true;
        anna.Press(Key.Enter);
        anna.RunUntil(() => anna.Scene == "Home", "way home", 60);
        // The player is home again, but the save must not have been confirmed. Only afterwards
        // does the test wait for the look to reach the session's player.
        Assert.False(anna.Reads(Trans.Avatarometer.avatar_save_success));
        anna.RunUntil(() => anna.Get<ISession>().Player!.Avatar.GetComponent(AvatarTypes.HAIR).Id == "60", "saved look");
        anna.WaitFor("Home");
        anna.Get<HomeMenu>().Open(HomePlace.Avatar);
        anna.WaitFor("Avatarometer");
        // The reopened editor must start from the saved look, with nothing left to save.
        Assert.False(anna.Get<AvatarConfigurator>().HasAvatarChanged());
    }

    [Fact]
    public void ALookSavedMeanwhileOnAnotherComputerIsKept()
    {
        using var anna = Enter(coins: 0);
        using var other = new OnlineGame(beside: anna).EnterAs("Ben");
        Wear(anna, "hair|60");
        anna.Line!.IsDead = true;
        anna.Press(Key.Enter);
        anna.Run(0.5);
        // The cut leaves time for the other computer to log in to the same account and save a
        // different look. The wait for the way home below is allowed 120, twice the length of the
        // cut.
        anna.Cut(seconds: 60);

        var accounts = anna.Server!.Accounts;
        other.Get<Login>().SubmitSessionTokenLogin("Anna", accounts.IssueToken(accounts.FindByName("Anna")!));
        other.RunUntil(() => other.Get<ISession>().Player!.Username == "Anna", "log-in");
        var wardrobe = other.Get<AvatarConfigurator>();
        // This player hasn't opened the editor's scene, so the test begins the editing itself.
        wardrobe.Begin();
        wardrobe.Surprise();
        wardrobe.SaveAvatar(() => { });
        other.Run(1);

        anna.RunUntil(() => anna.Scene == "Home", "way home", 120);
        anna.Run(1);
        // The look saved during the cut wins over the hair that the first computer tried to save
        // before it.
        Assert.True(anna.Get<ISession>().Player!.Avatar.LooksLike(wardrobe.Avatar));
    }

    [Fact]
    public void ASavedLookIsConfirmedEvenIfAnOlderRecordArrivesFirst()
    {
        using var anna = Enter(coins: 0);
        Wear(anna, "hair|60");
        anna.Line!.Lag = 0.5;
        // The request goes out 0.05 s before the save. With the lag, its answer is still on the
        // way when the look is saved, and brings the record with the old hair.
        anna.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        anna.Run(0.05);
        anna.Press(Key.Enter);
        anna.WaitToRead(Trans.Avatarometer.avatar_save_success);
    }

    [Fact]
    public void WithoutVipStatusVipPartsMustBeTakenOffBeforeSaving()
    {
        using var anna = Enter(coins: 0);
        var server = anna.Server!.Operator;
        server.Run("vip Anna");
        anna.RunUntil(() => anna.Get<ISession>().Player!.IsVip(), "VIP");
        Wear(anna, "hair|26");
        anna.Press(Key.Enter);
        anna.Run(1);
        // While the status lasts, the VIP hair can be saved like any other. This makes sure that
        // the later refusal comes from the lost status.
        Assert.Equal("26", anna.Get<ISession>().Player!.Avatar.GetComponent(AvatarTypes.HAIR).Id);
        anna.Click(Trans.Buttons.ACCEPT);

        server.Run("regular Anna");
        anna.WaitToRead(Trans.Avatarometer.VIEW_CART);
        anna.Click(Trans.Avatarometer.VIEW_CART);
        anna.Run(0.5);
        Assert.True(anna.Reads(Trans.Avatarometer.vip_subscription_alert));
        anna.Click("VIP");
        anna.Press(Key.Escape);
        anna.Run(0.5);
        anna.Click(Trans.Avatarometer.SAVE_AVATAR);
        anna.WaitToRead(Trans.Avatarometer.avatar_save_success);
        anna.Run(1);
        long id = long.Parse(anna.Get<ISession>().Player!.UserId);
        // Asks the server's record, not the session, so the look must really have been stored.
        // Which hair replaces number 26 doesn't matter here.
        var saved = new AvatarProxy(anna.Server!.Players.Find(id).avatar);
        Assert.NotEqual("26", saved.GetComponent(AvatarTypes.HAIR).Id);
    }

    [Fact]
    public void AnUnsavedAvatarIsLostOnlyAfterAQuestion()
    {
        using var anna = Enter(coins: 0);
        // Changes the look with the keyboard alone. Without a change there would be nothing to ask
        // about on leaving.
        anna.Press(Key.Tab);
        anna.Press(Key.Right);
        anna.Press(Key.Escape);
        anna.WaitToRead(Trans.Avatarometer.exit_notification_message);
        anna.Run(1);
        anna.Click(Trans.Buttons.NO);
        anna.Run(1);
        Assert.True(anna.Get<AvatarConfigurator>().HasAvatarChanged());

        // Losing the server also takes the player out of the editor, but without the question. The
        // unsaved look must survive this, and is given up only by the YES below.
        anna.KillServer();
        anna.StartServer();
        anna.RunUntil(() => anna.Scene == "Home", "way home", 60);
        anna.WaitFor("Home");
        anna.Get<HomeMenu>().Open(HomePlace.Avatar);
        anna.WaitFor("Avatarometer");
        Assert.True(anna.Get<AvatarConfigurator>().HasAvatarChanged());
        anna.Press(Key.Escape);
        anna.Run(1);
        anna.Click(Trans.Buttons.YES);
        anna.WaitFor("Home");
        Assert.False(anna.Get<AvatarConfigurator>().HasAvatarChanged());
    }

    [Fact]
    public void WithoutAnAccountTheAvatarIsNotReportedAsSaved()
    {
        using var guest = new OnlineGame { IsUnencrypted = true };
        guest.WaitFor("Home");
        guest.Get<HomeMenu>().Open(HomePlace.Avatar);
        guest.WaitFor("Avatarometer");
        guest.Get<AvatarConfigurator>().Surprise();
        guest.Click(Trans.Avatarometer.SAVE_AVATAR);
        guest.WaitToRead(Trans.Login.no_safe_connection);
        // The refused save must leave the look marked as changed, so that the player can still
        // save it later.
        Assert.True(guest.Get<AvatarConfigurator>().HasAvatarChanged());
    }

    /// <summary>
    /// Only a scene listed in ScenesToReturnTo is returned to. ReconnectionScene isn't listed, so
    /// the way leads to Home.
    /// </summary>
    [Theory]
    [InlineData("SlotsHome", "SlotsHome")]
    [InlineData("Home", "Home")]
    [InlineData("ReconnectionScene", "Home")]
    public void TheEditorReturnsToTheSceneThatOpenedIt(string from, string to)
    {
        var scenes = new Ways();
        // The second update turns the first scene into the one that the player came from.
        scenes.SceneChangeInfo.UpdateNextScene(from);
        scenes.SceneChangeInfo.UpdateNextScene(AvatarEditor.Scene);
        new AvatarEditor(scenes, null!, null!) { ScenesToReturnTo = { "SlotsHome" } }.Leave();
        Assert.Equal(to, scenes.Taken);
    }

    /// <summary>Goes from the lobby to the editor, with a male avatar.</summary>
    static OnlineGame Enter(int coins)
    {
        var game = new OnlineGame().EnterAs("Anna");
        var player = game.Get<ISession>().Player!;
        // Change takes a difference: from 500 coins to 8000 it adds 7500, and with fewer coins
        // wanted it takes some away. The client learns of it only through the sync below, so the
        // new number is awaited before the editor opens.
        game.Server!.Coins.Change(long.Parse(player.UserId), coins - player.Coins, "test");
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.RunUntil(() => game.Get<ISession>().Player!.Coins == coins, "coins");
        game.Get<HomeMenu>().Open(HomePlace.Avatar);
        game.Run(1);
        // A new player first chooses between male and female avatars.
        game.Click(Trans.Buttons.CONTINUE);
        game.WaitFor("Avatarometer");
        return game;
    }

    static void Select(OnlineGame game, string category)
    {
        game.Click(Trans.Get($"Avatarometer/{category}_category_title"));
        game.Run(0.5);
    }

    /// <summary>
    /// Puts a piece on without the mouse. The piece is written as type and id, so "hair|60" finds
    /// the product "avatar_family|hair|60", which must exist.
    /// </summary>
    static void Wear(OnlineGame game, string piece) => game.Get<AvatarConfigurator>().Wear(
        game.Get<ApplicationConfiguration>().Products.Find($"avatar_family|{piece}")!);

    static AvatarProxy Looks(OnlineGame game) => game.Get<AvatarConfigurator>().Avatar;

    /// <summary>
    /// Records where the editor wants to go, without showing a scene. Taken stays empty until Go is
    /// called, so an editor that goes nowhere fails the test.
    /// </summary>
    sealed class Ways : NoScenes
    {
        public override ISceneChangeInfo SceneChangeInfo { get; } = new SceneChangeInfo();

        public string Taken { get; private set; } = "";

        public override void Go(string sceneName, bool atOnce = false) => Taken = sceneName;
    }
}
