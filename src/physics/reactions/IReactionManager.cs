namespace Zorvanta.Physics;

public interface IReactionManager
{
    /// <summary>Applies the contacts in order, each to the velocities that the ones before it left.</summary>
    void ApplyReactions(List<ICollision> collisions);
}
