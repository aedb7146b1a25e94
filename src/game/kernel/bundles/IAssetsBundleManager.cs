using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The groups of pictures that a house can change, each a folder of "assets/bundles". Sprites draw them from the atlas of that
/// name: what came with the game is there at once, and what the house has changed comes over it.
/// </summary>
public interface IAssetsBundleManager
{
    /// <summary>
    /// Some of the house's pictures can't be shown, and those of the game stand in their places. Sent once a log-in; the next one
    /// tries again.
    /// </summary>
    Signal Failed { get; }

    /// <summary>A group of pictures, such as "flags".</summary>
    IAssetsBundleWrapper LoadAssetBundle(string assetBundleName);

    /// <summary>Shows the pictures of the house that the player has come to. They are fetched beside the game.</summary>
    /// <param name="version">0 for a house without any.</param>
    /// <param name="changed">The groups that it has changed.</param>
    void Enter(int version, IReadOnlyList<string> changed);

    /// <summary>Forgets what was fetched, on this device too. The next log-in fetches it anew.</summary>
    void Clear();
}
