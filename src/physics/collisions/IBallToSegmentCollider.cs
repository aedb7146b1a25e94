/*
 * Contract for finding a ball's contact with a segment, optionally without its borders.
 */
namespace Zorvanta.Physics;

public interface IBallToSegmentCollider
{
    ICollision? GetCollision(IBall ball, ISegment segment, double maxTimeInterval, bool ignoreBorders);
}
