/*
 * Remembers whether the waiting sign is wanted. The state is stored before the signal, so
 * listeners read the new value.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

public sealed class LoaderPanelLauncher : ILoaderPanelLauncher
{
    public bool IsShown { get; private set; }

    public Signal Changed { get; } = new();

    public void Show() => Set(true);

    public void Hide() => Set(false);

    void Set(bool isShown)
    {
        IsShown = isShown;
        Changed.Send();
    }
}
