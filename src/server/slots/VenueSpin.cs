using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>The result of a spin in a slot venue.</summary>
sealed record VenueSpin(SlotsSymbol[] Symbols, List<VenuePrize> Prizes)
{
    /// <summary>The sum of the prizes in coins.</summary>
    public int Prize { get; } = (int)Math.Min(Prizes.Sum(prize => (long)prize.Coins), int.MaxValue);
}
