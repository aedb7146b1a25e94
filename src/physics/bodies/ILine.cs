namespace Zorvanta.Physics;

/// <summary>An infinite line with the attenuations of the cushion it belongs to.</summary>
public interface ILine : IBody
{
    ILineEquation lineEquation { get; set; }
    Vec2 refPoint { get; set; }

    /// <summary>The unit vector along the line.</summary>
    Vec2 normalVector { get; set; }

    /// <summary>The unit vector across the line, a quarter turn left of <see cref="normalVector"/>.</summary>
    Vec2 orthogonalVector { get; set; }

    double getY(double x);
    Vec2 Intersection(ILine line);
    double DistanceModuleToPoint(Vec2 point);

    /// <summary>The signed distance, positive on the side that <see cref="orthogonalVector"/> points away from.</summary>
    double DistanceScalarToPoint(Vec2 point);

    double DistanceScalarToPoint(double x, double y);

    double NormalAttenuation { get; }
    double GlobalAttenuation { get; }
}
