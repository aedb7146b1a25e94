using System.Globalization;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Startup;

/// <summary>Shows the frames per second and the lag of the connection.</summary>
public sealed class FPS : View, IFrameUpdated
{
    const float UpdateInterval = 0.5f;

    float passed;
    int frames;

    [Inject] public ISystemStatus Status { get; set; } = null!;

    void IFrameUpdated.OnFrame(float seconds)
    {
        passed += seconds;
        frames++;
        if (passed < UpdateInterval) return;
        string background = Status.IsOnBackground() ? " - On Background" : "";
        Object.Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture,
            $"FPS - {frames / passed:0.00} - Lag: {Status.NetworkLagMillis()}{background}");
        (passed, frames) = (0, 0);
    }
}
