using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Shows what is below the object only on screens so wide that a scene would leave its sides empty.</summary>
public sealed class ShowUltraPanoramic : Component, IFrameUpdated
{
    ScreenSize placedOn;

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (placedOn == Stage.Screen) return;
        placedOn = Stage.Screen;
        bool isWide = new ScreenInfo(Stage).IsUltraPanoramic();
        foreach (var child in Object.Children) child.IsActive = isWide;
    }
}
