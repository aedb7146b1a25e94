using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Shows what is below the object only on screens so wide that a scene would leave its sides empty.</summary>
public sealed class ShowUltraPanoramic : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds)
    {
        bool isWide = new ScreenInfo(Stage).IsUltraPanoramic();
        foreach (var child in Object.Children) child.IsActive = isWide;
    }
}
