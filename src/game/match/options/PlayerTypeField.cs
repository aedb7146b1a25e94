using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Who plays in one seat of an offline match.</summary>
public sealed class PlayerTypeField : ConfigField
{
    public const string NAME = "PlayerType";

    public override string Name => NAME;
}
