namespace Zorvanta.Contract.Match;

public sealed class PassportVenue(bool isVip = false) : Venue(NAME, bet: 100, minimumLevel: 0, isVip)
{
    public const string NAME = "Passport";
}
