using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>A bundle that was asked for: on its way, there, or failed.</summary>
public interface IAssetsBundleWrapper
{
    string Id { get; }

    bool IsDone();

    bool HasFailed();

    /// <summary>From 0 to 1.</summary>
    float Progress();

    /// <summary>The bundle's pictures of one atlas; an empty atlas while the bundle isn't there.</summary>
    Atlas GetAtlas(string name);

    /// <summary>One file of the bundle, such as "sounds/reel.wav"; none when it isn't there.</summary>
    Stream? Open(string path);
}
