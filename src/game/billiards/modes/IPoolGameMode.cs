using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>A mode of carambole.</summary>
public interface IPoolGameMode : IGameMode
{
    bool IsFrench { get; }
}
