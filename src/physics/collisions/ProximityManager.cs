namespace Zorvanta.Physics;

public sealed class ProximityManager : IProximityManager
{
    readonly Vec2 cachedDistance = new();

    public bool AreBodiesMovingTowards(IDynamicBody body, IDynamicBody towardsBody) =>
        isDynamicBodyMovingTowardsDynamicBody(body, towardsBody)
        || isDynamicBodyMovingTowardsDynamicBody(towardsBody, body);

    public bool isDynamicBodyMovingTowardsDynamicBody(IDynamicBody body, IDynamicBody towardsBody)
    {
        body.pos.Distance(towardsBody.pos, cachedDistance);
        var approach = cachedDistance.DotProduct(body.vel);
        return approach > 0 && approach > cachedDistance.DotProduct(towardsBody.vel);
    }

    public bool isDynamicBodyMovingTowardsLine(IDynamicBody body, ILine line)
    {
        var across = body.vel.DotProduct(line.orthogonalVector);
        return line.DistanceScalarToPoint(body.pos) > 0 ? across > 0 : across < 0;
    }

    public Vec2 CalculateDistanceBallToSegment(IBall ball, ISegment segment)
    {
        var line = segment.line;
        var perpendicular = new Line(line.orthogonalVector, ball.pos, line.NormalAttenuation, line.GlobalAttenuation);
        var foot = line.Intersection(perpendicular);
        if (segment.IsPointOnSegment(foot))
            return ball.pos.Distance(foot);
        var to1 = ball.pos.Distance(segment.P1);
        var to2 = ball.pos.Distance(segment.P2);
        return to1.Module() < to2.Module() ? to1 : to2;
    }
}
