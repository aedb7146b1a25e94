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

    public List<ICollision> PredictFirstCollision(
        IBall[] balls, ISegment[] segments, ISurface[] surfaces, IHole[] holes, double maxTimeInterval, bool cache)
    {
        collisionBufferManager.ResetBuffer(collisionBuffer);
        for (var i = 0; i < balls.Length; i++)
        {
            var ball = balls[i];
            for (var j = i + 1; j < balls.Length; j++)
                Offer(ballToBallCollider.GetCollision(ball, balls[j], maxTimeInterval));
            foreach (var surface in surfaces)
                Offer(ballToSurfaceCollider.GetCollision(ball, surface, maxTimeInterval));
            if (!ball.isMoving())
                continue;
            for (var index = 0; index < segments.Length; index++)
            {
                if (!cache || collisionCache.ValidateSegmentInteraction(ball, index))
                {
                    var ignoreBorders = cache && !collisionCache.ValidateBordersInteraction(index);
                    Offer(ballToSegmentCollider.GetCollision(ball, segments[index], maxTimeInterval, ignoreBorders));
                }
            }
            foreach (var hole in holes)
                Offer(ballToHoleCollider.GetCollision(ball, hole, maxTimeInterval));
        }
        return collisionBuffer;
    }

    void Offer(ICollision? collision) => collisionBufferManager.AddAndNormalizeCollisionToBuffer(collisionBuffer, collision);
}
