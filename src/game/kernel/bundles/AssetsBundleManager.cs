using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

public sealed class AssetsBundleManager(Stage stage, KeptBundles kept, TaskWaiter tasks, Log log) : IAssetsBundleManager
{
    readonly Dictionary<string, AssetsBundleWrapper> bundles = [];
    int? version;

    public Signal Failed { get; } = new();

    public IAssetsBundleWrapper LoadAssetBundle(string assetBundleName) =>
        bundles.TryGetValue(assetBundleName, out var known)
            ? known : bundles[assetBundleName] = new(stage.Atlases[assetBundleName]);

    public void Enter(int newVersion, IReadOnlyList<string> changed)
    {
        if (newVersion != version)
        {
            version = newVersion;
            foreach (var bundle in bundles.Values) bundle.Show(null);
            if (newVersion != 0) kept.ForgetOthers(newVersion);
        }
        var missing = bundles
            .Where(bundle => changed.Contains(bundle.Key) && bundle.Value is { IsDone: true, Atlas.Cover: null }).ToList();
        int left = missing.Count;
        bool hasFailed = false;
        foreach (var (name, bundle) in missing)
        {
            var loading = Task.Run(() => kept.Load(name, newVersion, bundle.Atlas, bundle));
            bundle.Await(loading);
            tasks.Await(loading, _ =>
            {
                // The player may have come to another house since.
                if (bundle.Loading != loading) return;
                hasFailed |= !Take(name, bundle, loading);
                if (--left == 0 && hasFailed) Failed.Send();
            });
        }
    }

    public void Clear()
    {
        Enter(0, []);
        kept.ForgetOthers();
    }

    bool Take(string name, AssetsBundleWrapper bundle, Task<Atlas> loaded)
    {
        bool isThere = loaded.IsCompletedSuccessfully;
        if (!isThere) log.Warning($"The house's \"{name}\" can't be shown: {loaded.Exception?.GetBaseException().Message}");
        bundle.Show(isThere ? loaded.Result : null);
        return isThere;
    }
}
