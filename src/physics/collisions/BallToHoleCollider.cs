namespace Zorvanta.Physics;

public sealed class BallToHoleCollider(ICircleToCircleCollider circleToCircleCollider) : IBallToHoleCollider
{
    readonly Vec2 cachedDistance = new();

    public ICollision? GetCollision(IBall ball, IHole hole, double maxTimeInterval)
    {
        if (!ball.HasSharedLayer(hole))
            return null;
        var time = PredictTimeToCollision(ball, hole);
        return time <= maxTimeInterval ? Collision.CreateHoleCollision(ball, hole, time) : null;
    }

    double PredictTimeToCollision(IBall ball, IHole hole) =>
        ball.pos.Distance(hole.pos, cachedDistance).Module() < hole.radius
            ? 0
            : circleToCircleCollider.PredictTimeToCollision(ball, hole);
}
