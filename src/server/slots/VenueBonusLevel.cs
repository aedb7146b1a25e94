using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>One of the three bonus levels that a player collects in a slot venue.</summary>
sealed class VenueBonusLevel
{
    public int Count { get; set; }

    /// <summary>The coins that the level pays once it is full.</summary>
    public int Prize { get; set; }

    public bool IsFull => Count == SlotsUserVenueBonus.MAX_BONUS;

    public void Add(int coins) => (Count, Prize) = (Math.Min(Count + 1, SlotsUserVenueBonus.MAX_BONUS), Prize + coins);
}
