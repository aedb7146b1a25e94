using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;

namespace Zorvanta.Game.Ui;

/// <summary>Lets the Enter key press this button, unless something covers it or the player is typing.</summary>
public sealed class EnterButton : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds)
    {
        if (!Stage.Input.WentDown(Key.Enter) || Stage.Input.Focus != null) return;
        if (Stage.Find(Object.StagePosition) is { } area && area.Object == Object) area.Clicked?.Invoke();
    }
}
