using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>The ways to play carambole.</summary>
public interface IPoolGameMode : IGameMode
{
    bool IsFrench { get; }
}
