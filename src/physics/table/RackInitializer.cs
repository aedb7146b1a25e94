namespace Zorvanta.Physics;

/// <summary>
/// Racks the balls of a game with pockets on the foot spot. The order of the balls is decided once, at random. Whenever the balls
/// are placed, each is also shifted at random by up to 1 % of its distance from the foot spot, so that no two breaks are the
/// same.
/// </summary>
public abstract class RackInitializer : PoolBallInitializer
{
    const float SquareRootOf3 = 1.7320508f;

    /// <summary>Columns are slightly apart and the balls of a column slightly overlap, which makes a tight rack.</summary>
    const float ColumnSpread = 1.01f;
    const float RowSpread = 0.99f;

    readonly Random random;
    readonly (int Column, int Row)[] rack;
    readonly int[] initBallPosition;

    /// <param name="tableConfig">The table's dimensions.</param>
    /// <param name="random">Decides the order and the shifts of the balls.</param>
    /// <param name="rack">Each position's column, away from the head, and its row in half balls from the middle.</param>
    /// <param name="fixedPositions">Balls that always lie on the same position.</param>
    protected RackInitializer(
        PoolTableConfig tableConfig, Random random, (int Column, int Row)[] rack,
        params (int Ball, int Position)[] fixedPositions)
        : base(tableConfig)
    {
        this.random = random;
        this.rack = rack;
        initBallPosition = new int[rack.Length];
        Array.Fill(initBallPosition, -1);
        foreach (var (ball, position) in fixedPositions) initBallPosition[ball - 1] = position;
        for (int i = 0; i < initBallPosition.Length; i++)
        {
            if (initBallPosition[i] < 0) initBallPosition[i] = DrawFreePosition();
        }
    }

    protected override Vec2 GetPosition(int number)
    {
        if (number == PoolBall.WHITE_NUMBER) return GetHeadSpot();
        var (column, row) = rack[initBallPosition[number - 1]];
        float radius = TableConfig.ballRadius;
        float x = column * SquareRootOf3 * radius * ColumnSpread;
        float y = radius * row * RowSpread;
        x += x * DrawShift();
        y += y * DrawShift();
        var position = GetFootSpot();
        position.Add(new Vec2(x, y));
        return position;
    }

    int DrawFreePosition()
    {
        int position;
        do
            position = random.Next(rack.Length);
        while (initBallPosition.Contains(position));
        return position;
    }

    float DrawShift() => (random.Next(201) - 100) / 10000f;
}
