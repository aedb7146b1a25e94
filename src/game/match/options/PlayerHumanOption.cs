using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A seat for a person at this computer.</summary>
public sealed class PlayerHumanOption : IConfigOption
{
    public const string NAME = "PlayerHumanOption";

    public string Name => NAME;
}
