using System.Numerics;

namespace Zorvanta.Physics;

public sealed class CollisionManager(PhysicConfig config)
{
    readonly CollisionBufferManager collisionBuffer = new(config);
    readonly CollisionCache collisionCache = new();
    Box[] paths = [];

    /// <summary>
    /// The contacts of the next <paramref name="maxTimeInterval"/> seconds, all balls moving straight on: the earliest
    /// rigid ones, which share one time, and all others. The list is the manager's own, valid until the next call.
    /// </summary>
    /// <param name="cache">Skip cushions out of reach; only for the table with pockets.</param>
    public List<Collision> PredictFirstCollision(
        Ball[] balls, Segment[] segments, Surface[] surfaces, Hole[] holes, double maxTimeInterval, bool cache)
    {
        collisionBuffer.ResetBuffer();
        if (paths.Length < balls.Length) paths = new Box[balls.Length];
        for (int i = 0; i < balls.Length; i++) paths[i] = Box.AroundPath(balls[i], maxTimeInterval);

        // The order of this walk decides the order in which simultaneous contacts are applied.
        for (int i = 0; i < balls.Length; i++)
        {
            var ball = balls[i];
            for (int j = i + 1; j < balls.Length; j++)
            {
                if (!paths[i].IsApartFrom(paths[j])) Offer(BallToBallCollider.GetCollision(ball, balls[j], maxTimeInterval));
            }
            foreach (var surface in surfaces) Offer(BallToSurfaceCollider.GetCollision(ball, surface, maxTimeInterval));
            if (!ball.isMoving()) continue;
            if (cache) PredictWithReachableSegments(ball, paths[i], segments, maxTimeInterval);
            else PredictWithAllSegments(ball, paths[i], segments, maxTimeInterval);
            foreach (var hole in holes)
            {
                if (!paths[i].IsApartFrom(Box.Around(hole))) Offer(BallToHoleCollider.GetCollision(ball, hole, maxTimeInterval));
            }
        }
        return collisionBuffer.Collisions;
    }

    void PredictWithAllSegments(Ball ball, in Box path, Segment[] segments, double maxTimeInterval)
    {
        foreach (var segment in segments)
        {
            if (!path.IsApartFrom(Box.Around(segment)))
                Offer(BallToSegmentCollider.GetCollision(ball, segment, maxTimeInterval, ignoreBorders: false));
        }
    }

    void PredictWithReachableSegments(Ball ball, in Box path, Segment[] segments, double maxTimeInterval)
    {
        for (ulong rest = collisionCache.GetReachableSegments(ball); rest != 0; rest &= rest - 1)
        {
            int index = BitOperations.TrailingZeroCount(rest);
            if (path.IsApartFrom(Box.Around(segments[index]))) continue;
            bool ignoreBorders = !collisionCache.ValidateBordersInteraction(index);
            Offer(BallToSegmentCollider.GetCollision(ball, segments[index], maxTimeInterval, ignoreBorders));
        }
    }

    void Offer(Collision? collision)
    {
        if (collision != null) collisionBuffer.AddAndNormalizeCollisionToBuffer(collision);
    }
}
