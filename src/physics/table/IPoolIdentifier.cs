namespace Zorvanta.Physics;

/// <summary>The game for which the table is laid out. Exactly one property is true.</summary>
public interface IPoolIdentifier
{
    bool Is8Ball { get; }
    bool Is9Ball { get; }
    bool IsCarambole { get; }
}
