using Zorvanta.Game.Kernel;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>First to six scoring shots.</summary>
public sealed class CaramboleMode() : GameMode(PoolRules.CaramboleMode), IPoolGameMode
{
    public bool IsFrench => false;
}
