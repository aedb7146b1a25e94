namespace Zorvanta.Physics;

public sealed class Hole : DynamicBody, IHole
{
    public double radius { get; set; } = 1;
}
