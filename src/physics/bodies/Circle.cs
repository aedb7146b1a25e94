/*
 * Adds a radius, 1 until set, that balls and holes share.
 */
namespace Zorvanta.Physics;

public abstract class Circle : DynamicBody
{
    public double radius { get; set; } = 1;
}
