/*
 * Contract for timing a ball's contact with a line, without a limit.
 */
namespace Zorvanta.Physics;

public interface IBallToLineCollider
{
    double PredictTimeToCollision(IBall ball, ILine line);
}
