/*
 * Calls the book view's Refresh on each PRODUCTS_STATUS_UPDATED event, once the mediator is
 * registered.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Collectibles;

public sealed class CollectibleBookMediator(CollectibleBookView view) : Mediator
{
    public override void OnRegister() => Listen(CoreEvents.PRODUCTS_STATUS_UPDATED, view.Refresh);
}
