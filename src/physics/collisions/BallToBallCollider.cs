namespace Zorvanta.Physics;

public sealed class BallToBallCollider(IProximityManager proximityManager, ICircleToCircleCollider circleToCircleCollider)
    : IBallToBallCollider
{
    public ICollision? GetCollision(IBall ball, IBall ballColl, double maxTimeInterval)
    {
        if (!ball.HasSharedLayer(ballColl) || !(ball.isMoving() || ballColl.isMoving()))
            return null;
        var time = PredictTimeToCollision(ball, ballColl);
        return time <= maxTimeInterval ? Collision.CreateBallCollision(ball, ballColl, time) : null;
    }

    public double PredictTimeToCollision(IBall ball, IBall ballColl) =>
        proximityManager.AreBodiesMovingTowards(ball, ballColl)
            ? circleToCircleCollider.PredictTimeToCollision(ball, ballColl)
            : double.PositiveInfinity;
}
