using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Keeps the object at a fixed distance from the left or right edge of the screen.</summary>
public sealed class MyAnchors : Component, IFrameUpdated, IStarted
{
    ScreenSize placedOn;

    /// <summary>The distance from the left edge. If null, <see cref="RightAnchor"/> applies.</summary>
    public float? LeftAnchor { get; init; }

    public float RightAnchor { get; init; }

    /// <summary>
    /// How much of the extra width of a screen wider than 4:3 is added to the distance: 1 keeps the object where it would be on a
    /// 4:3 screen, 0 keeps it at the edge.
    /// </summary>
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
