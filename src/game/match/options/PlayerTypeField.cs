using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Who sits on one seat of a match on this device.</summary>
public sealed class PlayerTypeField : ConfigField
{
    public const string NAME = "PlayerType";

    public override string Name => NAME;
}
