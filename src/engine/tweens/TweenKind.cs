namespace Zorvanta.Engine.Tweens;

/// <summary>What a tween changes. An object has one tween of a kind; a new one takes over from where the old one is.</summary>
public enum TweenKind
{
    Position,
    Scale,
    Rotation,
    Alpha,
    Value,
}
