using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;

namespace Zorvanta.Game.Ui;

/// <summary>Returns from an exhibit to the gallery's list when the player presses F1.</summary>
sealed class GalleryKey(Injector services) : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds)
    {
        if (!Stage.Input.WentDown(Key.F1)) return;
        var gallery = services.Get<Gallery>();
        if (gallery.OnShow != null) gallery.ShowList(services);
    }
}
