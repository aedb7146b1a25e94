using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>A shot off one of the rails.</summary>
public sealed class BankShot
{
    readonly bool isVertical;

    /// <summary>The line on which the balls' centres turn back, a radius in front of the cushion.</summary>
    readonly Segment contactLine;

    public BankShot(Segment rail, PoolTableConfig table)
    {
        isVertical = rail.line.normalVector.x == 0;
        var inwards = isVertical
            ? new Vec2(rail.P1.x > table.tableWidth / 2 ? -table.ballRadius : table.ballRadius, 0)
            : new Vec2(0, rail.P1.y > table.tableHeight / 2 ? -table.ballRadius : table.ballRadius);
        contactLine = new Segment(rail.P1, rail.P2, 0, 0);
        contactLine.P1.Add(inwards);
        contactLine.P2.Add(inwards);
        contactLine.SetPoints(contactLine.P1, contactLine.P2);
    }

    /// <summary>Where a ball has to meet the rail to go on to the target; null when that is not on the rail.</summary>
    public Vec2? GetBoundPoint(Vec2 from, Vec2 target)
    {
        // The path over the rail is as long as the straight one to the target's mirror image behind the rail.
        double x = contactLine.P1.x, y = contactLine.P1.y;
        var way = from.Distance(isVertical ? new Vec2(2 * x - target.x, target.y) : new Vec2(target.x, 2 * y - target.y));
        var point = isVertical
            ? new Vec2(x, from.y + (x - from.x) / way.x * way.y)
            : new Vec2(from.x + (y - from.y) / way.y * way.x, y);
        return contactLine.IsPointOnSegment(point) ? point : null;
    }
}
