namespace Zorvanta.Game.Kernel;

public sealed class ConnectionField : ConfigField
{
    public const string NAME = "Connection";

    public override string Name => NAME;
}
