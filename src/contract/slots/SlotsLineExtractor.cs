namespace Zorvanta.Contract.Slots;

/// <summary>The 30 pay lines of the slot venues.</summary>
public static class SlotsLineExtractor
{
    /// <summary>For each line the row on each reel, from the left: 0 is the bottom row, 2 the top row.</summary>
    static readonly int[][] Rows =
    [
        [1, 1, 1, 1, 1], [2, 2, 2, 2, 2], [0, 0, 0, 0, 0], [2, 1, 0, 1, 2], [0, 1, 2, 1, 0],
        [1, 2, 2, 2, 1], [1, 0, 0, 0, 1], [2, 2, 1, 0, 0], [0, 0, 1, 2, 2], [1, 0, 1, 2, 1],
        [1, 2, 1, 0, 1], [2, 1, 1, 1, 2], [0, 1, 1, 1, 0], [2, 1, 2, 1, 2], [0, 1, 0, 1, 0],
        [1, 1, 2, 1, 1], [1, 1, 0, 1, 1], [2, 2, 0, 2, 2], [0, 0, 2, 0, 0], [2, 0, 0, 0, 2],
        [1, 2, 2, 2, 0], [1, 0, 2, 0, 1], [1, 2, 0, 2, 1], [2, 0, 2, 0, 2], [0, 2, 0, 2, 0],
        [0, 2, 1, 0, 2], [2, 0, 1, 2, 0], [2, 0, 1, 0, 2], [0, 2, 1, 2, 0], [0, 1, 2, 2, 1],
    ];

    /// <param name="line">1 to 30.</param>
    public static IReadOnlyList<int> GetLineCellIndex(int line) => Rows[line - 1];
}
