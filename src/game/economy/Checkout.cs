using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Economy;

/// <summary>Buys for coins. The server decides; "VALID_VIRTUAL_PURCHASE" or "ERROR_VIRTUAL_PURCHASE" tells how.</summary>
public sealed class Checkout(
    ISmartfoxServerMediator sfsMediator, ISession session, ProductManager products, ISerializer serializer,
    INotificationPanelLauncher notifications, IPanelLoader panelLoader, ILoaderPanelLauncher loader, Dispatcher dispatcher)
{
    /// <returns>Whether the server was asked. Otherwise the player has been told already what he lacks.</returns>
    public bool Submit(params IReadOnlyList<Product> cart)
    {
        if (session.Player is not { } player || player.IamGuest())
        {
            dispatcher.Dispatch(CoreEvents.START_LIVE_REGISTER);
        }
        else if (cart.Any(product => product.IsVipProduct) && !player.IsVip())
        {
            panelLoader.Go(new DefaultPanelLoaderModel("Shop/Vip Shop Panel"));
        }
        else if (player.Coins < cart.Sum(products.Products.CostOf))
        {
            notifications.Prompt(Trans.Shop.not_enough_money);
        }
        else
        {
            loader.Show();
            sfsMediator.RequestCheckout(new() { ProductIds = [.. cart.Select(product => product.CheckoutId)] });
            return true;
        }
        return false;
    }

    internal void Receive(CheckoutResponse answer)
    {
        loader.Hide();
        if (answer.IsCheckoutOk() && session.Player is { } player)
        {
            session.SavePlayer(player.With(serializer.Deserialize<PlayerDto>(answer.PlayerData)));
            products.UpdateProductBuyStatus(serializer.Deserialize<List<FamilyDto<ProductDto>>>(answer.ProductsData));
            dispatcher.Dispatch(CoreEvents.VALID_VIRTUAL_PURCHASE);
        }
        else
        {
            dispatcher.Dispatch(CoreEvents.ERROR_VIRTUAL_PURCHASE);
        }
    }
}
