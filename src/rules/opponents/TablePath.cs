using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>Checks straight paths over the table.</summary>
public sealed class TablePath(PoolBoard board)
{
    /// <summary>
    /// How far a ball may reach into the path, in centimetres. A ball that touches the moving one thus doesn't block it.
    /// </summary>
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
