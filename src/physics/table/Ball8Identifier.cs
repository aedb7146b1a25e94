/*
 * Selects the eight-ball number of balls and a table with pockets.
 */
namespace Zorvanta.Physics;

public sealed class Ball8Identifier : IPoolIdentifier
{
    public bool Is8Ball => true;
    public bool Is9Ball => false;
    public bool IsCarambole => false;
}
