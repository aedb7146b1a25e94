namespace Zorvanta.Physics;

public interface ICollisionBufferManager
{
    void ResetBuffer(List<ICollision> buffer);

    /// <summary>Keeps the collision if no rigid one comes before it, or if it is not rigid itself.</summary>
    void AddAndNormalizeCollisionToBuffer(List<ICollision> buffer, ICollision collision);
}
