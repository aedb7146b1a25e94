/*
 * Wraps a bet's amount in an object, the form that FreeSpins holds.
 */
namespace Zorvanta.Contract.Slots;

public sealed class BetCoins
{
    public int amount { get; set; }
}
