namespace Zorvanta.Rules;

/// <summary>What a shot of a computer opponent is meant to do.</summary>
public enum ShotType
{
    /// <summary>Pot a ball.</summary>
    Pocket,

    /// <summary>Hit a ball.</summary>
    Ball,

    /// <summary>Hit a ball off a cushion.</summary>
    Bounce,
}
