/*
 * Treats a segment as the line it lies on: force and bounce both come from the line reactor, which
 * gets no end points.
 */
namespace Zorvanta.Physics;

public sealed class BallToSegmentReactor(IBallToLineReactor ballToLineReactor) : IBallToSegmentReactor
{
    public ReactionForce CalculateForce(IBall ball, ISegment segment) => ballToLineReactor.CalculateForce(ball, segment.line);

    public void ApplyReaction(IBall ball, ISegment segment) => ballToLineReactor.ApplyReaction(ball, segment.line);
}
