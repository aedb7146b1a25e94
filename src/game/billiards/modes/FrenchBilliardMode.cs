using Zorvanta.Game.Kernel;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Each player has ten turns; a shot scores by its number of cushions.</summary>
public sealed class FrenchBilliardMode() : GameMode(PoolRules.FrenchMode), IPoolGameMode
{
    public bool IsFrench => true;
}
