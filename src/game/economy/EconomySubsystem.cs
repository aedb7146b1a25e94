/*
 * Shares the economy services and routes events to them. Session events start the products and
 * settle an interrupted purchase; server messages go to Checkout, the ads manager or a command.
 * The session handlers get their services when an event arrives, but the session itself is needed
 * as soon as LoadCommands runs.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Economy;

/// <summary>The player's products and coins, and the purchases.</summary>
public sealed class EconomySubsystem : Subsystem
{
    public override void LoadServices(Context context)
    {
        context.Injector.Share<ProductManager>();
        context.Injector.Share<Checkout>();
        context.Injector.Share<AnalyticsManager>();
        context.Injector.Share<IAdsManager, AdsManager>();
    }

    public override void LoadCommands(Context context)
    {
        var session = context.Injector.Get<ISession>();
        context.Listen(session.Began, login => context.Injector.Get<ProductManager>().Begin(
            context.Injector.Get<LoginParts>().Read<List<FamilyDto<ProductDto>>>(login.Products), login.ActiveProducts));
        context.Listen(session.LoggedIn, () =>
        {
            // Settle compares the present stock with the stock before the purchase, so Begin must
            // already have taken in the products of this login.
            context.Injector.Get<Checkout>().Settle();
            // Requests the current prices. Later changes come without a request.
            context.Injector.Get<ISmartfoxServerMediator>().RequestVirtualStore(
                new() { Known = context.Injector.Get<ApplicationConfiguration>().Products.Fingerprint });
        });
        // The normal end of a purchase. Checkout refuses another cart until this answer or Settle
        // has cleared the pending one.
        context.Messages.Bind(
            ExtensionRequestTypes.CHECKOUT_RESPONSE, (Checkout checkout, CheckoutResponse answer) => checkout.Receive(answer));
        context.Messages.Bind<SyncSessionPlayerResponseCommand>(ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE);
        context.Messages.Bind(
            ExtensionRequestTypes.USER_ADS_DATA, (IAdsManager ads, UserAdsInfo info) => ads.DefineUserAdsInfo(info));
        context.Messages.Bind<VirtualStoreCommand>(ExtensionRequestTypes.VIRTUAL_STORE);
    }
}
