/*
 * Adds the surface's force to the ball's velocity, unscaled, once per call.
 */
namespace Zorvanta.Physics;

public sealed class BallToSurfaceReactor : IBallToSurfaceReactor
{
    public void ApplyReaction(IBall ball, ISurface surface) => ball.vel.Add(surface.force);
}
