/*
 * Keeps one wrapper for each bundle name and lays the server's changed pictures over the game's
 * own. Enter sets the version and the list of changed bundles; it and LoadAssetBundle both pass
 * names to LoadMissing, which starts the downloads. Take then shows each result or falls back to
 * the game's own pictures.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

public sealed class AssetsBundleManager(Stage stage, KeptBundles kept, TaskWaiter tasks, Log log) : IAssetsBundleManager
{
    readonly Dictionary<string, AssetsBundleWrapper> bundles = [];
    IReadOnlyList<string> changed = [];
    int? version;

    public Signal Failed { get; } = new();

    public IAssetsBundleWrapper LoadAssetBundle(string assetBundleName)
    {
        if (bundles.TryGetValue(assetBundleName, out var known)) return known;
        // Must be stored before LoadMissing, which looks the wrapper up by its name.
        var bundle = bundles[assetBundleName] = new(stage.Atlases[assetBundleName]);
        LoadMissing([assetBundleName]);
        return bundle;
    }

    public void Enter(int newVersion, IReadOnlyList<string> newlyChanged)
    {
        changed = newlyChanged;
        if (newVersion != version)
        {
            version = newVersion;
            // Removes the old version's pictures and also resets Loading, so that downloads still
            // running are recognised as outdated when they end.
            foreach (var bundle in bundles.Values) bundle.Show(null);
            if (newVersion != 0) kept.ForgetOthers(newVersion);
        }
        LoadMissing(bundles.Keys);
    }

    public void Clear()
    {
        Enter(0, []);
        kept.ForgetOthers();
    }

    /// <summary>Downloads those of the named bundles that the server has changed and that aren't downloaded yet.</summary>
    void LoadMissing(IEnumerable<string> names)
    {
        string[] missing = [.. changed.Intersect(names).Where(name => bundles[name] is { IsDone: true, Atlas.Cover: null })];
        // Shared by the callbacks of this call: if two of three downloads fail, Failed is sent
        // once, after the third has ended.
        int wanted = version ?? 0, left = missing.Length;
        bool hasFailed = false;
        foreach (string name in missing)
        {
            var bundle = bundles[name];
            log.Trace($"Loading asset bundle: ({wanted}) {kept.AddressOf(name)}");
            var loading = Task.Run(() => kept.Load(name, wanted, bundle.Atlas, bundle));
            bundle.Await(loading);
            tasks.Await(loading, _ =>
            {
                // The player may have switched to another server meanwhile.
                if (bundle.Loading != loading) return;
                hasFailed |= !Take(name, bundle, loading);
                if (--left == 0 && hasFailed) Failed.Send();
            });
        }
    }

    bool Take(string name, AssetsBundleWrapper bundle, Task<Atlas> loaded)
    {
        bool isThere = loaded.IsCompletedSuccessfully;
        if (!isThere) log.Warning($"The server's pictures \"{name}\" can't be loaded: {loaded.Exception?.InnerException?.Message}");
        // Null also ends the loading after a failure. The bundle then counts as done and is tried
        // again at the next Enter that lists it as changed.
        bundle.Show(isThere ? loaded.Result : null);
        return isThere;
    }
}
