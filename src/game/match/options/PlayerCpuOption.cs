using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A seat for a computer opponent.</summary>
public sealed class PlayerCpuOption : IConfigOption
{
    public const string NAME = "PlayerCpuOption";

    public string Name => NAME;
}
