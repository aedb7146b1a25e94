namespace Zorvanta.Game.Kernel;

public sealed class IpadDevice() : Device(TYPE)
{
    public const string TYPE = "ipad";
}
