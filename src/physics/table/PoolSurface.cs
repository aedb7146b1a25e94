namespace Zorvanta.Physics;

public sealed class PoolSurface(ISurface surface) : IPoolSurface
{
    public int number { get; set; }
    public ISurface Surface { get; } = surface;
}
