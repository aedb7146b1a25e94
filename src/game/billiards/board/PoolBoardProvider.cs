using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Hands the balls to their views, each one once.</summary>
public sealed class PoolBoardProvider(PoolBoardManager boardManager)
{
    int ballPointer;

    /// <summary>The next ball by number, or null when all are taken.</summary>
    public PoolBall? ProvideBall() =>
        ballPointer < boardManager.Balls.Count ? boardManager.Balls[ballPointer++] : null;
}
