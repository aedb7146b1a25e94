namespace Zorvanta.Game.Ui;

/// <summary>A bar that shows how far a download has come.</summary>
public sealed class LoadingWidgetView() : BusyView(longestMillis: 10000)
{
    float reached;

    public required ProgressBar Bar { get; init; }

    public override void Show()
    {
        Bar.Value = reached = 0;
        base.Show();
    }

    /// <param name="progress">From 0 to 1.</param>
    public void UpdateProgress(float progress)
    {
        if (progress == reached) return;
        reached = progress;
        if (Object.IsActive) HideLater();
        Bar.FillTo(progress, Motion.Short);
    }
}
