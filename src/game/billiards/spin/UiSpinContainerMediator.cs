/*
 * Sets up the spin button on registration, and redraws its preview when the spin changes.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class UiSpinContainerMediator(UiSpinContainerView view) : Mediator
{
    public override void OnRegister()
    {
        view.Init();
        Listen(GameEvents.ON_SPIN_CHANGE, view.RenderPreview);
    }
}
