using Zorvanta.Contract.Players;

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

    public bool IsAffordable(int coins) => coins >= Bet;

    public bool IsOpenAtLevel(int level) => level >= MinimumLevel;

    public bool IsOpenFor(VipStatusDto status) => !IsVip || status.IsEnable();
}
