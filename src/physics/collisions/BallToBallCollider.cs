namespace Zorvanta.Physics;

public static class BallToBallCollider
{
    public static ICollision? GetCollision(IBall ball, IBall ballColl, double maxTimeInterval)
    {
        if (!ball.HasSharedLayer(ballColl) || !(ball.isMoving() || ballColl.isMoving()))
            return null;
        var time = PredictTimeToCollision(ball, ballColl);
        return time <= maxTimeInterval ? Collision.CreateBallCollision(ball, ballColl, time) : null;
    }

    public static double PredictTimeToCollision(IBall ball, IBall ballColl) =>
        ProximityManager.AreBodiesMovingTowards(ball, ballColl)
            ? CircleToCircleCollider.PredictTimeToCollision(ball, ballColl)
            : double.PositiveInfinity;
}
