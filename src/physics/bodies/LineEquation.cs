/*
 * Holds the three coefficients as plain values, without normalising or checking them.
 */
namespace Zorvanta.Physics;

public sealed class LineEquation : ILineEquation
{
    public double A { get; set; }
    public double B { get; set; }
    public double C { get; set; }
}
