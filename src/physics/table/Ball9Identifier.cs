/*
 * Selects the nine-ball number of balls and a table with pockets.
 */
namespace Zorvanta.Physics;

public sealed class Ball9Identifier : IPoolIdentifier
{
    public bool Is8Ball => false;
    public bool Is9Ball => true;
    public bool IsCarambole => false;
}
