namespace Zorvanta.Game.Slots;

/// <summary>What the game remembers about the player's visits to the slot machines until they log out.</summary>
public sealed class SlotsHabits
{
    /// <summary>
    /// Whether the player has seen the chests with free coins. After that, the lobby doesn't open them by itself.
    /// </summary>
    public bool KnowsOfFreeCoins { get; set; }
}
