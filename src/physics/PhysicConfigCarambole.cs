namespace Zorvanta.Physics;

/// <summary>Balls keep more of their speed at the cushions than in the games with pockets.</summary>
public sealed class PhysicConfigCarambole : PhysicConfig
{
    public PhysicConfigCarambole() => lineGlobalAttenuation = 0.2;
}
