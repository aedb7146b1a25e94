/*
 * Contract for finding a ball's contact with a surface within a time limit.
 */
namespace Zorvanta.Physics;

public interface IBallToSurfaceCollider
{
    ICollision? GetCollision(IBall ball, ISurface surface, double maxTimeInterval);
}
