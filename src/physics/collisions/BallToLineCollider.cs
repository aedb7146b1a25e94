namespace Zorvanta.Physics;

public static class BallToLineCollider
{
    public static double PredictTimeToCollision(Ball ball, Line line)
    {
        if (!ProximityManager.isDynamicBodyMovingTowardsLine(ball, line)) return double.PositiveInfinity;

        // Distances now and a second later, both counted positive on the ball's side.
        var (pos, vel) = (ball.pos, ball.vel);
        double distance = line.DistanceScalarToPoint(pos);
        double distanceEnd = line.DistanceScalarToPoint(pos.x + vel.x, pos.y + vel.y);
        if (distance < 0)
        {
            distance = -distance;
            distanceEnd = -distanceEnd;
        }
        // A ball that lies against a cushion hits it as soon as it is pushed that way, or it would roll off the table.
        if (distance <= ball.radius) return 0;
        double change = distanceEnd - distance;
        return change == 0 ? double.PositiveInfinity : (ball.radius - distance) / change;
    }
}
