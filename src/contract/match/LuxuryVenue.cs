namespace Zorvanta.Contract.Match;

public sealed class LuxuryVenue(bool isVip = false) : Venue(NAME, bet: 50000, minimumLevel: 40, isVip)
{
    public const string NAME = "Luxury";
}
