namespace Zorvanta.Physics;

/// <summary>An infinite line with the attenuations of the cushion it belongs to.</summary>
public sealed class Line
{
    public Line(Vec2 normalVector, Vec2 point, double normalAttenuation, double globalAttenuation)
    {
        NormalAttenuation = normalAttenuation;
        GlobalAttenuation = globalAttenuation;
        Place(normalVector, point);
    }

    public Line(double p1x, double p1y, double p2x, double p2y, double normalAttenuation, double globalAttenuation)
        : this(new Vec2(p2x - p1x, p2y - p1y), new Vec2(p1x, p1y), normalAttenuation, globalAttenuation) { }

    /// <summary>The line is A·x + B·y + C = 0.</summary>
    public double A { get; private set; }
    public double B { get; private set; }
    public double C { get; private set; }

    public Vec2 refPoint { get; } = new();

    /// <summary>The unit vector along the line.</summary>
    public Vec2 normalVector { get; } = new();

    /// <summary>The unit vector across the line, a quarter turn left of <see cref="normalVector"/>.</summary>
    public Vec2 orthogonalVector { get; } = new();

    public double NormalAttenuation { get; }
    public double GlobalAttenuation { get; }

    /// <summary>Moves the line through the point, along the direction.</summary>
    public void Place(Vec2 direction, Vec2 point)
    {
        point.Clone(refPoint);
        // Normalised twice: the second pass can change the last bit, and every machine must see the same one.
        direction.Unit(normalVector).Unit(normalVector).Orthogonal(orthogonalVector);
        A = normalVector.y;
        B = -normalVector.x;
        C = normalVector.x * point.y - point.x * normalVector.y;
    }

    public Vec2 Intersection(Line line)
    {
        var (a, b, c) = (line.A, line.B, line.C);
        return new Vec2((C * b - B * c) / (B * a - A * b), (C * a - A * c) / (A * b - B * a));
    }

    public double DistanceModuleToPoint(Vec2 point) => Math.Abs(DistanceScalarToPoint(point));

    /// <summary>The signed distance, positive on the side that <see cref="orthogonalVector"/> points away from.</summary>
    public double DistanceScalarToPoint(Vec2 point) => DistanceScalarToPoint(point.x, point.y);

    public double DistanceScalarToPoint(double x, double y) =>
        orthogonalVector.x * (refPoint.x - x) + orthogonalVector.y * (refPoint.y - y);
}
