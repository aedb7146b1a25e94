/*
 * Times the contact of two balls: pairs without a shared layer, both at rest or not approaching
 * are dropped before the circle equation is solved.
 */
namespace Zorvanta.Physics;

public static class BallToBallCollider
{
    public static Collision? GetCollision(Ball ball, Ball ballColl, double maxTimeInterval)
    {
        if (!ball.HasSharedLayer(ballColl) || !(ball.isMoving() || ballColl.isMoving())) return null;
        double time = PredictTimeToCollision(ball, ballColl);
        // No contact is an infinite time, which fails this test for a finite limit.
        return time <= maxTimeInterval ? Collision.CreateBallCollision(ball, ballColl, time) : null;
    }

    public static double PredictTimeToCollision(Ball ball, Ball ballColl) =>
        ProximityManager.AreBodiesMovingTowards(ball, ballColl)
            ? CircleToCircleCollider.PredictTimeToCollision(ball, ballColl)
            : double.PositiveInfinity;
}
