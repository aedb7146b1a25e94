using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

public sealed class ServerUnderMaintenanceView : View
{
    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    public required DisplayObject Window { get; init; }

    public void Show()
    {
        Dispatcher.Dispatch(CoreEvents.BLUR_ON);
        Window.IsActive = true;
        Window.Alpha = 0;
        Window.FadeTo(1, Motion.Short);
    }

    public void Hide()
    {
        Window.IsActive = false;
        Dispatcher.Dispatch(CoreEvents.BLUR_OFF);
    }
}
