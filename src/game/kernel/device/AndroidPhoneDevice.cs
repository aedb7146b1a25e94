namespace Zorvanta.Game.Kernel;

public sealed class AndroidPhoneDevice() : Device(TYPE)
{
    public const string TYPE = "androidPhone";
}
