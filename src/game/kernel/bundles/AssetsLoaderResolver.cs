namespace Zorvanta.Game.Kernel;

/// <summary>
/// Knows which bundles each scene shows. While they are being downloaded, players on their way to the scene wait in
/// <see cref="Transition"/>.
/// </summary>
public sealed class AssetsLoaderResolver(IAssetsBundleManager bundles)
{
    public const string Transition = "TransitionScene";

    readonly Dictionary<string, IAssetsBundleWrapper[]> needed = [];

    public void AddHandle(string sceneName, params IEnumerable<string> assetBundles) =>
        needed.Add(sceneName, [.. assetBundles.Select(bundles.LoadAssetBundle)]);

    public bool HasToResolveScene(string sceneName) => ProgressTo(sceneName) is not null;

    /// <summary>
    /// Lets players enter a scene even though its bundles aren't complete, because they have waited long enough.
    /// </summary>
    public void GiveUp(string sceneName) => needed.Remove(sceneName);

    /// <summary>The progress of the downloads that a scene needs, from 0 to 1; null if it can open now.</summary>
    public float? ProgressTo(string sceneName) =>
        needed.TryGetValue(sceneName, out var all) && !all.All(bundle => bundle.IsDone) ? all.Min(bundle => bundle.Progress) : null;
}
