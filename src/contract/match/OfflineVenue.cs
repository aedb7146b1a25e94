namespace Zorvanta.Contract.Match;

/// <summary>The venue of offline matches, which cost and pay nothing.</summary>
public sealed class OfflineVenue() : Venue(NAME, bet: 0, minimumLevel: 0, isVip: false)
{
    public const string NAME = "Offline";
}
