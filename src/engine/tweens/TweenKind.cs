namespace Zorvanta.Engine.Tweens;

/// <summary>
/// The property that a tween changes. A new tween replaces a running one of the same kind, except for <see cref="Value"/>.
/// </summary>
public enum TweenKind
{
    Position,
    Scale,
    Rotation,
    Alpha,
    Value,
}
