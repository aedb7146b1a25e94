namespace Zorvanta.Contract.Slots;

/// <summary>The possible bets, in coins.</summary>
public static class SlotsBets
{
    public const int MAX_LINES = 30;

    public static IReadOnlyList<int> Mini { get; } = [10, 50, 250, 1000, 5000];

    /// <summary>The bets for each line in a slot venue.</summary>
    public static IReadOnlyList<int> PerLine { get; } = [10, 25, 100, 250, 1000];
}
