namespace Zorvanta.Physics;

public sealed class Line : Body, ILine
{
    public Line(Vec2 normalVector, Vec2 point, double normalAttenuation, double globalAttenuation)
    {
        NormalAttenuation = normalAttenuation;
        GlobalAttenuation = globalAttenuation;
        Place(normalVector, point);
    }

    public Line(double P1x, double P1y, double P2x, double P2y, double normalAttenuation, double globalAttenuation)
        : this(new Vec2(P2x - P1x, P2y - P1y), new Vec2(P1x, P1y), normalAttenuation, globalAttenuation)
    {
    }

    public ILineEquation lineEquation { get; set; } = new LineEquation();
    public Vec2 refPoint { get; set; } = new();
    public Vec2 normalVector { get; set; } = new();
    public Vec2 orthogonalVector { get; set; } = new();
    public double NormalAttenuation { get; }
    public double GlobalAttenuation { get; }

    /// <summary>Moves the line through the point, along the direction.</summary>
    public void Place(Vec2 direction, Vec2 point)
    {
        point.Clone(refPoint);
        // Normalised twice: the second pass can change the last bit, and every machine must see the same one.
        direction.Unit(normalVector).Unit(normalVector).Orthogonal(orthogonalVector);
        lineEquation.A = normalVector.y;
        lineEquation.B = -normalVector.x;
        lineEquation.C = normalVector.x * point.y - point.x * normalVector.y;
    }

    public double getY(double x) => (-lineEquation.C - lineEquation.A * x) / lineEquation.B;

    public Vec2 Intersection(ILine line)
    {
        var (a1, b1, c1) = (lineEquation.A, lineEquation.B, lineEquation.C);
        var (a2, b2, c2) = (line.lineEquation.A, line.lineEquation.B, line.lineEquation.C);
        return new Vec2((c1 * b2 - b1 * c2) / (b1 * a2 - a1 * b2), (c1 * a2 - a1 * c2) / (a1 * b2 - b1 * a2));
    }

    public double DistanceModuleToPoint(Vec2 point) => Math.Abs(DistanceScalarToPoint(point));

    public double DistanceScalarToPoint(Vec2 point) => DistanceScalarToPoint(point.x, point.y);

    public double DistanceScalarToPoint(double x, double y) =>
        orthogonalVector.x * (refPoint.x - x) + orthogonalVector.y * (refPoint.y - y);
}
