using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

/// <summary>Shows a warning when the connection has been slow for a while.</summary>
public sealed class BadSignalView : View, IFixedStepped
{
    /// <summary>The lag in milliseconds above which the connection counts as slow.</summary>
    const int GoodLag = 250;

    // Numbers of fixed steps. Each step with a slow connection counts up, each one with a good connection counts down.
    const int MostCounted = 300;
    const int CountToShow = 120;

    int framesWithBadSignal;
    bool isActive;

    [Inject] public ISystemStatus SystemStatus { get; set; } = null!;

    [Inject] public GameSettings Settings { get; set; } = null!;

    public required DisplayObject Container { get; init; }

    /// <summary>Shows the lag in milliseconds to developers.</summary>
    public required Label Lag { get; init; }

    bool IsForDevelopers => Settings.DeveloperServerName.Length > 0 && Settings.DeveloperServerName == Settings.ServerName;

    void IFixedStepped.OnFixedStep()
    {
        int change = SystemStatus.NetworkLagMillis() > GoodLag ? 1 : -1;
        framesWithBadSignal = Math.Clamp(framesWithBadSignal + change, 0, MostCounted);
        if (IsForDevelopers) Lag.Text = $"{SystemStatus.NetworkLagMillis()} ms";
        bool isBad = framesWithBadSignal > CountToShow;
        if (isBad == isActive) return;
        isActive = isBad;
        Container.FadeTo(isBad ? 1 : 0, Motion.Long);
    }
}
