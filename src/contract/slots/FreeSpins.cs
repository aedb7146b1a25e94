namespace Zorvanta.Contract.Slots;

/// <summary>Spins of the mini machine that are paid already.</summary>
public sealed class FreeSpins
{
    public BetCoins betCoins { get; set; } = new();
    public int freeSpins { get; set; }
}
