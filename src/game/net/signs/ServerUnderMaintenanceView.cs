/*
 * Shows the maintenance window over a blur and hides both again. Show runs 1300 ms after
 * MaintenanceSign sends Shown, or from ServerUnderMaintenanceMediator after the same wait; the
 * window's button calls Hide.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

public sealed class ServerUnderMaintenanceView : View
{
    /// <summary>Milliseconds in which a change of scene comes to its end.</summary>
    const int Delay = 1300;

    [Inject] public MaintenanceSign Sign { get; set; } = null!;
    [Inject] public BlurManager Blur { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required DisplayObject Window { get; init; }

    [PostConstruct]
    public void Init() => Listen(Sign.Shown, () => Timer.SetTimeout(Show, Delay, persistent: true));

    public void Show()
    {
        Blur.BlurOn();
        Window.IsActive = true;
        // Starts from 0 each time, because the last fade went to 1 and Hide leaves the alpha
        // alone.
        Window.Alpha = 0;
        Window.FadeTo(1, Motion.Short);
    }

    public void Hide()
    {
        Window.IsActive = false;
        Blur.BlurOff();
    }
}
