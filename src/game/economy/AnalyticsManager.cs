using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Economy;

/// <summary>Logs what players do. The events appear only in the developer console and are sent nowhere.</summary>
public sealed class AnalyticsManager(Log log)
{
    /// <param name="eventName">One of <see cref="AnalyticsEvents"/>.</param>
    public void SendEvent(string eventName, params ReadOnlySpan<(string Key, string Value)> eventData)
    {
        string data = "";
        foreach (var (key, value) in eventData) data += $" {key}={value}";
        log.Trace($"Event {eventName}{data}");
    }
}
