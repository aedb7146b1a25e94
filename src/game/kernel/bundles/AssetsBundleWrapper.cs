using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

sealed class AssetsBundleWrapper(string assetBundleName, int version) : IAssetsBundleWrapper, IProgress<float>
{
    readonly List<Action<IAssetsBundleWrapper>> callbacks = [];
    AssetBundle? bundle;
    bool hasFailed;
    // Written by the download, read by the frames.
    volatile float progress;

    public string Id => $"{assetBundleName}|{version}";

    public bool IsDone() => bundle != null;

    public bool HasFailed() => hasFailed;

    public float Progress() => progress;

    public Atlas GetAtlas(string name) => bundle?.GetAtlas(name) ?? new Atlas(name);

    public Stream? Open(string path) => bundle?.Files.Open(path);

    void IProgress<float>.Report(float value) => progress = value;

    /// <summary>Calls back once the bundle is there or has failed; at once when that is so already.</summary>
    public void WhenEnded(Action<IAssetsBundleWrapper> callback)
    {
        if (IsDone()) callback(this);
        else callbacks.Add(callback);
    }

    public void End(AssetBundle? loaded, Log log)
    {
        bundle = loaded;
        hasFailed = loaded == null;
        var waiting = callbacks.ToArray();
        callbacks.Clear();
        foreach (var callback in waiting) log.Guard(() => callback(this));
    }
}
