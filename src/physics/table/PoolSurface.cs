/*
 * Pairs a settable number with one physics surface, fixed at construction.
 */
namespace Zorvanta.Physics;

public sealed class PoolSurface(Surface surface)
{
    public int number { get; set; }
    public Surface Surface { get; } = surface;
}
