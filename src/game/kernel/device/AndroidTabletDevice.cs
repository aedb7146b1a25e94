namespace Zorvanta.Game.Kernel;

public sealed class AndroidTabletDevice() : Device(TYPE)
{
    public const string TYPE = "androidTablet";
}
