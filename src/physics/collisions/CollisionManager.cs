using System.Numerics;

namespace Zorvanta.Physics;

public sealed class CollisionManager(
    IBallToBallCollider ballToBallCollider,
    IBallToSegmentCollider ballToSegmentCollider,
    IBallToSurfaceCollider ballToSurfaceCollider,
    IBallToHoleCollider ballToHoleCollider,
    ICollisionBufferManager collisionBufferManager) : ICollisionManager
{
    readonly List<ICollision> collisionBuffer = [];
    readonly CollisionCache collisionCache = new();
    Box[] paths = [];

    public List<ICollision> PredictFirstCollision(
        IBall[] balls, ISegment[] segments, ISurface[] surfaces, IHole[] holes, double maxTimeInterval, bool cache)
    {
        collisionBufferManager.ResetBuffer(collisionBuffer);
        if (paths.Length < balls.Length)
            paths = new Box[balls.Length];
        for (var i = 0; i < balls.Length; i++)
            paths[i] = Box.AroundPath(balls[i], maxTimeInterval);

        for (var i = 0; i < balls.Length; i++)
        {
            var ball = balls[i];
            for (var j = i + 1; j < balls.Length; j++)
            {
                if (!paths[i].IsApartFrom(paths[j]))
                    Offer(ballToBallCollider.GetCollision(ball, balls[j], maxTimeInterval));
            }
            foreach (var surface in surfaces)
                Offer(ballToSurfaceCollider.GetCollision(ball, surface, maxTimeInterval));
            if (!ball.isMoving())
                continue;
            if (cache)
                PredictWithReachableSegments(ball, paths[i], segments, maxTimeInterval);
            else
                PredictWithAllSegments(ball, paths[i], segments, maxTimeInterval);
            foreach (var hole in holes)
            {
                if (!paths[i].IsApartFrom(Box.Around(hole)))
                    Offer(ballToHoleCollider.GetCollision(ball, hole, maxTimeInterval));
            }
        }
        return collisionBuffer;
    }

    void PredictWithAllSegments(IBall ball, in Box path, ISegment[] segments, double maxTimeInterval)
    {
        foreach (var segment in segments)
        {
            if (!path.IsApartFrom(Box.Around(segment)))
                Offer(ballToSegmentCollider.GetCollision(ball, segment, maxTimeInterval, false));
        }
    }

    void PredictWithReachableSegments(IBall ball, in Box path, ISegment[] segments, double maxTimeInterval)
    {
        for (var rest = collisionCache.GetReachableSegments(ball); rest != 0; rest &= rest - 1)
        {
            var index = BitOperations.TrailingZeroCount(rest);
            if (path.IsApartFrom(Box.Around(segments[index])))
                continue;
            var ignoreBorders = !collisionCache.ValidateBordersInteraction(index);
            Offer(ballToSegmentCollider.GetCollision(ball, segments[index], maxTimeInterval, ignoreBorders));
        }
    }

    void Offer(ICollision? collision)
    {
        if (collision is not null)
            collisionBufferManager.AddAndNormalizeCollisionToBuffer(collisionBuffer, collision);
    }
}
