namespace Zorvanta.Game.Kernel;

public sealed class DeviceFactory : IDeviceFactory
{
    /// <summary>
    /// A desktop travels under the type of the browser build: the only one that other players see as a computer.
    /// </summary>
    public IDevice Create() => new WebGLDevice();

    public IDevice CreateFromType(string? deviceType) => deviceType switch
    {
        AndroidTabletDevice.TYPE => new AndroidTabletDevice(),
        IphoneDevice.TYPE => new IphoneDevice(),
        IpadDevice.TYPE => new IpadDevice(),
        WebGLDevice.TYPE => new WebGLDevice(),
        _ => new AndroidPhoneDevice(),
    };
}
