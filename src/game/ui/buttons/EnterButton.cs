using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;

namespace Zorvanta.Game.Ui;

/// <summary>The Enter key presses this button, as long as the pointer could: nothing lies over it, and nobody types.</summary>
public sealed class EnterButton : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds)
    {
        if (!Stage.Input.WentDown(Key.Enter) || Stage.Input.Focus != null) return;
        if (Stage.Find(Object.StagePosition) is { } area && area.Object == Object) area.Clicked?.Invoke();
    }
}
