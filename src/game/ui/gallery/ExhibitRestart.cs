using System.Reflection.Metadata;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

[assembly: MetadataUpdateHandler(typeof(ExhibitRestart))]

namespace Zorvanta.Game.Ui;

/// <summary>
/// Reloads the gallery with the current exhibit after <c>dotnet watch</c> has put new code into the running game.
/// </summary>
sealed class ExhibitRestart(Injector services) : Component, IFrameUpdated
{
    static volatile int updates;

    int seen = updates;

    // Called by the runtime on another thread.
    public static void UpdateApplication(Type[]? _) => Interlocked.Increment(ref updates);

    public void OnFrame(float seconds)
    {
        if (seen == updates) return;
        seen = updates;
        if (services.Get<Gallery>().OnShow == null) return;
        Gallery.GoTo(GalleryLayout.SceneName, services);
    }
}
