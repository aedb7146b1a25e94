namespace Zorvanta.Physics;

public interface IReactionForceCalculator<in T>
{
    /// <summary>How hard the contact is, from the velocities before the reaction.</summary>
    ReactionForce CalculateForce(IBall ball, T reactor);
}
