using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Match;

/// <summary>A place to play with a fixed stake.</summary>
public class Venue(string name, int bet, int minimumLevel, bool isVip)
{
    public string Name => name;

    /// <summary>The stake of each player, in coins.</summary>
    public int Bet => bet;
    public int MinimumLevel => minimumLevel;

    /// <summary>Whether only VIPs may play here.</summary>
    public bool IsVip => isVip;

    public bool IsAffordable(int coins) => coins >= Bet;

    public bool IsOpenAtLevel(int level) => level >= MinimumLevel;

    public bool IsOpenFor(VipStatusDto status) => !IsVip || status.IsEnable();
}
