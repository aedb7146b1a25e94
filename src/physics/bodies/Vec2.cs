namespace Zorvanta.Physics;

/// <summary>
/// A mutable vector of doubles. It is shared by reference, so an object that holds a ball's position follows the ball. Operations
/// without a target change this vector or create a new one; those with a target write into it and return it.
/// </summary>
public sealed class Vec2
{
    const double RadiansToDegrees = 57.29577951308232;

    // Length and unit vector last computed, each with the components they belong to: writing x or y needs no reset.
    double lengthKeyX, lengthKeyY, length;
    double unitKeyX, unitKeyY, unitX, unitY;

    public Vec2() { }

    public Vec2(double x, double y)
    {
        this.x = x;
        this.y = y;
    }

    public double x { get; set; }
    public double y { get; set; }

    public void SetValues(double x, double y)
    {
        this.x = x;
        this.y = y;
    }

    /// <summary>The length.</summary>
    public double Module()
    {
        if (x == lengthKeyX && y == lengthKeyY) return length;
        lengthKeyX = x;
        lengthKeyY = y;
        return length = Math.Sqrt(x * x + y * y);
    }

    public Vec2 Unit() => Unit(new Vec2());

    /// <summary>The unit vector. A zero vector has none: (0, 0) if it never had a direction, otherwise not a number.</summary>
    public Vec2 Unit(Vec2 vectorToBeSetted)
    {
        if (x != unitKeyX || y != unitKeyY)
        {
            double module = Module();
            unitX = x / module;
            unitY = y / module;
            unitKeyX = x;
            unitKeyY = y;
        }
        vectorToBeSetted.SetValues(unitX, unitY);
        return vectorToBeSetted;
    }

    /// <summary>Sets the length and keeps the direction. A negative length reverses the vector.</summary>
    public void SetModule(double newModule)
    {
        Unit(this);
        Dot(newModule);
    }

    public double DotProduct(Vec2 vector) => x * vector.x + y * vector.y;

    /// <summary>The vector from this point to <paramref name="pointEnd"/>.</summary>
    public Vec2 Distance(Vec2 pointEnd) => Distance(pointEnd, new Vec2());

    public Vec2 Distance(Vec2 pointEnd, Vec2 vectorToBeSetted)
    {
        vectorToBeSetted.SetValues(pointEnd.x - x, pointEnd.y - y);
        return vectorToBeSetted;
    }

    public Vec2 Clone() => new(x, y);

    public Vec2 Clone(Vec2 vectorToBeSetted)
    {
        vectorToBeSetted.SetValues(x, y);
        return vectorToBeSetted;
    }

    public Vec2 Inverse(Vec2 vectorToBeSetted)
    {
        vectorToBeSetted.SetValues(-x, -y);
        return vectorToBeSetted;
    }

    /// <summary>This vector turned left by 90°.</summary>
    public Vec2 Orthogonal() => new(-y, x);

    public Vec2 Orthogonal(Vec2 vectorToBeSetted)
    {
        vectorToBeSetted.SetValues(-y, x);
        return vectorToBeSetted;
    }

    public void Add(Vec2 vector) => SetValues(x + vector.x, y + vector.y);

    public void Sub(Vec2 vector) => SetValues(x - vector.x, y - vector.y);

    /// <summary>Multiplies both components in place.</summary>
    public void Dot(double number) => SetValues(x * number, y * number);

    /// <summary>Divides both components in place.</summary>
    public void Div(double number) => SetValues(x / number, y / number);

    /// <summary>The angle to the x axis in radians, in (−π, π].</summary>
    public double Angle() => Exact.Atan2(y, x);

    public double DegAngle() => Angle() * RadiansToDegrees;

    public override string ToString() => $"[Vec2: x={x}, y={y}]";

    public override bool Equals(object? obj) => obj is Vec2 other && x == other.x && y == other.y;

    public override int GetHashCode() => HashCode.Combine(x, y);
}
