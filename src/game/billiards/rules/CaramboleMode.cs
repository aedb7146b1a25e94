using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>First to six scoring shots.</summary>
public sealed class CaramboleMode() : GameMode("carambole"), IPoolGameMode
{
    public bool IsCarambole => true;
    public bool IsFrench => false;
}
