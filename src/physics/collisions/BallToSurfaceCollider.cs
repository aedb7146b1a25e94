/*
 * Reports a contact at time 0 while a ball's centre is on a four-cornered surface of a shared
 * layer; nothing is predicted ahead.
 */
namespace Zorvanta.Physics;

public static class BallToSurfaceCollider
{
    public static Collision? GetCollision(Ball ball, Surface surface, double maxTimeInterval) =>
        ball.HasSharedLayer(surface) && 0 <= maxTimeInterval && IsBallOnSurface(ball, surface)
            ? Collision.CreateSurfaceCollision(ball, surface, 0)
            : null;

    /// <summary>
    /// The diagonal from P1 to P3 splits the surface, so the corners must follow each other around
    /// its outline.
    /// </summary>
    static bool IsBallOnSurface(Ball ball, Surface surface) =>
        IsPointInTriangle(ball.pos, surface.P1, surface.P2, surface.P3)
        || IsPointInTriangle(ball.pos, surface.P3, surface.P4, surface.P1);

    static bool IsPointInTriangle(Vec2 point, Vec2 v1, Vec2 v2, Vec2 v3)
    {
        // Inside means the same side of all three edges, in either winding.
        bool side = Sign(point, v1, v2) <= 0;
        return side == Sign(point, v2, v3) <= 0 && side == Sign(point, v3, v1) <= 0;
    }

    /// <summary>On which side of the line from p3 to p2 the point p1 lies.</summary>
    static double Sign(Vec2 p1, Vec2 p2, Vec2 p3) => (p1.x - p3.x) * (p2.y - p3.y) - (p2.x - p3.x) * (p1.y - p3.y);
}
