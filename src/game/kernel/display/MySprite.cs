using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>What the game does to display objects beyond the engine's own operations.</summary>
public static class MySprite
{
    /// <summary>Places an object at a distance from the screen's left or right edge, wherever its parents stand.</summary>
    public static void AnchorX(this DisplayObject subject, float distance, bool isRight)
    {
        float half = subject.Stage!.Screen.UnitWidth / 2;
        float parents = subject.StagePosition.X - subject.X;
        subject.X = (isRight ? half - distance : distance - half) - parents;
    }
}
