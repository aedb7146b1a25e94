using System.Numerics;

namespace Zorvanta.Physics;

public sealed class CollisionManager(PhysicConfig config)
{
    readonly CollisionBufferManager collisionBuffer = new(config);
    readonly CollisionCache collisionCache = new();
    Box[] paths = [];
    int[] movers = [];

    /// <summary>Whether the last prediction found bodies close to each other. The next one most likely does, too.</summary>
    public bool IsAnythingNear { get; private set; }

    /// <summary>
    /// The contacts of the next <paramref name="maxTimeInterval"/> seconds, all balls moving straight on: the earliest
    /// rigid ones, which share one time, and all others. The list is the manager's own, valid until the next call.
    /// </summary>
    /// <param name="cache">Skip cushions out of reach; only for the table with pockets.</param>
    public List<Collision> PredictFirstCollision(
        Ball[] balls, Segment[] segments, Surface[] surfaces, Hole[] holes, double maxTimeInterval, bool cache)
    {
        collisionBuffer.ResetBuffer();
        IsAnythingNear = false;
        if (paths.Length < balls.Length) (paths, movers) = (new Box[balls.Length], new int[balls.Length]);
        ulong surfaceLayers = Body.LayersOf(surfaces);
        int moverCount = 0;
        for (int i = 0; i < balls.Length; i++)
        {
            paths[i] = Box.AroundPath(balls[i], maxTimeInterval);
            if (balls[i].isMoving()) movers[moverCount++] = i;
        }

        // The order of this walk decides the order in which simultaneous contacts are applied.
        int next = 0;
        for (int i = 0; i < balls.Length; i++)
        {
            var ball = balls[i];
            bool isMoving = next < moverCount && movers[next] == i;
            if (isMoving)
            {
                next++;
                for (int j = i + 1; j < balls.Length; j++) PredictWithBall(balls, i, j, maxTimeInterval);
            }
            else
            {
                // Only a ball that moves can meet one that lies still.
                for (int j = next; j < moverCount; j++) PredictWithBall(balls, i, movers[j], maxTimeInterval);
            }
            if (ball.MayShareLayer(surfaceLayers))
            {
                foreach (var surface in surfaces)
                    if (BallToSurfaceCollider.GetCollision(ball, surface, maxTimeInterval) is { } push) Offer(push);
            }
            // Most of the time a ball rolls far from everything but other balls.
            if (!isMoving || cache && collisionCache.IsInMidTable(ball, paths[i])) continue;
            if (cache) PredictWithReachableSegments(ball, paths[i], segments, maxTimeInterval);
            else PredictWithAllSegments(ball, paths[i], segments, maxTimeInterval);
            foreach (var hole in holes)
            {
                if (!paths[i].IsApartFrom(Box.Around(hole))) Offer(BallToHoleCollider.GetCollision(ball, hole, maxTimeInterval));
            }
        }
        return collisionBuffer.Collisions;
    }

    void PredictWithBall(Ball[] balls, int one, int other, double maxTimeInterval)
    {
        if (!paths[one].IsApartFrom(paths[other]))
            Offer(BallToBallCollider.GetCollision(balls[one], balls[other], maxTimeInterval));
    }

    void PredictWithAllSegments(Ball ball, in Box path, Segment[] segments, double maxTimeInterval)
    {
        foreach (var segment in segments)
        {
            if (!path.IsApartFrom(segment.Box))
                Offer(BallToSegmentCollider.GetCollision(ball, segment, maxTimeInterval, ignoreBorders: false));
        }
    }

    void PredictWithReachableSegments(Ball ball, in Box path, Segment[] segments, double maxTimeInterval)
    {
        for (ulong rest = collisionCache.GetReachableSegments(ball); rest != 0; rest &= rest - 1)
        {
            int index = BitOperations.TrailingZeroCount(rest);
            if (path.IsApartFrom(segments[index].Box)) continue;
            bool ignoreBorders = !collisionCache.ValidateBordersInteraction(index);
            Offer(BallToSegmentCollider.GetCollision(ball, segments[index], maxTimeInterval, ignoreBorders));
        }
    }

    void Offer(Collision? collision)
    {
        IsAnythingNear = true;
        if (collision != null) collisionBuffer.AddAndNormalizeCollisionToBuffer(collision);
    }
}
