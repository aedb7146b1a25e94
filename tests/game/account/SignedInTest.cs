using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Account;

public sealed class SignedInTest
{
    [Fact]
    public void NameCoinsCueAndSettingsSurviveARestartAndALogOut()
    {
        string folder = Directory.CreateTempSubdirectory("signed").FullName, name;
        using (var first = new OnlineGame(isWhole: false, folder: folder))
        {
            first.WaitFor("Home");
            name = first.Get<Session>().Player!.Username;
            Buy(first, "game_family|secondary_design|cskull");
            first.Get<Settings>().HasMusic = false;
            first.Get<Settings>().Language = LanguageType.FRENCH;
            first.Run(0.2);
        }

        using (var next = new OnlineGame(isWhole: false, folder: folder))
        {
            next.WaitFor("Home");
            AssertAllIsThere(next);
            next.Get<Session>().Logout();
            Assert.Null(next.Get<Session>().Player);
            next.WaitFor("Login");
            next.Click(Trans.Login.PlayAsGuest);
            next.RunUntil(() => next.Get<Session>().Player?.IamGuest() == false, "log-in after the log-out");
            AssertAllIsThere(next);
        }
        Directory.Delete(folder, recursive: true);

        void AssertAllIsThere(OnlineGame game)
        {
            Assert.Equal((name, 500), (game.Get<Session>().Player!.Username, game.Get<Session>().Player!.Coins));
            Assert.Equal("cskull", game.Get<ProductManager>().ActiveCue.Name);
            Assert.False(game.Get<Settings>().HasMusic);
            Assert.Equal(LanguageType.FRENCH, Trans.Localizer.Language);
        }
    }

    [Fact]
    public void DesignsInUseAreShownInTheNextMatch()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Buy(anna, "game_family|secondary_design|cskull");
        Buy(anna, "game_family|design|bmarble");

        anna.BeginMatch(ben);
        anna.Run(1.5);

        Assert.Equal("bmarble", anna.Stage.Scene!.GetInTree<Backdrop>().Single().Table.Name);
        Assert.Equal("bclassicgreen", ben.Stage.Scene!.GetInTree<Backdrop>().Single().Table.Name);
        Assert.Equal("cskull", ben.Get<PlayerManager>().GetPlayerByName("Anna")!.SecondaryDesign);
        Assert.Equal("cclassic", anna.Get<PlayerManager>().GetPlayerByName("Ben")!.SecondaryDesign);
    }

    [Fact]
    public void APlayerWhoIsNoLongerPremiumGetsTheStandardCue()
    {
        using var game = new OnlineGame(isWhole: false).EnterAs("Anna");
        var products = game.Get<ProductManager>();
        long anna = long.Parse(game.Get<Session>().Player!.UserId);
        Run("premium Anna");
        products.Activate(products.Products.Catalogue.Cues.FindProduct("cpencil")!);
        game.Run(0.2);
        Assert.Equal("cpencil", game.Server!.Players.Find(anna).cue);

        Run("regular Anna");

        Assert.Equal("cclassic", products.ActiveCue.Name);
        Assert.Equal("", game.Server!.Players.Find(anna).cue);

        void Run(string line)
        {
            game.Server!.Operator.Run(line);
            game.Run(0.2);
        }
    }

    [Fact]
    public void APlayerIsToldThatTheirAccountIsClosedAndReturnsWhenItIsReopened()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        var server = game.Server!.Operator;
        server.Run("close Anna");
        game.WaitToRead(Trans.Login.error_login_user_disabled);
        Assert.Null(game.Server!.FindSession(game.Server.Accounts.FindByName("Anna")!.Id));

        server.Run("reopen Anna");
        game.Press(Key.Enter);
        game.Run(1);
        var accounts = game.Server.Accounts;
        game.Get<Login>().SubmitSessionTokenLogin("Anna", accounts.IssueToken(accounts.FindByName("Anna")!));
        game.WaitFor("Home");
    }

    [Fact]
    public void AProductThatThePlayerCannotAffordIsNotRequested()
    {
        using var game = new OnlineGame(isWhole: false).EnterAs("Anna");
        var checkout = game.Get<Checkout>();
        var products = game.Get<ApplicationConfiguration>().Products;

        Assert.False(checkout.Submit(products.Cues.FindProduct("cpencil")!));
        game.WaitToRead(Trans.Slots.free_coins);
        Assert.True(checkout.Submit(products.Phrases.FindProduct("set_1")!));
        game.RunUntil(() => game.Get<Session>().Player!.Coins == 400, "purchase");
    }

    /// <summary>Gives the player the coins for a product, buys it and puts it in use.</summary>
    static void Buy(OnlineGame game, string checkoutId)
    {
        var product = game.Get<ApplicationConfiguration>().Products.Find(checkoutId)!;
        var products = game.Get<ProductManager>();
        game.Server!.Coins.Change(long.Parse(game.Get<Session>().Player!.UserId), product.Cost, "test");
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.RunUntil(() => game.Get<Session>().Player!.Coins >= product.Cost, "coins");
        Assert.True(game.Get<Checkout>().Submit(product));
        game.RunUntil(() => products.Products.IsBuyed(product), "purchase");
        products.Activate(product);
        // An immediate second purchase would be ignored as a double click.
        game.Run(0.5);
    }
}
