/*
 * Refreshes the editor's view when avatar, player or product status changes, lets the configurator
 * begin anew once the player is saved, and saves after a valid purchase.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Avatars;

public sealed class AvatarometerMediator(AvatarometerView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.AVATAR_UPDATED, view.Refresh);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.Refresh);
        Listen(CoreEvents.PRODUCTS_STATUS_UPDATED, view.Refresh);
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Configurator.Begin);
        // What was missing is paid.
        Listen(CoreEvents.VALID_VIRTUAL_PURCHASE, view.Save);
    }
}
