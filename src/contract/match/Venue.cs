namespace Zorvanta.Contract.Match;

public class Venue(string name, int bet, int minimumLevel, bool isVip) : IVenue
{
    public string Name => name;
    public int Bet => bet;
    public int MinimumLevel => minimumLevel;
    public bool IsVip => isVip;
}
