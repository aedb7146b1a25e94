namespace Zorvanta.Physics;

/// <summary>
/// Divides the table into 3 × 3 cells to skip cushions that a ball can't reach. A long cushion is checked only for balls in the
/// cells beside it that don't move away from it, a pocket only for balls in its own cell or column, and the parts under the table
/// only for fallen balls.
/// </summary>
public sealed class CollisionCache
{
    // Two jaws and four walls each.
    static readonly ulong TopLeftPocket = Segments(7, 8, 18, 19, 20, 21);
    static readonly ulong TopMiddlePocket = Segments(9, 10, 22, 23, 24, 25);
    static readonly ulong TopRightPocket = Segments(11, 12, 26, 27, 28, 29);
    static readonly ulong BottomRightPocket = Segments(13, 14, 30, 31, 32, 33);
    static readonly ulong BottomMiddlePocket = Segments(15, 16, 34, 35, 36, 37);
    static readonly ulong BottomLeftPocket = Segments(6, 17, 38, 39, 40, 41);
    static readonly ulong UnderTable = Segments([.. Enumerable.Range(42, 18)]);

    readonly Box midTable;
    readonly double cacheMinX, cacheMaxX, cacheMinY, cacheMaxY;

    public CollisionCache()
    {
        var config = new PoolTableConfig();
        // The pockets' centres lie outside the playing surface.
        double reach = config.pocketRadius;
        midTable = new Box(reach, reach, config.tableWidth - reach, config.tableHeight - reach);
        cacheMinX = (double)config.tableWidth / 3;
        cacheMaxX = config.tableWidth * 0.6666666666666666;
        cacheMinY = (double)config.tableHeight / 3;
        cacheMaxY = config.tableHeight * 0.6666666666666666;
    }

    /// <summary>Whether the segment's end points can be hit too.</summary>
    public bool ValidateBordersInteraction(int segmentIndex) => segmentIndex < 17;

    /// <summary>Whether a ball on the cloth stays out of reach of every cushion and pocket.</summary>
    internal bool IsInMidTable(Ball ball, in Box path) => midTable.Holds(path) && ball.layerList is [Body.DEFAULT_LAYER];

    /// <summary>The numbers of all segments to try for a ball, as the bits that are set.</summary>
    public ulong GetReachableSegments(Ball body)
    {
        var pos = body.pos;
        var vel = body.vel;
        bool left = !(pos.x > cacheMinX);
        bool right = !(pos.x < cacheMaxX);
        ulong reachable = body.layerList[0] == Body.DEFAULT_LAYER ? 0 : UnderTable;
        if (left && !(vel.x > 0)) reachable |= Segments(0);
        if (right && !(vel.x < 0)) reachable |= Segments(3);
        if (!(pos.y < cacheMaxY))
        {
            reachable |= TopMiddlePocket | (left ? TopLeftPocket : 0) | (right ? TopRightPocket : 0);
            if (!(vel.y < 0)) reachable |= (pos.x > cacheMaxX ? 0 : Segments(1)) | (pos.x < cacheMinX ? 0 : Segments(2));
        }
        if (!(pos.y > cacheMinY))
        {
            reachable |= BottomMiddlePocket | (left ? BottomLeftPocket : 0) | (right ? BottomRightPocket : 0);
            if (!(vel.y > 0)) reachable |= (pos.x < cacheMinX ? 0 : Segments(4)) | (pos.x > cacheMaxX ? 0 : Segments(5));
        }
        return reachable;
    }

    static ulong Segments(params ReadOnlySpan<int> numbers)
    {
        ulong bits = 0UL;
        foreach (int number in numbers) bits |= 1UL << number;
        return bits;
    }
}
