namespace Zorvanta.Physics;

public sealed class Surface : Body, ISurface
{
    public Vec2 P1 { get; set; } = new();
    public Vec2 P2 { get; set; } = new();
    public Vec2 P3 { get; set; } = new();
    public Vec2 P4 { get; set; } = new();
    public Vec2 force { get; set; } = new();
}
