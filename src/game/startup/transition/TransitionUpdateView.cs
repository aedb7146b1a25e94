using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Shows how far the bundles are, while there is something to download.</summary>
public sealed class TransitionUpdateView : View, IFixedStepped
{
    bool isShown;

    [Inject] public SceneTransitionService SceneTransitionService { get; set; } = null!;

    public IReadOnlyList<IAssetsBundleWrapper> Bundles { get; set; } = [];

    void IFixedStepped.OnFixedStep()
    {
        if (Bundles.Count == 0) return;
        float progress = Bundles.Average(bundle => bundle.Progress());
        if (progress is <= 0.001f or >= 1) return;
        if (!isShown) SceneTransitionService.ShowProgressBar();
        isShown = true;
        SceneTransitionService.UpdateProgressBar(progress);
    }
}
