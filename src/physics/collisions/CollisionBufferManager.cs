/*
 * Filters the contacts offered during one prediction. ResetBuffer must come first, since
 * Collisions is a single list that is reused.
 */
namespace Zorvanta.Physics;

/// <summary>Collects the contacts of a sub-step: of the rigid ones only the earliest, and all others.</summary>
public sealed class CollisionBufferManager(PhysicConfig config)
{
    public List<Collision> Collisions { get; } = [];

    public void ResetBuffer() => Collisions.Clear();

    public void AddAndNormalizeCollisionToBuffer(Collision collision)
    {
        // Raised before comparing, so that very early contacts tie and stay together: with a
        // resolution of 0.001, times 0 and 0.0005 both become 0.001.
        if (collision.time < config.timeResolution) collision.time = config.timeResolution;
        if (collision.isRigid)
        {
            // The rigid entries kept share one time, so the first stands for them all.
            double first = FirstRigid()?.time ?? double.PositiveInfinity;
            if (collision.time > first) return;
            if (collision.time < first) RemoveRigid();
        }
        Collisions.Add(collision);
    }

    Collision? FirstRigid()
    {
        foreach (var collision in Collisions)
        {
            if (collision.isRigid) return collision;
        }
        return null;
    }

    void RemoveRigid()
    {
        // Backwards, so that removing an entry shifts none still to be checked.
        for (int i = Collisions.Count - 1; i >= 0; i--)
        {
            if (Collisions[i].isRigid) Collisions.RemoveAt(i);
        }
    }
}
