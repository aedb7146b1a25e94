using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Moves the curtain between the scenes, and its progress bar.</summary>
public sealed class SceneTransitionService(Dispatcher dispatcher)
{
    public void OpenAnimation() => dispatcher.Dispatch(SceneTransitionEvent.OPEN_ANIMATION);

    public void CloseAnimation() => dispatcher.Dispatch(SceneTransitionEvent.CLOSE_ANIMATION);

    public void ClosePosition() => dispatcher.Dispatch(SceneTransitionEvent.CLOSE_POSITION);

    public void ShowProgressBar() => dispatcher.Dispatch(SceneTransitionEvent.SHOW_PROGRESS_BAR);

    public void HideProgressBar() => dispatcher.Dispatch(SceneTransitionEvent.HIDE_PROGRESS_BAR);

    /// <param name="progress">From 0 to 1.</param>
    public void UpdateProgressBar(float progress) => dispatcher.Dispatch(SceneTransitionEvent.UPDATE_PROGRESS_BAR, progress);
}
