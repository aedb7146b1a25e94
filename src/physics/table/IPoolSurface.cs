/*
 * Ties a number to a physics surface that cannot be exchanged here.
 */
namespace Zorvanta.Physics;

public interface IPoolSurface
{
    int number { get; set; }
    ISurface Surface { get; }
}
