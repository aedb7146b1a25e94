using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A person at this device.</summary>
public sealed class PlayerHumanOption : IConfigOption
{
    public const string NAME = "PlayerHumanOption";

    public string Name => NAME;
}
