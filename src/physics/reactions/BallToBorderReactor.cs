namespace Zorvanta.Physics;

/// <summary>For a ball that hits an end point of a segment: it bounces off the tangent there.</summary>
public sealed class BallToBorderReactor(PhysicConfig config, BallToLineReactor ballToLineReactor)
{
    readonly Vec2 direction = new();
    readonly Line tangent = new(new Vec2(1, 0), new Vec2(), config.borderNormalAttenuation, config.borderGlobalAttenuation);

    public double CalculateForce(Ball ball, Vec2 border) => ballToLineReactor.CalculateForce(ball, PlaceTangent(ball, border));

    public void ApplyReaction(Ball ball, Vec2 border) => ballToLineReactor.ApplyReaction(ball, PlaceTangent(ball, border));

    Line PlaceTangent(Ball ball, Vec2 border)
    {
        ball.pos.Distance(border, direction).Unit(direction).Orthogonal(direction);
        tangent.Place(direction, border);
        return tangent;
    }
}
