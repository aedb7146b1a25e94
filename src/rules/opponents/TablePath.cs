using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>Straight ways over the table.</summary>
public sealed class TablePath(PoolBoard board)
{
    /// <summary>A ball that lies against the moving one doesn't stand in its way.</summary>
    const double Tolerance = 0.01;

    /// <summary>Whether a ball can go from one point to another without touching any but the ignored one.</summary>
    public bool IsClear(PoolBall ball, Vec2 from, Vec2 to, PoolBall ignored)
    {
        var way = new Segment(from, to, 0, 0);
        return board.Balls.All(other => other == ball || other == ignored || other.IsPocked()
            || ProximityManager.CalculateDistanceBallToSegment(other.Ball, way).Module()
                >= ball.Ball.radius + other.Ball.radius - Tolerance);
    }
}
