namespace Zorvanta.Physics;

public sealed class BallToHoleReactor(PhysicConfig config)
{
    readonly Vec2 pull = new();

    /// <summary>A ball over a hole is pulled towards its centre until it lies wholly inside and falls a layer.</summary>
    public void ApplyReaction(Ball ball, Hole hole)
    {
        if (!ball.HasSharedLayer(hole)) return;
        ball.pos.Distance(hole.pos, pull);
        if (hole.radius >= pull.Module() + ball.radius)
        {
            ball.DecreaseLayers();
            return;
        }
        pull.Unit(pull);
        pull.SetModule(config.holeAtraction);
        ball.vel.Add(pull);
    }
}
