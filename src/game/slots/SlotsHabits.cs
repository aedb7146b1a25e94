namespace Zorvanta.Game.Slots;

/// <summary>What the slots know of the player, until another one plays here.</summary>
public sealed class SlotsHabits
{
    /// <summary>They have seen the chests, and need not be shown them again.</summary>
    public bool KnowsOfFreeCoins { get; set; }
}
