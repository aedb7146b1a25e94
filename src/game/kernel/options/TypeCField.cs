namespace Zorvanta.Game.Kernel;

public sealed class TypeCField : ConfigField
{
    public const string NAME = "modeC";

    public override string Name => NAME;
}
