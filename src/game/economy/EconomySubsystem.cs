using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Economy;

/// <summary>What coins buy.</summary>
public sealed class EconomySubsystem : Subsystem
{
    public override void LoadServices(Context context)
    {
        context.Injector.Share<ProductManager>();
        context.Injector.Share<Checkout>();
        context.Injector.Share<AnalyticsManager>();
    }

    public override void LoadCommands(Context context)
    {
        context.Listen(context.Injector.Get<ISession>().LoggedIn, () =>
        {
            context.Injector.Get<Checkout>().Settle();
            // From now on the server tells each change by itself.
            context.Injector.Get<ISmartfoxServerMediator>().RequestVirtualStore(
                new() { Known = context.Injector.Get<ApplicationConfiguration>().Products.Fingerprint });
        });
        context.Messages.Bind(
            ExtensionRequestTypes.CHECKOUT_RESPONSE, (Checkout checkout, CheckoutResponse answer) => checkout.Receive(answer));
        context.Messages.Bind<VirtualStoreCommand>(ExtensionRequestTypes.VIRTUAL_STORE);
    }
}
