namespace Zorvanta.Contract.Match;

/// <summary>Where a match is played, and for how much.</summary>
public class Venue(string name, int bet, int minimumLevel, bool isVip)
{
    public string Name => name;

    /// <summary>The coins that each player stakes.</summary>
    public int Bet => bet;
    public int MinimumLevel => minimumLevel;

    /// <summary>Only VIP players may play here.</summary>
    public bool IsVip => isVip;
}
