namespace Zorvanta.Physics;

public sealed class MotionManager(PhysicConfig config)
{
    /// <summary>A solid ball's surface speeds up 5/2 times as much as its centre slows down.</summary>
    const double P = 2.5;

    /// <summary>Share of its speed that a ball keeps in a step, before friction.</summary>
    const double SpeedKept = 0.995;

    public void UpdatePositions(Ball[] balls, double deltaTime)
    {
        foreach (var ball in balls) ball.Move(deltaTime);
    }

    /// <summary>Applies friction and spin for one step.</summary>
    public void UpdateVelocities(Ball[] balls)
    {
        foreach (var ball in balls) UpdateVelocity(ball);
    }

    public void UpdateVelocity(Ball ball)
    {
        if (!ball.isMoving()) return;
        RubOnCloth(ball);
        ball.spinRotation = Decay(ball.spinRotation);
        ball.viewRotation = Decay(ball.viewRotation);

        double friction = ball.HasLayer(Body.DEFAULT_LAYER) ? config.friction : config.frictionUnderLayer;
        double speed = Math.Max(0, ball.vel.Module() * SpeedKept - friction);
        if (speed < config.minBallVelocity && ball.radius * ball.spin.Module() < config.minBallVelocity)
        {
            ball.vel.SetValues(0, 0);
            ball.spin.SetValues(0, 0);
        }
        else if (speed == 0)
        {
            // Only the spin is left. A velocity of zero has no direction, so its length can't be set.
            ball.vel.SetValues(0, 0);
        }
        else
        {
            ball.vel.SetModule(speed);
        }
    }

    public bool AreAllBallsSlept(Ball[] balls)
    {
        foreach (var ball in balls)
        {
            if (ball.isMoving()) return false;
        }
        return true;
    }

    /// <summary>
    /// Friction against the sliding of the contact point turns speed into spin and back, at most until the ball rolls.
    /// </summary>
    void RubOnCloth(Ball ball)
    {
        var vel = ball.vel;
        var spin = ball.spin;
        double radius = ball.radius;
        double slideX = vel.x - radius * spin.y;
        double slideY = vel.y - radius * spin.x;
        double slide = Math.Sqrt(slideX * slideX + slideY * slideY);
        if (slide == 0) return;

        double startX = vel.x;
        double startY = vel.y;
        double brakeX = config.frictionSpin * slideX / slide;
        double brakeY = config.frictionSpin * slideY / slide;
        vel.SetValues(startX - brakeX, startY - brakeY);
        spin.SetValues(spin.x + brakeY * P / radius, spin.y + brakeX * P / radius);

        double slideEndX = vel.x - radius * spin.y;
        double slideEndY = vel.y - radius * spin.x;
        if (slideEndX * slideX < 0)
        {
            vel.x = startX + slideX * -0.5;
            spin.y = vel.x / radius;
        }
        if (slideY * slideEndY < 0)
        {
            vel.y = startY + slideY * -0.5;
            spin.x = vel.y / radius;
        }
    }

    double Decay(double rotation) =>
        Math.Abs(rotation) <= config.frictionRotation
            ? 0
            : rotation - Math.CopySign(config.frictionRotation, rotation);
}
