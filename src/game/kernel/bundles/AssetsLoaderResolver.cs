namespace Zorvanta.Game.Kernel;

public sealed class AssetsLoaderResolver : IAssetsLoaderResolver
{
    readonly List<AbstractAssetsLoaderHandle> handles = [];

    public void AddHandle(AbstractAssetsLoaderHandle handle)
    {
        if (!handles.Contains(handle)) handles.Add(handle);
    }

    public bool HasToResolveScene(string sceneName) => Find(sceneName) != null;

    public IReadOnlyList<IAssetsBundleWrapper> Resolve(string sceneName, Action<bool> callback)
    {
        if (Find(sceneName) is { } handle) return handle.Resolve(callback);
        callback(true);
        return [];
    }

    AbstractAssetsLoaderHandle? Find(string sceneName) => handles.Find(handle => handle.CanResolve(sceneName));
}
