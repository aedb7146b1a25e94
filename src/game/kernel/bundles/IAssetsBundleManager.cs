using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The bundles: groups of pictures that an operator can replace, each a folder of "assets/bundles". Sprites draw them from the
/// atlas of the same name. It shows the game's own pictures until the server's replacements are downloaded.
/// </summary>
public interface IAssetsBundleManager
{
    /// <summary>
    /// Sent once per log-in if some of the server's pictures can't be shown. The game's own are shown instead, and the next
    /// log-in tries again.
    /// </summary>
    Signal Failed { get; }

    /// <summary>Returns a bundle, such as "flags", and downloads the server's replacements for it.</summary>
    IAssetsBundleWrapper LoadAssetBundle(string assetBundleName);

    /// <summary>
    /// Switches to the pictures of the server that the player has logged in to. They are downloaded in the background.
    /// </summary>
    /// <param name="version">The version of the server's pictures; 0 if it replaces none.</param>
    /// <param name="changed">The names of the bundles that the server has changed.</param>
    void Enter(int version, IReadOnlyList<string> changed);

    /// <summary>Deletes the downloaded pictures, also from the disk. The next log-in downloads them again.</summary>
    void Clear();
}
