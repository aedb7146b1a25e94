using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class LoaderPanelLauncher(Dispatcher dispatcher) : ILoaderPanelLauncher
{
    public void Show() => dispatcher.Dispatch(CoreEvents.SHOW_LOADER);

    public void Hide() => dispatcher.Dispatch(CoreEvents.HIDE_LOADER);

    public void ShowLoading() => dispatcher.Dispatch(CoreEvents.SHOW_LOADING);

    public void HideLoading() => dispatcher.Dispatch(CoreEvents.HIDE_LOADING);

    public void UpdateLoadingProgress(float progress) => dispatcher.Dispatch(CoreEvents.UPDATE_LOADING_PROGRESS, progress);
}
