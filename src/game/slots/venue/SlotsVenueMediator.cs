using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Slots;

public sealed class SlotsVenueMediator(SlotsVenueView view) : Mediator
{
    public override void OnRegister() => Listen(CoreEvents.PRE_EXIT_SCENE, view.TellServer);
}
