namespace Zorvanta.Physics.Tests;

/// <summary>Short ways to create balls and to move them.</summary>
static class World
{
    public const double Radius = 3.85;

    public static Ball Ball(
        double x = 0, double y = 0, double velX = 0, double velY = 0, double spinX = 0, double spinY = 0,
        double radius = Radius) =>
        new() { pos = new(x, y), vel = new(velX, velY), spin = new(spinX, spinY), radius = radius };

    /// <summary>Moves the ball on the cloth for a number of steps, and returns it.</summary>
    public static Ball Stepped(Ball ball, int steps = 1)
    {
        var motion = new MotionManager(new PhysicConfig());
        for (int i = 0; i < steps; i++) motion.UpdateVelocity(ball);
        return ball;
    }

    /// <summary>Lets the engine apply one contact and returns it, with its force.</summary>
    public static Collision React(Collision collision)
    {
        new ReactionManager(new PhysicConfig()).ApplyReactions([collision]);
        return collision;
    }

    /// <summary>Returns the first contacts within the given time.</summary>
    public static List<Collision> Predict(double seconds, Ball[] balls, Segment[]? segments = null, Hole[]? holes = null) =>
        new CollisionManager(new PhysicConfig()).PredictFirstCollision(balls, segments ?? [], [], holes ?? [], seconds, false);
}
