namespace Zorvanta.Game.Kernel;

/// <summary>Knows which scenes need asset bundles before they are entered.</summary>
public interface IAssetsLoaderResolver
{
    void AddHandle(AbstractAssetsLoaderHandle handle);

    bool HasToResolveScene(string sceneName);

    /// <summary>
    /// Makes a scene ready and calls back with whether it is, at once when nothing is missing. Returns the bundles that it
    /// waits for.
    /// </summary>
    IReadOnlyList<IAssetsBundleWrapper> Resolve(string sceneName, Action<bool> callback);
}
