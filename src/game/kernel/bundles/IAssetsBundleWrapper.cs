using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>A bundle: a group of pictures that an operator can replace.</summary>
public interface IAssetsBundleWrapper
{
    /// <summary>Whether no download is running.</summary>
    bool IsDone { get; }

    /// <summary>The progress of the running download, from 0 to 1.</summary>
    float Progress { get; }

    /// <summary>
    /// Sent when pictures have been replaced. Sprites update themselves; anything else that was made from the old pictures must
    /// be made again.
    /// </summary>
    Signal Changed { get; }
}
