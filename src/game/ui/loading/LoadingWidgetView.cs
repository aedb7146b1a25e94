using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>A progress bar that is visible only while the player waits for a download.</summary>
/// <param name="find">Returns the progress from 0 to 1, or null if there is nothing to wait for.</param>
public sealed class LoadingWidgetView(Func<Injector, float?> find) : View, IFrameUpdated
{
    const float Width = 542, LeastWidth = 40;

    ProgressBar bar = null!;
    bool isShown;

    [Inject] public Context Context { get; set; } = null!;

    /// <summary>Creates a bar for the download of a bundle.</summary>
    public static DisplayObject Create(string assetBundle, float height) => Create(
        services => services.Get<IAssetsBundleManager>().LoadAssetBundle(assetBundle) is { IsDone: false } coming
            ? coming.Progress : null,
        height);

    /// <inheritdoc cref="LoadingWidgetView(Func{Injector, float?})"/>
    public static DisplayObject Create(Func<Injector, float?> find, float height = 22)
    {
        var widget = ProgressBar.Create(Width, height).Named("Loading");
        widget.Alpha = 0;
        return widget.With(new LoadingWidgetView(find) { bar = widget.Get<ProgressBar>()! });
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        float? progress = find(Context.Injector);
        if (progress is { } reached) bar.Value = (LeastWidth + reached * (Width - LeastWidth)) / Width;
        if (isShown == progress.HasValue) return;
        isShown = progress.HasValue;
        Object.FadeTo(isShown ? 1 : 0, Motion.Long);
    }
}
