/*
 * Reports when a ball's circle first touches that of a hole on a shared layer, at time 0 if they
 * already overlap.
 */
namespace Zorvanta.Physics;

public static class BallToHoleCollider
{
    public static Collision? GetCollision(Ball ball, Hole hole, double maxTimeInterval)
    {
        if (!ball.HasSharedLayer(hole)) return null;
        double time = CircleToCircleCollider.PredictTimeToCollision(ball, hole);
        return time <= maxTimeInterval ? Collision.CreateHoleCollision(ball, hole, time) : null;
    }
}
