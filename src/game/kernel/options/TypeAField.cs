namespace Zorvanta.Game.Kernel;

public sealed class TypeAField : ConfigField
{
    public const string NAME = "modeA";

    public override string Name => NAME;
}
