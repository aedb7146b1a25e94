using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Economy;

/// <summary>
/// Buys products for coins, one cart at a time. The server decides, and the player is notified of the result. Tables, cues and
/// phrases are put in use at once.
/// </summary>
public sealed class Checkout(
    ISmartfoxServerMediator sfsMediator, ISession session, ProductManager products, ISerializer serializer,
    INotificationPanelLauncher notifications, IPanelLoader panelLoader, ILoaderPanelLauncher loader, IFXManager fx,
    LiveRegisterLauncher liveRegister, Stage stage)
{
    /// <summary>
    /// Seconds in which the same cart can't be submitted again, because a second click is probably part of a double click.
    /// </summary>
    const double SecondPress = 0.5;

    Purchase? pending;
    (double Time, IReadOnlyList<Product> Cart) last = (double.NegativeInfinity, []);

    /// <summary>Sent after a successful purchase.</summary>
    public Signal Sold { get; } = new();

    /// <summary>Sent with the price if the player has too few coins.</summary>
    public Signal<int> CoinsMissing { get; } = new();

    /// <returns>Whether a request was sent to the server. If not, the player has already been shown why.</returns>
    public bool Submit(params IReadOnlyList<Product> cart)
    {
        if (pending != null || stage.Time < last.Time + SecondPress && cart.SequenceEqual(last.Cart)) return false;
        if (session.Player is not { } player || player.IamGuest())
        {
            liveRegister.LaunchLiveRegister();
        }
        else if (cart.Any(product => product.IsVipProduct) && !player.IsVip())
        {
            panelLoader.Go(new DefaultPanelLoaderModel(ShopPanels.Vip));
        }
        else if (cart.Sum(products.Products.CostOf) is var price && player.Coins < price)
        {
            CoinsMissing.Send(price);
        }
        else
        {
            pending = new(player.UserId, [.. cart.Select(product => (product, products.Products.Stock(product)))]);
            last = (stage.Time, cart);
            loader.Show();
            sfsMediator.RequestCheckout(new() { ProductIds = [.. cart.Select(product => product.CheckoutId)] });
            return true;
        }
        return false;
    }

    internal void Receive(CheckoutResponse answer)
    {
        loader.Hide();
        bool isSold = answer.IsCheckoutOk() && session.Player != null;
        if (isSold)
        {
            session.SavePlayer(session.Player!.With(serializer.Deserialize<PlayerDto>(answer.PlayerData)));
            products.UpdateProductBuyStatus(serializer.Deserialize<List<FamilyDto<ProductDto>>>(answer.ProductsData));
        }
        else
        {
            // The coins shown here may be outdated, because the player may have spent some in another window.
            sfsMediator.RequestSyncSessionPlayer();
        }
        Finish(isSold);
    }

    /// <summary>
    /// Finishes a purchase whose answer was lost with the connection. It succeeded if the player now owns the products.
    /// </summary>
    internal void Settle()
    {
        if (pending == null) return;
        if (pending.UserId == session.Player?.UserId)
            Finish(pending.Cart.All(entry => products.Products.Stock(entry.Product) > entry.StockBefore));
        pending = null;
    }

    void Finish(bool isSold)
    {
        var bought = isSold ? pending?.Cart ?? [] : [];
        pending = null;
        foreach (var (product, _) in bought)
            if (product.Category.Family == ProductCatalogue.GAME_FAMILY) products.Activate(product);
        if (isSold) fx.Play(FXConst.BUY_ITEM, 1);
        notifications.Toast(isSold ? Trans.Shop.SUCCESS_PURCHASE : Trans.Shop.ERROR_PURCHASE);
        if (isSold) Sold.Send();
    }

    sealed record Purchase(string UserId, IReadOnlyList<(Product Product, int StockBefore)> Cart);
}
