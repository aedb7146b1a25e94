using Zorvanta.Contract.Slots;

namespace Zorvanta.Game.Slots;

/// <summary>Good news that a venue tells in large letters.</summary>
/// <param name="Sound">One of the sounds' names.</param>
public sealed record SlotsBanner(Func<string> Title, int Coins, float Seconds, string Sound)
{
    /// <summary>What it is about, below the coins.</summary>
    public Func<string>? Text { get; init; }

    /// <summary>Whether heaps of coins slide in on both sides.</summary>
    public bool HasCoinHeaps { get; init; }

    /// <summary>Whose prize it is.</summary>
    public IReadOnlyList<SlotsSymbol> Symbols { get; init; } = [];
}
