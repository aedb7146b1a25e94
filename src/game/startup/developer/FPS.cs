using System.Globalization;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Startup;

/// <summary>How many frames a second the game makes, and how its connection is.</summary>
public sealed class FPS : View, IFrameUpdated
{
    const float UpdateInterval = 0.5f;

    float passed;
    int frames;

    [Inject] public Context Context { get; set; } = null!;

    void IFrameUpdated.OnFrame(float seconds)
    {
        passed += seconds;
        frames++;
        if (passed < UpdateInterval) return;
        var status = Context.Injector.Get<ISystemStatus>();
        string background = status.IsOnBackground() ? " - On Background" : "";
        Object.Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture,
            $"FPS - {frames / passed:0.00} - Lag: {status.NetworkLagMillis()}{background}");
        (passed, frames) = (0, 0);
    }
}
