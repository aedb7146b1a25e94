using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>How the reels of a venue stopped, and what that won.</summary>
sealed record VenueSpin(SlotsSymbol[] Symbols, List<VenuePrize> Prizes)
{
    /// <summary>In coins.</summary>
    public int Prize { get; } = (int)Math.Min(Prizes.Sum(prize => (long)prize.Coins), int.MaxValue);
}
