/*
 * Describes a cushion as two end points, the infinite line through them and the bounding box that
 * limits that line to the cushion.
 */
namespace Zorvanta.Physics;

/// <summary>A cushion between two end points.</summary>
public interface ISegment : IBody
{
    Vec2 P1 { get; set; }
    Vec2 P2 { get; set; }
    ILine line { get; set; }
    double minX { get; set; }
    double maxX { get; set; }
    double minY { get; set; }
    double maxY { get; set; }
    void SetPoints(Vec2 P1, Vec2 P2);
    void SetAttenuation(double normalAttenuation, double globalAttenuation);
    bool IsPointOnSegment(Vec2 point);
}
