using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>A group of pictures that a house can change.</summary>
public interface IAssetsBundleWrapper
{
    /// <summary>All is here; nothing more is on its way.</summary>
    bool IsDone { get; }

    /// <summary>How much is here of what is on its way, from 0 to 1.</summary>
    float Progress { get; }

    /// <summary>Some pictures are others now. Sprites show them by themselves; what was made of the old ones is out of date.</summary>
    Signal Changed { get; }
}
