/*
 * Ties a pocket's number to its hole, which can be exchanged.
 */
namespace Zorvanta.Physics;

public interface IPocket
{
    int number { get; set; }
    IHole hole { get; set; }
}
