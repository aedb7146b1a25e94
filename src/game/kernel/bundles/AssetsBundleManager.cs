using System.Buffers;
using System.Globalization;

namespace Zorvanta.Game.Kernel;

public sealed class AssetsBundleManager(
    ApplicationConfiguration config, LocalStoreDriver store, IBundleSource source, TaskWaiter tasks,
    Log log) : IAssetsBundleManager
{
    public const string Extension = ".data";

    /// <summary>The stored version under which the device's bundles were fetched.</summary>
    public const string VersionKey = "current_cache_version";

    // Some names come from the server and become part of a path.
    static readonly SearchValues<char> NameCharacters =
        SearchValues.Create("abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_");

    readonly Dictionary<string, AssetsBundleWrapper> bundles = [];

    public bool IsCached(string assetBundleName) =>
        IsName(Plain(assetBundleName)) && source.IsCached(Plain(assetBundleName), CacheVersion());

    public IAssetsBundleWrapper LoadAssetBundle(string assetBundleName, Action<IAssetsBundleWrapper> callback)
    {
        string name = Plain(assetBundleName);
        int version = CacheVersion();
        var wrapper = new AssetsBundleWrapper(name, version);
        if (bundles.TryGetValue(wrapper.Id, out var known))
        {
            known.WhenEnded(callback);
            return known;
        }

        bundles[wrapper.Id] = wrapper;
        wrapper.WhenEnded(callback);
        log.Trace($"Loading asset bundle: ({version}) {name}");
        tasks.Await(IsName(name) ? source.Load(name, version, wrapper) : NoSuchBundle(), task =>
        {
            if (!task.IsCompletedSuccessfully)
            {
                bundles.Remove(wrapper.Id);
                log.Error($"The asset bundle {name} did not load: {task.Exception?.GetBaseException().Message}");
            }
            wrapper.End(task.IsCompletedSuccessfully ? task.Result : null, log);
        });
        return wrapper;
    }

    static string Plain(string name) => name.EndsWith(Extension, StringComparison.Ordinal) ? name[..^Extension.Length] : name;

    static bool IsName(string name) => name.Length > 0 && !name.AsSpan().ContainsAnyExcept(NameCharacters);

    static Task<AssetBundle> NoSuchBundle() => Task.FromException<AssetBundle>(new IOException("This is no name of a bundle."));

    // Bundles of another version are of no more use.
    int CacheVersion()
    {
        int version = config.AppCacheServerVersion;
        string text = version.ToString(CultureInfo.InvariantCulture);
        if (store.Get(VersionKey) == text) return version;
        store.Persist(VersionKey, text);
        log.Guard(() => log.Trace($"Cleared {source.Clear() / 1_000_000} MB of bundles; the assets version is now {text}"));
        return version;
    }
}
