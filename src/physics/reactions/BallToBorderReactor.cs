namespace Zorvanta.Physics;

public sealed class BallToBorderReactor(IBallToLineReactor ballToLineReactor, PhysicConfig physicConfig) : IBallToBorderReactor
{
    public ReactionForce CalculateForce(IBall ball, Vec2 border) =>
        ballToLineReactor.CalculateForce(ball, CreateFakeLine(ball, border));

    public void ApplyReaction(IBall ball, Vec2 border) =>
        ballToLineReactor.ApplyReaction(ball, CreateFakeLine(ball, border));

    /// <summary>The tangent to the ball at the end point.</summary>
    Line CreateFakeLine(IBall ball, Vec2 border)
    {
        var direction = ball.pos.Distance(border).Unit().Orthogonal();
        return new Line(direction, border, physicConfig.borderNormalAttenuation, physicConfig.borderGlobalAttenuation);
    }
}
