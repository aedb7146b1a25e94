namespace Zorvanta.Contract.Slots;

/// <summary>The bets that the machines take, in coins.</summary>
public static class SlotsBets
{
    public const int MAX_LINES = 30;

    public static IReadOnlyList<int> Mini { get; } = [10, 50, 250, 1000, 5000];

    /// <summary>On each line of a venue.</summary>
    public static IReadOnlyList<int> PerLine { get; } = [10, 25, 100, 250, 1000];
}
