using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Kernel;

/// <summary>The object shrinks a little while it is pressed.</summary>
public sealed class PressButtonEffect : Component, IStarted
{
    void IStarted.OnStart()
    {
        if (Object.Get<TouchArea>() is { } area) area.Pressed += isDown => Object.ScaleTo(isDown ? 0.95f : 1, 0.05f);
    }
}
