namespace Zorvanta.Physics;

public sealed class Ball : DynamicBody, IBall
{
    public double radius { get; set; } = 1;
    public Vec2 spin { get; set; } = new();
    public double spinRotation { get; set; }
    public double viewRotation { get; set; }

    /// <summary>A ball that only turns is moving too.</summary>
    public override bool isMoving() =>
        base.isMoving() || spin.x != 0 || spin.y != 0 || spinRotation != 0 || viewRotation != 0;

    public IBall Clone() => new Ball
    {
        layerList = [.. layerList],
        vel = vel.Clone(),
        pos = pos.Clone(),
        radius = radius,
        spin = spin.Clone(),
        spinRotation = spinRotation,
        viewRotation = viewRotation,
    };
}
