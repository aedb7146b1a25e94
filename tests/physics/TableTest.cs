/*
 * Pins down the geometry of the tables that PoolTable builds for eight-ball, nine-ball and
 * carambole, together with their layers, racks and ball types. The tests address bodies by their
 * index in the table's lists, so the order in which these are filled is part of what is checked.
 * Random generators get fixed seeds, which makes a failing rack repeatable. AssertSegment picks
 * one cushion and hands its two ends to AssertPoints, which rounds to four decimals before it
 * compares.
 */
namespace Zorvanta.Physics.Tests;

public sealed class TableTest
{
    [Fact]
    public void ThePocketTableHasItsExactMeasures()
    {
        var table = PoolTable.EightBall(new Random(1));

        Assert.Equal((16, 60, 6, 6), (table.Balls.Count, table.Cushions.Count, table.Pockets.Count, table.Surfaces.Count));
        AssertSegment(table, 0, 0, 10.0724, 0, 116.9276);
        AssertSegment(table, 1, 10.0724, 127, 118.6793, 127);
        AssertSegment(table, 4, 243.9276, 0, 135.3207, 0);
        AssertSegment(table, 6, 0, 10.0724, -5.9552, 4.3793);
        AssertSegment(table, 11, 243.9276, 127, 249.6207, 132.9552);
        AssertSegment(table, 17, 10.0724, 0, 4.3793, -5.9552);
        AssertSegment(table, 19, -11.6121, 128.2776, -7.8590, 134.8590);
        AssertSegment(table, 23, 120.65, 140.9552, 127, 140.9552);
        // This one is 50 long: both coordinates change by 35.3553, and 35.3553 * √2 = 50. Cushion
        // 44 has the same length, from y 132.9552 to 82.9552.
        AssertSegment(table, 42, -5.9552, 122.6207, 29.4001, 87.2654);
        AssertSegment(table, 44, 120.65, 132.9552, 120.65, 82.9552);
        AssertSegment(table, 54, 39.7346, 97.5999, 120.65, 82.9552);
        // Compared without rounding, so both cushions must end in exactly equal points.
        Assert.Equal(table.Cushions[42].Segment.P2, table.Cushions[59].Segment.P2);

        AssertPoints(table.Pockets.Select(p => p.hole.pos),
            (-3.4149, 130.4148), (127, 136.6702), (257.4149, 130.4149), (257.4148, -3.4149), (127, -9.6702), (-3.4149, -3.4149));
        var surface = table.Surfaces[1].Surface;
        AssertPoints([surface.P1, surface.P2, surface.P3, surface.P4, surface.force],
            (120.65, 148.3852), (120.65, 98.3852), (133.35, 98.3852), (133.35, 148.3852), (0, -7));
        // The corner surface pushes as hard as the side one, but diagonally: 7 / √2 = 4.9497 on
        // each axis.
        AssertPoints([table.Surfaces[0].Surface.P1, table.Surfaces[0].Surface.force], (-16.8659, 133.5314), (4.9497, -4.9497));
    }

    [Fact]
    public void BodiesLieOnTheirLayers()
    {
        var table = PoolTable.NineBall(new Random(1));

        Assert.All(table.Balls, b => Assert.Equal([1], b.Ball.layerList));
        // The three slices cover cushions 0 to 17, 18 to 41 and 42 to 59. A cushion inserted in
        // between shifts these groups and the indices used in the test above.
        Assert.All(table.Cushions[..18], c => Assert.Equal([1], c.Segment.layerList));
        Assert.All(table.Cushions[18..42], c => Assert.Equal([1, 0], c.Segment.layerList));
        Assert.All(table.Cushions[42..], c => Assert.Equal([-1, 0], c.Segment.layerList));
        Assert.All(table.Pockets, p => Assert.Equal([1], p.hole.layerList));
        Assert.All(table.Surfaces, s => Assert.Equal([0], s.Surface.layerList));
    }

    [Fact]
    public void TheCaramboleTableHasThreeBallsAndNoPockets()
    {
        var table = PoolTable.Carambole();

        Assert.Equal([new(63.5, 78.7), new(63.5, 63.5), new(190.5, 63.5)], table.Balls.Select(b => b.Ball.pos));
        Assert.Equal((4, 0, 0), (table.Cushions.Count, table.Pockets.Count, table.Surfaces.Count));
        Assert.Equal([new(0, 0), new(0, 127), new(254, 127), new(254, 0)], table.Cushions.Select(c => c.Segment.P1));
    }

    [Fact]
    public void RacksKeepTheRulesAndDiffer()
    {
        var racks = new HashSet<string>();
        for (int seed = 0; seed < 50; seed++)
        {
            var eight = PoolTable.EightBall(new Random(seed)).Balls;
            // Column and row count steps from the foot spot along x and y, so (4, -4) lies about
            // 26.94 further along x and 15.25 lower in y.
            AssertNear(eight[8], 2, 0);
            AssertNear(eight[3], 4, -4);
            AssertNear(eight[12], 4, 4);
            Assert.Single(eight, b => b.Ball.pos.Equals(new Vec2(190.5, 63.5)));
            var nine = PoolTable.NineBall(new Random(seed)).Balls;
            Assert.Equal(new Vec2(190.5, 63.5), nine[1].Ball.pos);
            AssertNear(nine[9], 2, 0);
            // Sorting by x turns a rack into a comparable text; more than 40 of the 50 seeds must
            // give different ones.
            racks.Add(string.Join(' ', eight.OrderBy(b => b.Ball.pos.x).Select(b => b.number)));
        }
        Assert.True(racks.Count > 40);

        // A ball may be moved by a hundredth of its way from the foot spot.
        static void AssertNear(PoolBall ball, int column, int row)
        {
            var way = new Vec2(190.5, 63.5).Distance(ball.Ball.pos);
            // The tolerances leave room for that shift: in column 4 it is at most about 0.27 along
            // x, in row 4 about 0.15 along y.
            Assert.Equal(column * 6.7351, way.x, 0.3);
            Assert.Equal(row * 3.8115, way.y, 0.2);
        }
    }

    /// <summary>
    /// The numbers sit on the borders between the types, where a wrong comparison would show.
    /// </summary>
    [Theory]
    [InlineData(0, "white")]
    [InlineData(1, "solid")]
    [InlineData(7, "solid")]
    [InlineData(8, "black")]
    [InlineData(9, "striped")]
    [InlineData(15, "striped")]
    public void ABallsNumberTellsItsType(int number, string type) =>
        Assert.Equal(type, new PoolBall(new Ball()) { number = number }.type);

    static void AssertSegment(PoolTable table, int number, double fromX, double fromY, double toX, double toY)
    {
        var segment = table.Cushions[number].Segment;
        AssertPoints([segment.P1, segment.P2], (fromX, fromY), (toX, toY));
    }

    static void AssertPoints(IEnumerable<Vec2> actual, params (double X, double Y)[] expected) =>
        Assert.Equal(expected, actual.Select(p => (Math.Round(p.x, 4), Math.Round(p.y, 4))));
}
