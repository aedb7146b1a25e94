using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>A short message that drops onto the table and disappears by itself.</summary>
public sealed class NotificationView(Label label) : View
{
    const float MoveTime = 0.5f;

    /// <summary>In milliseconds. Long enough for a player who watches the balls first.</summary>
    const int ShowTime = 3500;

    float initY;
    int timeoutId;

    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        initY = Object.Y;
        Object.Alpha = 0;
    }

    public void PrintMessage(string message)
    {
        label.Text = message;
        Timer.ClearTimeout(timeoutId);
        Object.MoveTo(Object.X, 0, MoveTime, Ease.OutBounce);
        Object.FadeTo(1, MoveTime);
        timeoutId = Timer.SetTimeout(Hide, ShowTime);
    }

    void Hide()
    {
        Object.MoveTo(Object.X, initY, MoveTime, Ease.OutExpo);
        Object.FadeTo(0, MoveTime);
    }
}
