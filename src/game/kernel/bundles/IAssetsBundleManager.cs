namespace Zorvanta.Game.Kernel;

/// <summary>The one place where the game asks for asset bundles. All are kept under the server's assets version.</summary>
public interface IAssetsBundleManager
{
    /// <summary>Whether the bundle is on this device.</summary>
    bool IsCached(string assetBundleName);

    /// <summary>
    /// Asks for a bundle, such as "flags". Every callback runs once: when the bundle is there or has failed, and before the
    /// call returns when it was there already. A bundle that failed is fetched anew by the next call.
    /// </summary>
    IAssetsBundleWrapper LoadAssetBundle(string assetBundleName, Action<IAssetsBundleWrapper> callback);
}
