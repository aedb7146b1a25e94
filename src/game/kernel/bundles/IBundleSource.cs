namespace Zorvanta.Game.Kernel;

/// <summary>Where asset bundles come from.</summary>
public interface IBundleSource
{
    /// <summary>Whether the bundle is on this device.</summary>
    bool IsCached(string name, int version);

    /// <summary>
    /// Fetches a bundle, from this device if it is there. The task fails with an <see cref="IOException"/> that says why.
    /// </summary>
    Task<AssetBundle> Load(string name, int version, IProgress<float> progress);

    /// <summary>Forgets what was fetched and returns how many bytes that frees.</summary>
    long Clear();
}
