namespace Zorvanta.Physics;

/// <summary>The line A·x + B·y + C = 0.</summary>
public interface ILineEquation
{
    double A { get; set; }
    double B { get; set; }
    double C { get; set; }
}
