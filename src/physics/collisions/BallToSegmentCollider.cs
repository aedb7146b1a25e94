/*
 * Predicts when a ball hits a segment, treated as a stretch of an infinite line plus two end
 * points. GetCollision first times the hit on the line and keeps it if the contact point falls on
 * the stretch. Otherwise it tries the end points as circles of radius zero, unless borders are
 * ignored.
 */
namespace Zorvanta.Physics;

public static class BallToSegmentCollider
{
    /// <summary>How far beside the segment's bounding box the contact point still counts, in centimetres.</summary>
    const double Margin = 0.01;

    public static Collision? GetCollision(Ball ball, Segment segment, double maxTimeInterval, bool ignoreBorders)
    {
        if (!ball.HasSharedLayer(segment)) return null;
        double time = BallToLineCollider.PredictTimeToCollision(ball, segment.line);
        // The first test matters when the limit is infinite too: infinity <= infinity holds, and
        // no contact point can be computed from it.
        if (time < double.PositiveInfinity && time <= maxTimeInterval && DoesIntersectionBelongsToSegment(ball, segment, time))
            return Collision.CreateSegmentCollision(ball, segment, time);
        return ignoreBorders ? null : GetBordersCollision(ball, segment, maxTimeInterval);
    }

    /// <summary>Whether the point where the ball touches the line lies on the segment.</summary>
    static bool DoesIntersectionBelongsToSegment(Ball ball, Segment segment, double time)
    {
        var (pos, vel) = (ball.pos, ball.vel);
        var across = segment.line.orthogonalVector;
        // If the ball already overlaps the line, the contact point is closer to its centre than the radius.
        double way = time > 0 ? ball.radius : segment.line.DistanceModuleToPoint(pos);
        // The contact point lies on the side the ball moves to, whichever way the normal points.
        // With across (0, 2), vel (0, -3) and radius 3, way becomes -3 and y shifts by 2 / 2 * -3
        // = -3.
        if (across.DotProduct(vel) < 0) way = -way;
        double length = across.Module();
        double x = pos.x + vel.x * time + across.x / length * way;
        double y = pos.y + vel.y * time + across.y / length * way;
        return x >= segment.minX - Margin && y >= segment.minY - Margin
            && x <= segment.maxX + Margin && y <= segment.maxY + Margin;
    }

    static Collision? GetBordersCollision(Ball ball, Segment segment, double maxTimeInterval)
    {
        double time1 = PredictTimeToBorderCollision(ball, segment.P1);
        double time2 = PredictTimeToBorderCollision(ball, segment.P2);
        var (time, border) = time1 < time2 ? (time1, segment.P1) : (time2, segment.P2);
        return time < maxTimeInterval ? Collision.CreateSegmentBorderCollision(ball, segment, border, time) : null;
    }

    static double PredictTimeToBorderCollision(Ball ball, Vec2 border)
    {
        var (pos, vel) = (ball.pos, ball.vel);
        var (x, y) = (pos.x - border.x, pos.y - border.y);
        // Negative while the ball nears the end point. Without this test, a ball overlapping the
        // point would collide at time 0 even while leaving it.
        bool isApproaching = x * vel.x + y * vel.y < 0;
        return isApproaching
            ? CircleToCircleCollider.PredictTimeToCollision(x, y, vel.x, vel.y, ball.radius)
            : double.PositiveInfinity;
    }
}
