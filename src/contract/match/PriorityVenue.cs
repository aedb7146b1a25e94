namespace Zorvanta.Contract.Match;

public sealed class PriorityVenue(bool isVip = false) : Venue(NAME, bet: 2000, minimumLevel: 10, isVip)
{
    public const string NAME = "Priority";
}
