namespace Zorvanta.Physics;

/// <summary>
/// Cuts the table into three by three cells. A long cushion is tried only from the cells beside it and not by a ball
/// that leaves it, a pocket only from its own cell or column, and what lies under the table only by fallen balls.
/// </summary>
public sealed class CollisionCache : ICollisionCache
{
    readonly double cacheMinX, cacheMaxX, cacheMinY, cacheMaxY;

    public CollisionCache()
    {
        var config = new PoolTableConfig();
        cacheMinX = (double)config.tableWidth / 3;
        cacheMaxX = config.tableWidth * 0.6666666666666666;
        cacheMinY = (double)config.tableHeight / 3;
        cacheMaxY = config.tableHeight * 0.6666666666666666;
    }

    public bool ValidateSegmentInteraction(IBall body, int segmentIndex)
    {
        var pos = body.pos;
        var vel = body.vel;
        var left = !(pos.x > cacheMinX);
        var right = !(pos.x < cacheMaxX);
        var bottom = !(pos.y > cacheMinY);
        var top = !(pos.y < cacheMaxY);
        return segmentIndex switch
        {
            0 => left && !(vel.x > 0),
            1 => top && !(pos.x > cacheMaxX) && !(vel.y < 0),
            2 => top && !(pos.x < cacheMinX) && !(vel.y < 0),
            3 => right && !(vel.x < 0),
            4 => bottom && !(pos.x < cacheMinX) && !(vel.y > 0),
            5 => bottom && !(pos.x > cacheMaxX) && !(vel.y > 0),
            6 or 17 or (>= 38 and <= 41) => left && bottom,
            7 or 8 or (>= 18 and <= 21) => left && top,
            9 or 10 or (>= 22 and <= 25) => top,
            11 or 12 or (>= 26 and <= 29) => right && top,
            13 or 14 or (>= 30 and <= 33) => right && bottom,
            15 or 16 or (>= 34 and <= 37) => bottom,
            _ => body.layerList[0] != Body.DEFAULT_LAYER,
        };
    }

    public bool ValidateBordersInteraction(int segmentIndex) => segmentIndex < 17;
}
