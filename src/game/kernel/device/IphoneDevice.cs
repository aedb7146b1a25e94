namespace Zorvanta.Game.Kernel;

public sealed class IphoneDevice() : Device(TYPE)
{
    public const string TYPE = "iphone";
}
