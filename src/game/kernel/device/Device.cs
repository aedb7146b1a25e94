namespace Zorvanta.Game.Kernel;

public abstract class Device(string type) : IDevice
{
    public string Type => type;
    public bool IsAndroid => IsAndroidPhone || IsAndroidTablet;
    public bool IsIos => IsIphone || IsIpad;
    public bool IsAndroidPhone => type == AndroidPhoneDevice.TYPE;
    public bool IsAndroidTablet => type == AndroidTabletDevice.TYPE;
    public bool IsIphone => type == IphoneDevice.TYPE;
    public bool IsIpad => type == IpadDevice.TYPE;
    public bool IsWebPlayer => false;
    public bool IsWebgl => type == WebGLDevice.TYPE;
    public bool IsWeb => IsWebgl;
}
