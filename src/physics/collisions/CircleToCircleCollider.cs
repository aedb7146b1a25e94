namespace Zorvanta.Physics;

public static class CircleToCircleCollider
{
    public static double PredictTimeToCollision(Circle circle, Circle circleColl) =>
        PredictTimeToCollision(
            circle.pos.x - circleColl.pos.x, circle.pos.y - circleColl.pos.y,
            circle.vel.x - circleColl.vel.x, circle.vel.y - circleColl.vel.y, circle.radius + circleColl.radius);

    /// <summary>
    /// When two bodies come as near as <paramref name="reach"/>, R. One lies at P from the other and moves at V past it, so
    /// after t seconds they are |P + V·t| apart: (V·V)t² + 2(P·V)t + P·P − R² = 0.
    /// </summary>
    public static double PredictTimeToCollision(double px, double py, double vx, double vy, double reach)
    {
        double squaredDistance = px * px + py * py;
        double overlapping = Math.Sqrt(squaredDistance) <= reach ? 0 : double.PositiveInfinity;

        double a = vx * vx + vy * vy;
        double halfB = px * vx + py * vy;
        double b = halfB + halfB;
        double c = squaredDistance - reach * reach;
        double discriminant = b * b + a * -4 * c;
        if (discriminant < 0) return overlapping;

        double root = Math.Sqrt(discriminant);
        double time1 = NeverIfPast((root - b) / (a + a));
        double time2 = NeverIfPast((-b - root) / (a + a));
        double time = time1 > time2 ? time2 : time1;
        return overlapping > time ? time : overlapping;
    }

    static double NeverIfPast(double time) => time < 0 ? double.PositiveInfinity : time;
}
