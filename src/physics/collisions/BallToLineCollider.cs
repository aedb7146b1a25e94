namespace Zorvanta.Physics;

public sealed class BallToLineCollider(IProximityManager proximityManager) : IBallToLineCollider
{
    readonly Vec2 cachedPosEnd = new();

    public double PredictTimeToCollision(IBall ball, ILine line)
    {
        if (!proximityManager.isDynamicBodyMovingTowardsLine(ball, line))
            return double.PositiveInfinity;

        // Distances now and a second later, both counted positive on the ball's side.
        var distance = line.DistanceScalarToPoint(ball.pos);
        cachedPosEnd.SetValues(ball.pos.x + ball.vel.x, ball.pos.y + ball.vel.y);
        var distanceEnd = line.DistanceScalarToPoint(cachedPosEnd);
        if (distance < 0)
        {
            distance = -distance;
            distanceEnd = -distanceEnd;
        }
        // A ball that lies against a cushion hits it as soon as it is pushed that way, or it would roll off the table.
        if (distance <= ball.radius)
            return 0;
        var change = distanceEnd - distance;
        return change == 0 ? double.PositiveInfinity : (ball.radius - distance) / change;
    }
}
