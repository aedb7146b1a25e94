/*
 * Models a cushion as a line limited by a bounding box. Both are derived from the end points in
 * SetPoints, so changing P1 or P2 in place would leave them stale.
 */
using System.Diagnostics.CodeAnalysis;

namespace Zorvanta.Physics;

/// <summary>A cushion between two end points.</summary>
public sealed class Segment : Body
{
    double normalAttenuation;
    double globalAttenuation;

    public Segment(Vec2 p1, Vec2 p2, double normalAttenuation, double globalAttenuation)
    {
        this.normalAttenuation = normalAttenuation;
        this.globalAttenuation = globalAttenuation;
        // Comes last because it copies both attenuations into the new line.
        SetPoints(p1, p2);
    }

    public Vec2 P1 { get; private set; }
    public Vec2 P2 { get; private set; }
    public Line line { get; private set; }
    public double minX { get; private set; }
    public double maxX { get; private set; }
    public double minY { get; private set; }
    public double maxY { get; private set; }
    internal Box Box { get; private set; }

    [MemberNotNull(nameof(P1), nameof(P2), nameof(line))]
    public void SetPoints(Vec2 p1, Vec2 p2)
    {
        // Vec2 is mutable, so copies keep the caller's later changes out.
        P1 = p1.Clone();
        P2 = p2.Clone();
        // Runs from P1 to P2; swapping them flips the sign of the line's distances.
        line = new Line(P1.x, P1.y, P2.x, P2.y, normalAttenuation, globalAttenuation);
        minX = Math.Min(P1.x, P2.x);
        maxX = Math.Max(P1.x, P2.x);
        minY = Math.Min(P1.y, P2.y);
        maxY = Math.Max(P1.y, P2.y);
        Box = new Box(minX, minY, maxX, maxY);
    }

    public void SetAttenuation(double normalAttenuation, double globalAttenuation)
    {
        this.normalAttenuation = normalAttenuation;
        this.globalAttenuation = globalAttenuation;
        // A line's attenuations are read-only, so a new one is built.
        SetPoints(P1, P2);
    }

    /// <summary>
    /// The box rejects points beyond the ends: for (0, 0) to (10, 10), (12, 12) has distance 0 but
    /// fails.
    /// </summary>
    public bool IsPointOnSegment(Vec2 point) =>
        minX <= point.x && point.x <= maxX && minY <= point.y && point.y <= maxY
        && line.DistanceModuleToPoint(point) <= PhysicConfig.EPSILON;

    public override string ToString() => $"[Segment: P1={P1}, P2={P2}]";
}
