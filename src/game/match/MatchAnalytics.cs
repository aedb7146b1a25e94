using Zorvanta.Game.Economy;

namespace Zorvanta.Game.Match;

static class MatchAnalytics
{
    /// <summary>Sends an event for the start of a match, with its modes.</summary>
    public static void SendMatchStart(this AnalyticsManager analytics, string eventName, AbstractMatch match) =>
        analytics.SendEvent(
        eventName, ("mode_a", match.TypeModeA?.Name ?? ""), ("mode_b", match.TypeModeB?.Name ?? ""),
        ("mode_c", match.TypeModeC?.Name ?? ""), ("players_mode", match.PlayersMode?.Name ?? ""));
}
