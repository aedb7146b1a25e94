namespace Zorvanta.Contract.Match;

public sealed class TuristVenue(bool isVip = false) : Venue(NAME, bet: 500, minimumLevel: 5, isVip)
{
    public const string NAME = "Turist";
}
