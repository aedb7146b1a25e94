using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Extends display objects with an operation that the engine doesn't have.</summary>
public static class MySprite
{
    /// <summary>Places an object at a distance from the left or right edge of the screen, wherever its parents are.</summary>
    public static void AnchorX(this DisplayObject subject, float distance, bool isRight)
    {
        float half = subject.Stage!.Screen.UnitWidth / 2;
        float parents = subject.StagePosition.X - subject.X;
        subject.X = (isRight ? half - distance : distance - half) - parents;
    }
}
