/*
 * Shows and hides the loader view on core events, and hides it before a scene exits.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class LoaderWidgetMediator(LoaderWidgetView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SHOW_LOADER, view.Show);
        Listen(CoreEvents.HIDE_LOADER, view.Hide);
        Listen(CoreEvents.PRE_EXIT_SCENE, view.Hide);
    }
}
