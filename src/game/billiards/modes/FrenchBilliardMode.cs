using Zorvanta.Game.Kernel;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Ten turns each, points by cushions.</summary>
public sealed class FrenchBilliardMode() : GameMode(PoolRules.FrenchMode), IPoolGameMode
{
    public bool IsFrench => true;
}
