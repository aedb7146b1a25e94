using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>The computer.</summary>
public sealed class PlayerCpuOption : IConfigOption
{
    public const string NAME = "PlayerCpuOption";

    public string Name => NAME;
}
