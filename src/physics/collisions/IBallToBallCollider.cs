/*
 * Contract for timing the contact of two balls, with or without a limit.
 */
namespace Zorvanta.Physics;

public interface IBallToBallCollider
{
    ICollision? GetCollision(IBall ball, IBall ballColl, double maxTimeInterval);
    double PredictTimeToCollision(IBall ball, IBall ballColl);
}
