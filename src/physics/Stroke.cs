namespace Zorvanta.Physics;

/// <summary>Sets a ball's speed and spin as the cue does.</summary>
public static class Stroke
{
    /// <summary>Speed grows faster than the force on the power bar, which makes soft shots easier to control.</summary>
    const double ForceExponent = 1.4;

    /// <param name="ball">The ball that is struck.</param>
    /// <param name="config">Has the speed and spin of a full-power shot.</param>
    /// <param name="aimX">The direction, of any length but zero.</param>
    /// <param name="aimY">See <paramref name="aimX"/>.</param>
    /// <param name="force">From 0 to 1.</param>
    /// <param name="sideSpin">From −1 to 1.</param>
    /// <param name="topSpin">From −1, back spin, to 1.</param>
    public static void Apply(
        Ball ball, PhysicConfig config, double aimX, double aimY, double force, double sideSpin, double topSpin)
    {
        ball.vel.SetValues(aimX, aimY);
        ball.vel.SetModule(Exact.Pow(force, ForceExponent) * config.maxRegularShotPower);
        // A ball's spin has its components crossed.
        ball.spin.SetValues(aimY, aimX);
        ball.spin.SetModule(force * config.maxRegularSpinPower / ball.radius * topSpin);
        ball.spinRotation = force * config.maxRegularRotationPower * sideSpin / ball.radius;
    }
}
