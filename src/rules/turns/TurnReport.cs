using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>What happened in a shot on a table with pockets.</summary>
public sealed class TurnReport
{
    /// <summary>The first ball that the cue ball struck.</summary>
    public Ball? FirstBall { get; init; }

    /// <summary>The balls that fell, in that order, the cue ball among them.</summary>
    public IReadOnlyList<Ball> PockedBalls { get; init; } = [];

    /// <summary>How often balls other than the cue ball touched a cushion.</summary>
    public int SegmentObjectCollCount { get; init; }

    public bool IsCueBallPocketed { get; init; }

    /// <summary>Whether a ball touched a cushion after the cue ball had struck its first ball.</summary>
    public bool IsRailCollisionAftertBallCollision { get; init; }
}
