namespace Zorvanta.Game.Kernel;

/// <summary>
/// Knows which scenes show pictures that a house can change. Whoever comes before they are here waits in <see cref="Transition"/>.
/// </summary>
public sealed class AssetsLoaderResolver(IAssetsBundleManager bundles)
{
    public const string Transition = "TransitionScene";

    readonly Dictionary<string, IAssetsBundleWrapper[]> needed = [];

    public void AddHandle(string sceneName, params IEnumerable<string> assetBundles) =>
        needed.Add(sceneName, [.. assetBundles.Select(bundles.LoadAssetBundle)]);

    public bool HasToResolveScene(string sceneName) => ProgressTo(sceneName) is not null;

    /// <summary>The player has waited long enough for this scene, and waits for it no more.</summary>
    public void GiveUp(string sceneName) => needed.Remove(sceneName);

    /// <summary>How much is here of what a scene waits for, from 0 to 1; nothing when it waits for nothing.</summary>
    public float? ProgressTo(string sceneName) =>
        needed.TryGetValue(sceneName, out var all) && !all.All(bundle => bundle.IsDone) ? all.Min(bundle => bundle.Progress) : null;
}
