namespace Zorvanta.Physics;

public sealed class Ball : Circle
{
    /// <summary>
    /// Rolling spin in radians a second, its components crossed: the contact point slides over the cloth at
    /// (vel.x − radius · spin.y, vel.y − radius · spin.x), which is zero for a rolling ball.
    /// </summary>
    public Vec2 spin { get; set; } = new();

    /// <summary>Side spin given by the shot; the next cushion turns it into a kick along itself.</summary>
    public double spinRotation { get; set; }

    /// <summary>Rotation around the vertical axis. It is only shown and doesn't affect the ball's path.</summary>
    public double viewRotation { get; set; }

    /// <summary>Also true for a ball that only turns on the spot.</summary>
    public override bool isMoving() =>
        base.isMoving() || spin.x != 0 || spin.y != 0 || spinRotation != 0 || viewRotation != 0;

    public Ball Clone() => new()
    {
        layerList = layerList,
        vel = vel.Clone(),
        pos = pos.Clone(),
        radius = radius,
        spin = spin.Clone(),
        spinRotation = spinRotation,
        viewRotation = viewRotation,
    };
}
