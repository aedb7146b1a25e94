using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <param name="atlas">The game's own pictures. Those of the server become its <see cref="Atlas.Cover"/>.</param>
sealed class AssetsBundleWrapper(Atlas atlas) : IAssetsBundleWrapper, IProgress<float>
{
    // Written by the download's thread, read by the game's.
    volatile float progress;

    public bool IsDone => Loading == null;

    public float Progress => IsDone ? 1 : progress;

    public Signal Changed { get; } = new();

    public Atlas Atlas => atlas;

    /// <summary>The running download of the server's pictures, if there is one.</summary>
    public Task<Atlas>? Loading { get; private set; }

    void IProgress<float>.Report(float value) => progress = value;

    public void Await(Task<Atlas> loading) => (Loading, progress) = (loading, 0);

    /// <param name="cover">The server's pictures. Null shows only the game's own.</param>
    public void Show(Atlas? cover)
    {
        Loading = null;
        if (cover == atlas.Cover) return;
        atlas.Cover = cover;
        Changed.Send();
    }
}
