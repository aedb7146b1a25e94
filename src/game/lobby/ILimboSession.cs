using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

/// <summary>What the waiting room looks for.</summary>
public interface ILimboSession
{
    /// <summary>Keeps the modes in which the player wants to play.</summary>
    void SaveConfiguration(IConfigGame config);
}
