using System.Net;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Shop;

public sealed class ShopTest
{
    [Fact]
    public void APurchaseIsStillInUseAfterARestart()
    {
        string folder = Directory.CreateTempSubdirectory("shop").FullName;
        using (var game = Enter(6000, folder))
        {
            game.Server!.Operator.Run("sale cbasic 900");
            game.Click(Trans.HomeButtons.SHOP);
            game.Run(1);
            game.Click(Trans.Shop.car_secondary_design_title);
            game.Run(1.5);
            // The player clicks twice, but pays once.
            game.Click("900");
            game.Press();
            game.Release();
            game.WaitToRead(Trans.Shop.SUCCESS_PURCHASE);
            game.Run(1);
            Assert.True(game.Reads("5,100"));

            game.Click(TransHelper.TransDesign("cclassic"));
            game.Run(1);
            game.Click(Trans.Shop.USE);
            Assert.Equal("cclassic", game.Get<ProductManager>().ActiveCue.Name);
            Assert.Equal("cclassic", game.Get<Session>().Player!.Cue);
            game.Stage.Input.PressKey(Key.Right);
            game.Run(0.2);
            game.Click(Trans.Shop.USE);
            game.Run(0.2);
        }

        using (var game = new OnlineGame(folder: folder))
        {
            game.RunUntil(() => game.Get<Session>().Player != null, "log-in");
            Assert.Equal(("cbasic", 5100), (game.Get<ProductManager>().ActiveCue.Name, game.Get<Session>().Player!.Coins));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void OpenPanelsShowANewSalePriceAtOnce()
    {
        using var game = Enter(50_000);
        var products = game.Get<ApplicationConfiguration>().Products;
        CardView.Open(game.Get<IPanelLoader>(), (Collectible)products.Find("collectible|space|space-12")!);
        game.WaitToRead("40,000");
        game.Server!.Operator.Run("sale space-12 12345");
        game.WaitToRead("12,345");
        Open(game, ShopPanels.Tables);
        game.WaitToRead("5,000");
        game.Server.Operator.Run("sale bmarble 4321");
        game.WaitToRead("4,321");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterADisconnectionThePlayerIsToldHowThePurchaseEnded(bool isSold)
    {
        using var game = Enter(6000);
        Open(game, ShopPanels.Tables);
        game.IsServerStuck = true;
        game.Click("5,000");
        if (isSold) game.Server!.Advance();
        game.KillServer();
        game.IsServerStuck = false;
        game.StartServer();

        game.WaitToRead(isSold ? Trans.Shop.SUCCESS_PURCHASE : Trans.Shop.ERROR_PURCHASE, 60);
        Assert.Equal(isSold ? 1000 : 6000, game.Get<Session>().Player!.Coins);
        Assert.Equal(isSold ? "bclassicred" : "bclassicgreen", game.Get<ProductManager>().ActiveTable.Name);
    }

    [Fact]
    public void APurchaseWithTooFewCoinsFailsAndCorrectsTheBalance()
    {
        using var game = Enter(6000);
        Open(game, ShopPanels.Tables);
        game.Click("10,000");
        game.WaitToRead(Trans.Slots.free_coins);
        game.Press(Key.Escape);
        game.Run(1);

        // The player has spent them in another window.
        game.Server!.Coins.Change(long.Parse(game.Get<Session>().Player!.UserId), -5999, "test");
        game.Click("5,000");
        game.WaitToRead(Trans.Shop.ERROR_PURCHASE);
        game.RunUntil(() => game.Get<Session>().Player!.Coins == 1, "true coins");
    }

    [Fact]
    public void OfflinePlayersCanBecomeVipAndBuyVipProducts()
    {
        using var game = Enter(0);
        var player = () => game.Get<Session>().Player!;
        Open(game, ShopPanels.Tables);
        game.Click(Trans.Shop.ONLY_FOR_VIP);
        game.Run(1);
        Assert.True(game.Reads(Trans.VIP_Shop.vip_is_free));
        game.Click(Trans.UserProfile.UPGRADE_TO_VIP);
        // The second click of a double click must do nothing.
        game.Press();
        game.Release();
        game.WaitToRead(Trans.VIP_Shop.you_are_vip);
        game.Run(1);
        Assert.False(game.Reads(Trans.UserProfile.UPGRADE_TO_VIP));
        game.Press(Key.Escape);
        game.Run(1);
        game.Click(TransHelper.TransDesign("bclassicblue"));
        game.Run(1);
        game.Click(Trans.Shop.USE);
        Assert.Equal("bclassicblue", game.Get<ProductManager>().ActiveTable.Name);

        game.Get<IPanelLoader>().CloseAll();
        game.WaitToRead(Trans.DailyCoins.MONTHLY_BONUS);
        game.Press(Key.Escape);
        var catalogue = game.Get<ApplicationConfiguration>().Products;
        var dear = catalogue.Categories.SelectMany(category => category.Products)
            .First(product => product is { IsVipProduct: true, IsFree: false });
        Assert.True(game.Get<Checkout>().Submit(dear));
        game.WaitToRead(Trans.Shop.SUCCESS_PURCHASE);
        Assert.Equal(BonusLadder.Vip.CalculateVipBonus(1) - dear.Cost, player().Coins);

        Open(game, ShopPanels.Vip);
        game.Click(Trans.VIP_Shop.become_premium);
        game.WaitToRead(Trans.VIP_Shop.premium_leaves_nothing);
        Assert.False(player().IsPremium());
        game.Click(Trans.Buttons.YES);
        game.WaitToRead(Trans.VIP_Shop.you_are_premium);
        Assert.False(game.Reads(Trans.VIP_Shop.become_premium));
    }

    [Fact]
    public void OnAServerForOthersOnlyTheOperatorGivesVipStatus()
    {
        using var game = Enter(0, settings: new() { ServerName = "house" });
        game.Server!.Listen(IPAddress.Loopback, 0);
        Open(game, ShopPanels.Vip);
        Assert.True(game.Reads(Trans.VIP_Shop.who_gives_vip));
        Assert.False(game.Reads(Trans.UserProfile.UPGRADE_TO_VIP) || game.Reads(Trans.VIP_Shop.become_premium));
        game.Get<ISmartfoxServerMediator>().RequestBecomeVip(new() { IsPremium = true });
        game.Run(1);
        Assert.False(game.Server.Players.Find(long.Parse(game.Get<Session>().Player!.UserId)).vipStatus.IsEnable());

        Assert.Equal("Nobody is called Ann", game.Server.Operator.Run("vip Ann"));
        Assert.Equal("Anna is vip now", game.Server.Operator.Run(" vip  Anna"));
        game.WaitToRead(Trans.VIP_Shop.you_are_vip);
    }

    static OnlineGame Enter(int coins, string? folder = null, GameSettings? settings = null)
    {
        var game = new OnlineGame(folder: folder, settings: settings).EnterAs("Anna");
        var player = game.Get<Session>().Player!;
        game.Server!.Coins.Change(long.Parse(player.UserId), coins - player.Coins, "test");
        game.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
        game.RunUntil(() => game.Get<Session>().Player!.Coins == coins, "coins");
        return game;
    }

    static void Open(OnlineGame game, string panel)
    {
        game.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(panel));
        game.Run(2);
    }
}
