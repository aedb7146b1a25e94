using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Moves the object to the left as the screen grows wider, down to a limit.</summary>
public sealed class MyWidthScreen(float offset, float limit) : Component, IFrameUpdated, IStarted
{
    ScreenSize placedOn;

    void IStarted.OnStart() => Place();

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (placedOn != Stage.Screen) Place();
    }

    void Place()
    {
        placedOn = Stage.Screen;
        Object.X = Math.Max(limit, offset - placedOn.UnitWidth);
    }
}
