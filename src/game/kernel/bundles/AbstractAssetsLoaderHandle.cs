using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Names some scenes and the asset bundles that must be there before one of them is entered.</summary>
public abstract class AbstractAssetsLoaderHandle
{
    [Inject] public IAssetsLoaderResolver AssetsLoaderResolver { get; set; } = null!;
    [Inject] public IAssetsBundleManager AssetsBundleManager { get; set; } = null!;

    protected abstract IReadOnlyList<string> ScenesToHandle { get; }

    /// <summary>The bundles' names as they are now: they may depend on what the player chose.</summary>
    protected abstract IReadOnlyList<string> GetBundles();

    public bool CanResolve(string sceneName) => ScenesToHandle.Contains(sceneName);

    /// <summary>Asks for the bundles and calls back once all have ended, with whether all are there.</summary>
    public IReadOnlyList<IAssetsBundleWrapper> Resolve(Action<bool> callback)
    {
        var names = GetBundles();
        int missing = names.Count;
        bool areReady = true;
        if (missing == 0) callback(true);
        return [.. names.Select(name => AssetsBundleManager.LoadAssetBundle(name, wrapper =>
        {
            areReady &= wrapper.IsDone();
            if (--missing == 0) callback(areReady);
        }))];
    }

    [PostConstruct]
    public void RegisterResolver() => AssetsLoaderResolver.AddHandle(this);
}
