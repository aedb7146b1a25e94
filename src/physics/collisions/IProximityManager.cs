namespace Zorvanta.Physics;

public interface IProximityManager
{
    /// <summary>Whether either body moves towards the other faster than that one retreats.</summary>
    bool AreBodiesMovingTowards(IDynamicBody body, IDynamicBody towardsBody);

    bool isDynamicBodyMovingTowardsDynamicBody(IDynamicBody body, IDynamicBody towardsBody);

    bool isDynamicBodyMovingTowardsLine(IDynamicBody body, ILine line);

    /// <summary>The vector from the ball's centre to the nearest point of the segment.</summary>
    Vec2 CalculateDistanceBallToSegment(IBall ball, ISegment segment);
}
