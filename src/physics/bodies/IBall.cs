namespace Zorvanta.Physics;

public interface IBall : ICircle
{
    /// <summary>
    /// Rolling spin in radians a second, its components crossed: the contact point slides over the cloth at
    /// (vel.x − radius · spin.y, vel.y − radius · spin.x), which is zero for a rolling ball.
    /// </summary>
    Vec2 spin { get; set; }

    /// <summary>Side spin given by the shot; the next cushion turns it into a kick along itself.</summary>
    double spinRotation { get; set; }

    /// <summary>Turning about the upright axis, for the eye only.</summary>
    double viewRotation { get; set; }

    IBall Clone();
}
