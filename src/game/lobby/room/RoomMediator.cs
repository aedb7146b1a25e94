/*
 * Has the view furnish the room again when the products' status is updated.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

public sealed class RoomMediator(RoomView view) : Mediator
{
    public override void OnRegister() => Listen(CoreEvents.PRODUCTS_STATUS_UPDATED, view.Furnish);
}
