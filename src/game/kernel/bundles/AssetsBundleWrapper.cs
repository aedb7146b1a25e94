using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <param name="atlas">The game's pictures and, over them, the house's.</param>
sealed class AssetsBundleWrapper(Atlas atlas) : IAssetsBundleWrapper, IProgress<float>
{
    // Written by the download, read by the frames.
    volatile float progress;

    public bool IsDone => Loading == null;

    public float Progress => IsDone ? 1 : progress;

    public Signal Changed { get; } = new();

    public Atlas Atlas => atlas;

    /// <summary>What the house has changed is on its way.</summary>
    public Task<Atlas>? Loading { get; private set; }

    void IProgress<float>.Report(float value) => progress = value;

    public void Await(Task<Atlas> loading) => (Loading, progress) = (loading, 0);

    /// <param name="house">The house's pictures; none for the game's own alone.</param>
    public void Show(Atlas? house)
    {
        Loading = null;
        if (house == atlas.Cover) return;
        atlas.Cover = house;
        Changed.Send();
    }
}
