using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Moves the object to the left as the screen gets wider, down to a limit.</summary>
public sealed class MyWidthScreen : Component, IFrameUpdated
{
    /// <summary>The object's place on a screen without any width.</summary>
    public required float Offset { get; init; }

    /// <summary>The leftmost place.</summary>
    public required float Limit { get; init; }

    void IFrameUpdated.OnFrame(float seconds) => Object.X = Math.Max(Limit, Offset - Stage.Screen.UnitWidth);
}
