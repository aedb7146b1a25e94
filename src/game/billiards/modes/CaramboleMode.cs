using Zorvanta.Game.Kernel;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The first player with six scoring shots wins.</summary>
public sealed class CaramboleMode() : GameMode(PoolRules.CaramboleMode), IPoolGameMode
{
    public bool IsFrench => false;
}
