using System.Runtime.Intrinsics;

namespace Zorvanta.Physics;

/// <summary>
/// The area that a body covers, now or along its path. Bodies whose boxes don't overlap can't meet. This makes the exact
/// prediction unnecessary for most of them, without changing the result.
/// </summary>
readonly struct Box(double minX, double minY, double maxX, double maxY)
{
    /// <summary>Added on every side of a path, in centimetres: far more than a prediction can be off by.</summary>
    const double Margin = 0.1;

    // Half of the values are negated, so that a single comparison checks all four borders.
    readonly Vector256<double> near = Vector256.Create(minX, minY, -maxX, -maxY);
    readonly Vector256<double> far = Vector256.Create(maxX, maxY, -minX, -minY);

    public static Box AroundPath(Ball ball, double seconds)
    {
        var (x, y) = (ball.pos.x, ball.pos.y);
        var (endX, endY) = (x + ball.vel.x * seconds, y + ball.vel.y * seconds);
        double border = ball.radius + Margin;
        return new Box(
            Math.Min(x, endX) - border, Math.Min(y, endY) - border, Math.Max(x, endX) + border, Math.Max(y, endY) + border);
    }

    /// <summary>
    /// All places that a ball may come to in many steps, if it touches nothing. The cloth slows it down and draws its speed
    /// and that of its surface towards each other, so it never gets faster than either.
    /// </summary>
    public static Box AroundRoll(Ball ball, double seconds)
    {
        var (pos, vel) = (ball.pos, ball.vel);
        var (rollX, rollY) = (ball.radius * ball.spin.y, ball.radius * ball.spin.x);
        double border = ball.radius + Margin;
        return new Box(
            pos.x + Math.Min(0, Math.Min(vel.x, rollX)) * seconds - border,
            pos.y + Math.Min(0, Math.Min(vel.y, rollY)) * seconds - border,
            pos.x + Math.Max(0, Math.Max(vel.x, rollX)) * seconds + border,
            pos.y + Math.Max(0, Math.Max(vel.y, rollY)) * seconds + border);
    }

    public static Box Around(Hole hole)
    {
        var (pos, radius) = (hole.pos, hole.radius);
        return new Box(pos.x - radius, pos.y - radius, pos.x + radius, pos.y + radius);
    }

    /// <summary>False when in doubt, since the borders of an infinite path may be NaN.</summary>
    public bool IsApartFrom(in Box other) => Vector256.GreaterThanAny(near, other.far);

    /// <summary>Whether the other box lies wholly within this one.</summary>
    public bool Holds(in Box other) => Vector256.LessThanAll(near, other.near);
}
