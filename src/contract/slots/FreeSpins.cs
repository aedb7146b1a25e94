namespace Zorvanta.Contract.Slots;

/// <summary>Free spins that a player has won at the mini slots.</summary>
public sealed class FreeSpins
{
    public BetCoins betCoins { get; set; } = new();
    public int freeSpins { get; set; }
}
