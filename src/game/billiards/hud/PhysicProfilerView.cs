/*
 * Gathers the durations of slow physics steps and rewrites one line of text at each report. Only
 * steps that the bridge reports through Slowed are counted, so the average describes the slow
 * steps and not the physics as a whole. Without developer settings the object is hidden, but the
 * view still listens and counts.
 */
using System.Globalization;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>For developers: the physics steps that took too long.</summary>
public sealed class PhysicProfilerView(Label label) : View
{
    double total, maxSample;
    int samples;

    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public PhysicEngineBridge PhysicBridge { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = Settings.DeveloperAccounts.Count > 0 || Settings.DeveloperServerName.Length > 0;
        Listen(PhysicBridge.Slowed, AddNexTime);
    }

    void AddNexTime(double lastTime)
    {
        // Counting first keeps the divisor above zero. Steps of 4 ms and then 6 ms give an average
        // of 5.00, a total of 2 and a maximum of 6.00.
        samples++;
        total += lastTime;
        maxSample = Math.Max(maxSample, lastTime);
        label.Text = string.Create(CultureInfo.InvariantCulture,
            $"Avg: {total / samples:0.00}ms - Last Time: {lastTime:0.00}ms - Total: {samples} - Max: {maxSample:0.00}ms");
    }
}
