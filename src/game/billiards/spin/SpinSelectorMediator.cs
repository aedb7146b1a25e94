/*
 * Sets up the spin selector's view when the mediator is registered.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class SpinSelectorMediator(SpinSelectorView view) : Mediator
{
    public override void OnRegister() => view.Init();
}
