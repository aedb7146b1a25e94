/*
 * Connects the loading events to the view, the progress with its float, and hides the view before
 * a scene exits.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class LoadingWidgetMediator(LoadingWidgetView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SHOW_LOADING, view.Show);
        Listen(CoreEvents.HIDE_LOADING, view.Hide);
        Listen(CoreEvents.PRE_EXIT_SCENE, view.Hide);
        Listen<float>(CoreEvents.UPDATE_LOADING_PROGRESS, view.UpdateProgress);
    }
}
