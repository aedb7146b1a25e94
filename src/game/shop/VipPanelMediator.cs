/*
 * Calls the view's Render on both session player events, so that the panel follows the player's
 * status.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Shop;

public sealed class VipPanelMediator(VipPanelView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Render);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.Render);
    }
}
