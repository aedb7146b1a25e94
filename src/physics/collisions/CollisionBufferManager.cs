namespace Zorvanta.Physics;

public sealed class CollisionBufferManager(PhysicConfig config) : ICollisionBufferManager
{
    public void ResetBuffer(List<ICollision> buffer) => buffer.Clear();

    public void AddAndNormalizeCollisionToBuffer(List<ICollision> buffer, ICollision collision)
    {
        if (collision.time < config.timeResolution)
            collision.time = config.timeResolution;
        if (collision.isRigid)
        {
            var first = FirstRigidTime(buffer);
            if (collision.time > first)
                return;
            if (collision.time < first)
                RemoveRigid(buffer);
        }
        buffer.Add(collision);
    }

    static double FirstRigidTime(List<ICollision> buffer)
    {
        foreach (var collision in buffer)
        {
            if (collision.isRigid)
                return collision.time;
        }
        return double.PositiveInfinity;
    }

    static void RemoveRigid(List<ICollision> buffer)
    {
        for (var i = buffer.Count - 1; i >= 0; i--)
        {
            if (buffer[i].isRigid)
                buffer.RemoveAt(i);
        }
    }
}
