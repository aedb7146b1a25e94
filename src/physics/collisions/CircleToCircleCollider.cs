namespace Zorvanta.Physics;

public sealed class CircleToCircleCollider : ICircleToCircleCollider
{
    /// <summary>
    /// The centres are |P + V·t| apart after t seconds; the circles touch when that is the sum R of the radii:
    /// (V·V)t² + 2(P·V)t + P·P − R² = 0.
    /// </summary>
    public double PredictTimeToCollision(ICircle circle, ICircle circleColl)
    {
        var px = circle.pos.x - circleColl.pos.x;
        var py = circle.pos.y - circleColl.pos.y;
        var vx = circle.vel.x - circleColl.vel.x;
        var vy = circle.vel.y - circleColl.vel.y;
        var reach = circle.radius + circleColl.radius;
        var squaredDistance = px * px + py * py;
        var overlapping = Math.Sqrt(squaredDistance) <= reach ? 0 : double.PositiveInfinity;

        var a = vx * vx + vy * vy;
        var halfB = px * vx + py * vy;
        var b = halfB + halfB;
        var c = squaredDistance - reach * reach;
        var discriminant = b * b + a * -4 * c;
        if (discriminant < 0)
            return overlapping;

        var root = Math.Sqrt(discriminant);
        var time1 = NeverIfPast((root - b) / (a + a));
        var time2 = NeverIfPast((-b - root) / (a + a));
        var time = time1 > time2 ? time2 : time1;
        return overlapping > time ? time : overlapping;
    }

    static double NeverIfPast(double time) => time < 0 ? double.PositiveInfinity : time;
}
