namespace Zorvanta.Physics;

public interface ICollisionManager
{
    /// <summary>
    /// The contacts of the next <paramref name="maxTimeInterval"/> seconds, all balls moving straight on: the earliest
    /// rigid ones, which share one time, and all others. The list is the manager's own, valid until the next call.
    /// </summary>
    List<ICollision> PredictFirstCollision(
        IBall[] balls, ISegment[] segments, ISurface[] surfaces, IHole[] holes, double maxTimeInterval, bool cache);
}
