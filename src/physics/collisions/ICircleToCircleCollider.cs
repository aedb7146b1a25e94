/*
 * Contract for timing the contact of two circles, without a limit.
 */
namespace Zorvanta.Physics;

public interface ICircleToCircleCollider
{
    double PredictTimeToCollision(ICircle circle, ICircle circleColl);
}
