namespace Zorvanta.Game.Kernel;

public sealed class PlayersField : ConfigField
{
    public const string NAME = "playersModes";

    public override string Name => NAME;
}
