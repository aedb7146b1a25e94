/*
 * Redraws the button when the status of the products or the session's player changes, since both
 * decide its state.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Economy;

public sealed class ProductButtonMediator(ProductButtonView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.PRODUCTS_STATUS_UPDATED, view.Render);
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Render);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.Render);
    }
}
