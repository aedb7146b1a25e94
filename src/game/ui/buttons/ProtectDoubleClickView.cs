using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>Takes one click and then none for half a second, for buttons that buy, bet or leave.</summary>
public sealed class ProtectDoubleClickView : View, IStarted
{
    const int PauseMillis = 500;

    [Inject] public MyTimer? Timer { get; set; }

    void IStarted.OnStart()
    {
        if (Object.Get<TouchArea>() is { } area) area.Clicked += () => Pause(area);
    }

    void Pause(TouchArea area)
    {
        if (Timer == null || area.IsDestroyed) return;
        area.IsEnabled = false;
        Timer.SetTimeout(() => area.IsEnabled = Object.Get<Button>()?.IsEnabled ?? true, PauseMillis);
    }
}
