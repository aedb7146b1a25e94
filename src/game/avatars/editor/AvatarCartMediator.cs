/*
 * Draws the cart when it is registered, and again whenever the avatar or the products' status
 * changes.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Avatars;

public sealed class AvatarCartMediator(AvatarCartView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.AVATAR_UPDATED, view.Render);
        Listen(CoreEvents.PRODUCTS_STATUS_UPDATED, view.Render);
        view.Render();
    }
}
