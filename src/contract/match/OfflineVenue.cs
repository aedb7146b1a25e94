namespace Zorvanta.Contract.Match;

/// <summary>A match on this device, for nothing but the game.</summary>
public sealed class OfflineVenue() : Venue(NAME, bet: 0, minimumLevel: 0, isVip: false)
{
    public const string NAME = "Offline";
}
