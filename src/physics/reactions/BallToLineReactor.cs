namespace Zorvanta.Physics;

public sealed class BallToLineReactor(PhysicConfig config)
{
    /// <summary>A solid ball that starts to roll without sliding keeps 5/7 of its speed.</summary>
    const double VelToSpinTransferCoef = 0.7142857142857143;

    /// <summary>The fastest rotation around the vertical axis that still looks natural.</summary>
    const double MaxViewRotation = 40;

    readonly Vec2 rotationTransfer = new();
    readonly Vec2 ballVelNormal = new();
    readonly Vec2 ballVelOrtho = new();

    /// <summary>
    /// The force of the contact: 1 is a full-power shot straight on. Must be called before the reaction is applied.
    /// </summary>
    public double CalculateForce(Ball ball, Line line) =>
        Math.Abs(ball.vel.DotProduct(line.orthogonalVector) / config.maxRegularShotPower);

    public void ApplyReaction(Ball ball, Line line)
    {
        if (!ProximityManager.isDynamicBodyMovingTowardsLine(ball, line)) return;
        double along = ball.vel.DotProduct(line.normalVector);
        double across = ball.vel.DotProduct(line.orthogonalVector);
        line.normalVector.Clone(ballVelNormal).SetModule(along);
        line.orthogonalVector.Clone(ballVelOrtho).SetModule(across);

        double impact = across / config.maxRegularShotPower;
        double globalFactor = Math.Min(config.lineMinAttenuation, 1 - Math.Abs(line.GlobalAttenuation * impact));
        double alongFactor = 1 - Math.Abs(line.NormalAttenuation * impact);
        ballVelNormal.Dot(alongFactor);
        ballVelNormal.Dot(globalFactor);
        ballVelOrtho.Dot(globalFactor);
        ballVelOrtho.Inverse(ballVelOrtho);
        ball.vel.SetValues(ballVelNormal.x + ballVelOrtho.x, ballVelNormal.y + ballVelOrtho.y);

        ManageRotation(ball, impact);
        ManageSpin(ball);
    }

    /// <summary>
    /// Side spin pushes the ball along the cushion, and its movement along the cushion changes the visible rotation.
    /// </summary>
    void ManageRotation(Ball ball, double impact)
    {
        ballVelOrtho.Unit(rotationTransfer);
        rotationTransfer.Orthogonal(rotationTransfer);
        rotationTransfer.Dot(ball.spinRotation * ball.radius);
        ball.vel.Add(rotationTransfer);
        ball.spinRotation = 0;

        double change = impact * ballVelNormal.Module() / ball.radius;
        double rotation = ball.viewRotation;
        rotation = change * rotation > 0 ? change - rotation + rotation : change + rotation;
        ball.viewRotation = Math.Clamp(rotation, -MaxViewRotation, MaxViewRotation);
    }

    static void ManageSpin(Ball ball)
    {
        ball.vel.Dot(VelToSpinTransferCoef);
        ball.spin.SetValues(ball.vel.y / ball.radius, ball.vel.x / ball.radius);
    }
}
