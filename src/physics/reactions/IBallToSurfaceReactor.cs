/*
 * Offers a reaction only, which pushes the ball without reporting a force.
 */
namespace Zorvanta.Physics;

public interface IBallToSurfaceReactor : IReactor<ISurface>;
