/*
 * Tests two parts of the mini slots reels. The first test composes result lines for the prize
 * types and reads their pay line back as a player would, through Read and Expect. The second spins
 * three real columns on a headless stage, stops them together, and checks both the order of their
 * callbacks and where the symbols lie.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Slots;
using Zorvanta.Headless;
using static Zorvanta.Contract.Slots.PrizeTypesMiniSlots;

namespace Zorvanta.Game.Tests.Slots;

/// <summary>The reels of the mini slots show what the server has drawn, and nothing that would look like another prize.</summary>
public sealed class ReelsTest
{
    [Fact]
    public void EachLineLooksLikeItsOutcomeAndNoOther()
    {
        // The added name is not a key of the prize table, so Expect turns it into NONE: an unknown
        // prize must look like a loss.
        foreach (string type in Multipliers.Keys.Append("SOMETHING_NEW"))
        {
            for (int seed = 0; seed < 300; seed++)
            {
                int[] shown = [.. ResultLine.Compose(type, new Random(seed))];
                Assert.Equal(9, shown.Length);
                // Only the first three of the nine symbols form the pay line. Read tries its cases
                // in order, so 1 1 1 counts as SYMBOL_1 before the case for DOUBLE can match.
                Assert.Equal(Expect(type), Read(shown[..3]));
            }
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void ReelsStopOneAfterTheOtherOnTheirLineFromAnywhere(int phase)
    {
        using var host = new HeadlessStage();
        var symbols = Enumerable.Range(0, 9).Select(_ => new Sprite()).ToArray();
        var reels = symbols.Chunk(3).ToArray();
        var columns = reels.Select((reel, index) => new ColumnMiniSlots(index, reel)).ToArray();
        foreach (var (index, column) in columns.Index())
        {
            var reel = host.Stage.Root.Add(new DisplayObject());
            foreach (var symbol in reels[index]) reel.Add(new DisplayObject()).Add(symbol);
            reel.Add(column);
            column.Show([1, 1, 1, 1, 1, 1, 1, 1, 1]);
            column.Spin();
        }
        // The phase adds zero, one or two sixtieths of a second, so the stop arrives at different
        // points of the movement.
        host.Run(0.5 + phase / 60.0);

        var order = new List<int>();
        foreach (var (index, column) in columns.Index())
            column.StopSpin([1, 2, 3, 4, 5, 6, 7, 8, 9], () => order.Add(index));
        host.Run(1);
        Assert.Equal([0, 1, 2], order);
        // Rows are sorted from the greatest Y down. The first three symbols given to StopSpin must
        // land in the middle row, the next three in the row with the greatest Y.
        string[] rows = [.. symbols.GroupBy(symbol => symbol.Object.Y).OrderByDescending(row => row.Key)
            .Select(row => string.Join(' ', row.Select(symbol => symbol.Name)))];
        Assert.Equal(["symbol-4 symbol-5 symbol-6", "symbol-1 symbol-2 symbol-3", "symbol-7 symbol-8 symbol-9"], rows);
    }

    /// <summary>The outcome that a player sees on the pay line, according to the prize table.</summary>
    static string Read(int[] line) => line switch
    {
        _ when line.Contains(7) && line.Distinct().Count() > 1 => BONUS,
        _ when line.Contains(9) => RED_BONUS,
        [var first, var second, var third] when first == second && second == third => first == 8 ? JACKPOT : $"SYMBOL_{first}",
        [1, 1, _] => DOUBLE,
        [1, ..] => SIMPLE,
        [2, ..] => FREE_SPIN,
        _ => NONE,
    };

    /// <summary>
    /// Types whose names begin with FREE_SPIN look the same on the reels, so they share one
    /// expected outcome.
    /// </summary>
    static string Expect(string type) => !Multipliers.ContainsKey(type) ? NONE
        : type.StartsWith(FREE_SPIN, StringComparison.Ordinal) ? FREE_SPIN : type;
}
