/*
 * Selects the carambole number of balls and a table without pockets.
 */
namespace Zorvanta.Physics;

public sealed class CaramboleIdentifier : IPoolIdentifier
{
    public bool Is8Ball => false;
    public bool Is9Ball => false;
    public bool IsCarambole => true;
}
