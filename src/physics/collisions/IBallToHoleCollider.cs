/*
 * Contract for finding a ball's contact with a hole within a time limit.
 */
namespace Zorvanta.Physics;

public interface IBallToHoleCollider
{
    ICollision? GetCollision(IBall ball, IHole hole, double maxTimeInterval);
}
