namespace Zorvanta.Game.Kernel;

/// <summary>The kind of device a player plays on. Others see it as an icon beside the name.</summary>
public interface IDevice
{
    string Type { get; }
    bool IsAndroid { get; }
    bool IsIos { get; }
    bool IsAndroidPhone { get; }
    bool IsAndroidTablet { get; }
    bool IsIphone { get; }
    bool IsIpad { get; }
    bool IsWebPlayer { get; }
    bool IsWebgl { get; }
    bool IsWeb { get; }
}
