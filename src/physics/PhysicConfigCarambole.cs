namespace Zorvanta.Physics;

/// <summary>Livelier cushions.</summary>
public sealed class PhysicConfigCarambole : PhysicConfig
{
    public PhysicConfigCarambole() => lineGlobalAttenuation = 0.2;
}
