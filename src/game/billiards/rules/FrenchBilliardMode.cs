using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>Ten turns each, points by cushions.</summary>
public sealed class FrenchBilliardMode() : GameMode("frenchBilliard"), IPoolGameMode
{
    public bool IsCarambole => false;
    public bool IsFrench => true;
}
