using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class LoaderPanelLauncher(Dispatcher dispatcher) : ILoaderPanelLauncher
{
    public void Show() => dispatcher.Dispatch(CoreEvents.SHOW_LOADER);

    public void Hide() => dispatcher.Dispatch(CoreEvents.HIDE_LOADER);
}
