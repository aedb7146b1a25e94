using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>A progress bar in front of the closed curtain.</summary>
static class TransitionSceneLayout
{
    /// <summary>Below the table that the curtain shows.</summary>
    const float BarY = -334;

    public static DisplayObject Build()
    {
        var bar = LoadingWidgetView.Create(services => services.Get<AssetsLoaderResolver>()
            .ProgressTo(services.Get<ISceneController>().SceneChangeInfo.NextScene));
        (bar.Depth, bar.Y) = (Depths.Loading, BarY);
        bar.With(new Panel());
        LayerHelper.SetLayerRecursively(bar, LayerHelper.TRANSITION_PANEL);
        return new DisplayObject(AssetsLoaderResolver.Transition) { Components = { new TransitionUpdateView() }, Children = { bar } };
    }
}
