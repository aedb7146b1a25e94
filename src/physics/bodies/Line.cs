namespace Zorvanta.Physics;

public sealed class Line : Body, ILine
{
    readonly Vec2 cachedDistanceScalarToPoint = new();

    public Line(Vec2 normalVector, Vec2 point, double normalAttenuation, double globalAttenuation)
    {
        NormalAttenuation = normalAttenuation;
        GlobalAttenuation = globalAttenuation;
        refPoint = point.Clone();
        // Normalised twice: the second pass can change the last bit, and every machine must see the same one.
        this.normalVector = normalVector.Unit().Unit();
        orthogonalVector = this.normalVector.Orthogonal();
        lineEquation = new LineEquation
        {
            A = this.normalVector.y,
            B = -this.normalVector.x,
            C = this.normalVector.x * point.y - point.x * this.normalVector.y,
        };
    }

    public Line(double P1x, double P1y, double P2x, double P2y, double normalAttenuation, double globalAttenuation)
        : this(new Vec2(P2x - P1x, P2y - P1y), new Vec2(P1x, P1y), normalAttenuation, globalAttenuation)
    {
    }

    public ILineEquation lineEquation { get; set; }
    public Vec2 refPoint { get; set; }
    public Vec2 normalVector { get; set; }
    public Vec2 orthogonalVector { get; set; }
    public double NormalAttenuation { get; }
    public double GlobalAttenuation { get; }

    public double getY(double x) => (-lineEquation.C - lineEquation.A * x) / lineEquation.B;

    public Vec2 Intersection(ILine line)
    {
        var (a1, b1, c1) = (lineEquation.A, lineEquation.B, lineEquation.C);
        var (a2, b2, c2) = (line.lineEquation.A, line.lineEquation.B, line.lineEquation.C);
        return new Vec2((c1 * b2 - b1 * c2) / (b1 * a2 - a1 * b2), (c1 * a2 - a1 * c2) / (a1 * b2 - b1 * a2));
    }

    public double DistanceModuleToPoint(Vec2 point) => Math.Abs(DistanceScalarToPoint(point));

    public double DistanceScalarToPoint(Vec2 point) =>
        orthogonalVector.DotProduct(point.Distance(refPoint, cachedDistanceScalarToPoint));
}
