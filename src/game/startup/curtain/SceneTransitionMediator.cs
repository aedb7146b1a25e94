using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

public sealed class SceneTransitionMediator(SceneTransitionView view, ILoaderPanelLauncher loader) : Mediator
{
    public override void OnRegister()
    {
        Listen(SceneTransitionEvent.OPEN_ANIMATION, view.OpenAnimation);
        Listen(SceneTransitionEvent.CLOSE_ANIMATION, view.CloseAnimation);
        Listen(SceneTransitionEvent.CLOSE_POSITION, view.CloseAnimation);
        Listen(CoreEvents.PRE_EXIT_SCENE, view.CloseAnimation);
        Listen(SceneTransitionEvent.SHOW_PROGRESS_BAR, loader.ShowLoading);
        Listen(SceneTransitionEvent.HIDE_PROGRESS_BAR, loader.HideLoading);
        Listen<float>(SceneTransitionEvent.UPDATE_PROGRESS_BAR, loader.UpdateLoadingProgress);
    }
}
