using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Holds the object at a distance from the left or the right edge of the screen, however wide it is.</summary>
public sealed class MyAnchors : Component, IFrameUpdated, IStarted
{
    ScreenSize placedOn;

    /// <summary>The distance from the left edge; the object holds to the right one when none.</summary>
    public float? LeftAnchor { get; init; }

    public float RightAnchor { get; init; }

    /// <summary>1 moves the object inwards by what the screen is wider than 4:3 on its side, 0 leaves it at the edge.</summary>
    public float AdjustPanoramic { get; init; }

    void IStarted.OnStart() => Place();

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (placedOn != Stage.Screen) Place();
    }

    void Place()
    {
        placedOn = Stage.Screen;
        float inwards = new ScreenInfo(Stage).HalfDistanceTo4_3 * AdjustPanoramic;
        if (LeftAnchor is { } left) Object.AnchorX(left + inwards, isRight: false);
        else Object.AnchorX(RightAnchor + inwards, isRight: true);
    }
}
