namespace Zorvanta.Physics.Tests;

/// <summary>Short ways to put balls on the cloth.</summary>
static class World
{
    public const double Radius = 3.85;

    public static Ball Ball(
        double x = 0, double y = 0, double velX = 0, double velY = 0, double spinX = 0, double spinY = 0,
        double radius = Radius) =>
        new() { pos = new(x, y), vel = new(velX, velY), spin = new(spinX, spinY), radius = radius };

    /// <summary>A copy of the ball after one step on the cloth.</summary>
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

    /// <summary>The contacts that the balls and segments meet with first.</summary>
    public static List<Collision> Predict(double seconds, Ball[] balls, Segment[]? segments = null, Hole[]? holes = null) =>
        new CollisionManager(new PhysicConfig()).PredictFirstCollision(balls, segments ?? [], [], holes ?? [], seconds, false);
}
