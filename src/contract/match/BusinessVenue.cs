namespace Zorvanta.Contract.Match;

public sealed class BusinessVenue(bool isVip = false) : Venue(NAME, bet: 10000, minimumLevel: 20, isVip)
{
    public const string NAME = "Business";
}
