namespace Zorvanta.Physics;

public sealed class BallToBallReactor(PhysicConfig config)
{
    readonly Vec2 transVelBall = new();
    readonly Vec2 transVelBallColl = new();

    /// <summary>
    /// The force of the contact: 1 is a full-power shot straight on. Must be called before the reaction is applied.
    /// </summary>
    public double CalculateForce(Ball ball, Ball ballColl)
    {
        CalculateTransferredVelocity(ball, ballColl, transVelBall);
        CalculateTransferredVelocity(ballColl, ball, transVelBallColl);
        transVelBall.Sub(transVelBallColl);
        return transVelBall.Module() / config.maxRegularShotPower;
    }

    /// <summary>The balls swap their velocities along the line of centres.</summary>
    public void ApplyReaction(Ball ball, Ball ballColl)
    {
        if (!ProximityManager.AreBodiesMovingTowards(ball, ballColl)) return;
        double stopLimit = (ball.vel.Module() + ballColl.vel.Module()) * config.minBallVelocityPostBallCollision;
        CalculateTransferredVelocity(ball, ballColl, transVelBall);
        CalculateTransferredVelocity(ballColl, ball, transVelBallColl);

        double attenuation = config.ballToBallAttenuation;
        if (Exchange(ball, transVelBallColl, transVelBall, stopLimit))
        {
            ball.spin.Dot(attenuation);
            ball.spin.Dot(attenuation);
        }
        if (Exchange(ballColl, transVelBall, transVelBallColl, stopLimit)) ballColl.spin.Dot(attenuation);

        ball.vel.Dot(attenuation);
        ballColl.vel.Dot(attenuation);
        ball.spin.Dot(attenuation);
        ball.spin.Dot(attenuation);
        ballColl.spin.Dot(attenuation);
        ballColl.spin.Dot(attenuation);
    }

    /// <summary>Returns whether the ball is left so slow that it was stopped.</summary>
    static bool Exchange(Ball ball, Vec2 received, Vec2 given, double stopLimit)
    {
        ball.vel.SetValues(ball.vel.x + (received.x - given.x), ball.vel.y + (received.y - given.y));
        if (!(ball.vel.Module() <= stopLimit)) return false;
        ball.vel.SetValues(0, 0);
        return true;
    }

    /// <summary>The part of the first ball's velocity that points along the line of centres.</summary>
    static void CalculateTransferredVelocity(Ball from, Ball to, Vec2 vectorToBeSetted)
    {
        from.pos.Distance(to.pos, vectorToBeSetted);
        vectorToBeSetted.Unit(vectorToBeSetted);
        vectorToBeSetted.SetModule(vectorToBeSetted.DotProduct(from.vel));
    }
}
