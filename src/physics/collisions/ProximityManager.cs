namespace Zorvanta.Physics;

/// <summary>Calculates whether bodies approach each other, and how far away a cushion is.</summary>
public static class ProximityManager
{
    /// <summary>Whether either body moves towards the other faster than that one retreats.</summary>
    public static bool AreBodiesMovingTowards(DynamicBody body, DynamicBody towardsBody) =>
        isDynamicBodyMovingTowardsDynamicBody(body, towardsBody)
        || isDynamicBodyMovingTowardsDynamicBody(towardsBody, body);

    public static bool isDynamicBodyMovingTowardsDynamicBody(DynamicBody body, DynamicBody towardsBody)
    {
        double x = towardsBody.pos.x - body.pos.x;
        double y = towardsBody.pos.y - body.pos.y;
        double approach = x * body.vel.x + y * body.vel.y;
        return approach > 0 && approach > x * towardsBody.vel.x + y * towardsBody.vel.y;
    }

    public static bool isDynamicBodyMovingTowardsLine(DynamicBody body, Line line)
    {
        double across = body.vel.DotProduct(line.orthogonalVector);
        return line.DistanceScalarToPoint(body.pos) > 0 ? across > 0 : across < 0;
    }

    /// <summary>The vector from the ball's centre to the nearest point of the segment.</summary>
    public static Vec2 CalculateDistanceBallToSegment(Ball ball, Segment segment)
    {
        var line = segment.line;
        var perpendicular = new Line(line.orthogonalVector, ball.pos, line.NormalAttenuation, line.GlobalAttenuation);
        var foot = line.Intersection(perpendicular);
        if (segment.IsPointOnSegment(foot)) return ball.pos.Distance(foot);
        var to1 = ball.pos.Distance(segment.P1);
        var to2 = ball.pos.Distance(segment.P2);
        return to1.Module() < to2.Module() ? to1 : to2;
    }
}
