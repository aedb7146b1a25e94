namespace Zorvanta.Game.Kernel;

public sealed class TypeBField : ConfigField
{
    public const string NAME = "modeB";

    public override string Name => NAME;
}
