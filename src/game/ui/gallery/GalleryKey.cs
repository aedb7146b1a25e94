using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;

namespace Zorvanta.Game.Ui;

/// <summary>F1 leads back to the gallery from the scenes that it shows.</summary>
sealed class GalleryKey : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Stage.Input.WentDown(Key.F1)) Gallery.GoTo(GalleryLayout.SceneName, Stage.RootContext!.Injector);
    }
}
