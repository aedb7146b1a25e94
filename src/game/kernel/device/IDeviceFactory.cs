namespace Zorvanta.Game.Kernel;

public interface IDeviceFactory
{
    /// <summary>The device that the program runs on.</summary>
    IDevice Create();

    /// <summary>The device of a type text; an unknown one counts as an Android phone.</summary>
    IDevice CreateFromType(string? deviceType);
}
