using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>One of the three kinds of bonus that a player collects in a venue.</summary>
sealed class VenueBonusLevel
{
    public int Count { get; set; }

    /// <summary>In coins, once it is full.</summary>
    public int Prize { get; set; }

    public bool IsFull => Count == SlotsUserVenueBonus.MAX_BONUS;

    public void Add(int coins) => (Count, Prize) = (Math.Min(Count + 1, SlotsUserVenueBonus.MAX_BONUS), Prize + coins);
}
