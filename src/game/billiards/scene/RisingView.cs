using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Billiards;

/// <summary>A tool that rises to its place when a shot is prepared, and sinks out of view afterwards.</summary>
public abstract class RisingView : View, IShotControl
{
    const float MoveTime = 1, FadeTime = 0.5f;

    float showY, hideY;

    public void Show()
    {
        Object.MoveTo(Object.X, showY, MoveTime, Ease.OutCubic);
        Object.FadeTo(1, FadeTime);
    }

    public void Hide()
    {
        Object.MoveTo(Object.X, hideY, MoveTime, Ease.InCubic);
        Object.FadeTo(0, FadeTime);
    }

    protected void BeginHidden(float height)
    {
        (showY, hideY) = (Object.Y, Object.Y - height * 1.5f);
        (Object.Y, Object.Alpha) = (hideY, 0);
    }
}
