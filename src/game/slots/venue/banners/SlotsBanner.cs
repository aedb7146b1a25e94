using Zorvanta.Contract.Slots;

namespace Zorvanta.Game.Slots;

/// <summary>The content of a banner that announces a prize or another success in a venue.</summary>
/// <param name="Sound">The name of a sound.</param>
public sealed record SlotsBanner(Func<string> Title, int Coins, float Seconds, string Sound)
{
    /// <summary>The explanation below the coins.</summary>
    public Func<string>? Text { get; init; }

    /// <summary>Whether heaps of coins slide in on both sides.</summary>
    public bool HasCoinHeaps { get; init; }

    /// <summary>The symbols that won the prize.</summary>
    public IReadOnlyList<SlotsSymbol> Symbols { get; init; } = [];
}
