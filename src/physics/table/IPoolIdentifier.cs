namespace Zorvanta.Physics;

/// <summary>Tells which game the table is laid out for; exactly one answer is true.</summary>
public interface IPoolIdentifier
{
    bool Is8Ball { get; }
    bool Is9Ball { get; }
    bool IsCarambole { get; }
}
