using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>A bar that shows how far a download has come.</summary>
public sealed class LoadingWidgetView : View
{
    const int LongestMillis = 10000;

    int timerId;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required ProgressBar Bar { get; init; }

    public void Show()
    {
        Bar.Value = 0;
        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Long);
        Timer.ClearTimeout(timerId);
        timerId = Timer.SetTimeout(Hide, LongestMillis);
        PanelLoader.DisableBackButton(this);
    }

    public void Hide()
    {
        Object.IsActive = false;
        Timer.ClearTimeout(timerId);
        PanelLoader.EnableBackButton(this);
    }

    /// <param name="progress">From 0 to 1.</param>
    public void UpdateProgress(float progress) => Bar.FillTo(progress, Motion.Short);
}
