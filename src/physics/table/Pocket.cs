/*
 * Binds a settable number to one hole, fixed at construction.
 */
namespace Zorvanta.Physics;

public sealed class Pocket(Hole hole)
{
    public int number { get; set; }
    public Hole hole { get; } = hole;
}
