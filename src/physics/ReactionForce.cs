namespace Zorvanta.Physics;

/// <summary>How hard a contact is: 1 is a full-power shot straight on.</summary>
public readonly struct ReactionForce(double force)
{
    public double Force { get; } = force;
}
