namespace Zorvanta.Physics;

/// <summary>
/// The outer opening of a pocket, between the far ends of its two jaws. Pockets go round the table from the corner
/// (0, height); those in the middle of the long sides are numbers 1 and 4.
/// </summary>
sealed class PocketMouth
{
    /// <param name="table">The table's dimensions.</param>
    /// <param name="number">The pocket, 0 to 5.</param>
    /// <param name="middleMinX">Where a middle pocket's mouth begins along x.</param>
    /// <param name="middleMaxX">Where it ends.</param>
    public PocketMouth(PoolTableConfig table, int number, double middleMinX, double middleMaxX)
    {
        // Sums of two dimensions are rounded to single precision, like the dimensions themselves.
        double left = -table.cushionWidth;
        double right = table.tableWidth + table.cushionWidth;
        double bottom = -table.cushionWidth;
        double top = table.tableHeight + table.cushionWidth;
        double nearLeft = table.cornerPocketMin;
        double nearRight = table.tableWidth - table.cornerPocketMin;
        double nearBottom = table.cornerPocketMin;
        double nearTop = table.tableHeight - table.cornerPocketMin;

        (Start, End) = number switch
        {
            0 => (new Vec2(left, nearTop), new Vec2(nearLeft, top)),
            1 => (new Vec2(middleMinX, top), new Vec2(middleMaxX, top)),
            2 => (new Vec2(nearRight, top), new Vec2(right, nearTop)),
            3 => (new Vec2(right, nearBottom), new Vec2(nearRight, bottom)),
            4 => (new Vec2(middleMaxX, bottom), new Vec2(middleMinX, bottom)),
            5 => (new Vec2(nearLeft, bottom), new Vec2(left, nearBottom)),
            _ => throw new ArgumentOutOfRangeException(nameof(number)),
        };
        IsMiddle = number is 1 or 4;

        var half = Start.Distance(End);
        half.Div(2);
        Middle = Start.Clone();
        Middle.Add(half);
        Outward = half.Orthogonal().Unit();
    }

    public Vec2 Start { get; }
    public Vec2 End { get; }
    public Vec2 Middle { get; }

    /// <summary>The unit vector away from the playing surface.</summary>
    public Vec2 Outward { get; }

    public bool IsMiddle { get; }

    /// <summary>The point at a distance outward from another.</summary>
    public Vec2 Beyond(Vec2 point, double distance)
    {
        var beyond = Outward.Clone();
        beyond.Dot(distance);
        beyond.Add(point);
        return beyond;
    }
}
