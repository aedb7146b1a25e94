namespace Zorvanta.Physics;

public sealed class BallToSegmentCollider(IBallToLineCollider ballToLineCollider, IBallToBallCollider ballToBallCollider)
    : IBallToSegmentCollider
{
    /// <summary>How far beside the segment's bounding box the contact point still counts, in centimetres.</summary>
    const double MARGIN = 0.01;

    readonly Vec2 collisionPos = new();
    readonly Vec2 contact = new();
    readonly Ball fakeBall = new() { radius = 0 };

    public ICollision? GetCollision(IBall ball, ISegment segment, double maxTimeInterval, bool ignoreBorders)
    {
        if (!ball.HasSharedLayer(segment))
            return null;
        var time = ballToLineCollider.PredictTimeToCollision(ball, segment.line);
        if (time < double.PositiveInfinity && time <= maxTimeInterval
            && DoesIntersectionBelongsToSegment(ball, segment, ball.getPositionAfterDeltaTime(time, collisionPos), time > 0))
        {
            return Collision.CreateSegmentCollision(ball, segment, time);
        }
        return ignoreBorders ? null : GetBordersCollision(ball, segment, maxTimeInterval);
    }

    bool DoesIntersectionBelongsToSegment(IBall ball, ISegment segment, Vec2 collisionPos, bool justTouches)
    {
        segment.line.orthogonalVector.Clone(contact);
        if (contact.DotProduct(ball.vel) < 0)
            contact.Inverse(contact);
        contact.SetModule(justTouches ? ball.radius : segment.line.DistanceModuleToPoint(collisionPos));
        contact.SetValues(collisionPos.x + contact.x, collisionPos.y + contact.y);
        return contact.x >= segment.minX - MARGIN && contact.y >= segment.minY - MARGIN
            && contact.x <= segment.maxX + MARGIN && contact.y <= segment.maxY + MARGIN;
    }

    ICollision? GetBordersCollision(IBall ball, ISegment segment, double maxTimeInterval)
    {
        var time1 = PredictTimeToBorderCollision(ball, segment.P1);
        var time2 = PredictTimeToBorderCollision(ball, segment.P2);
        var (time, border) = time1 < time2 ? (time1, segment.P1) : (time2, segment.P2);
        return time < maxTimeInterval ? Collision.CreateSegmentBorderCollision(ball, segment, border, time) : null;
    }

    double PredictTimeToBorderCollision(IBall ball, Vec2 border)
    {
        border.Clone(fakeBall.pos);
        return ballToBallCollider.PredictTimeToCollision(ball, fakeBall);
    }
}
