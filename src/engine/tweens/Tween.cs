using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Tweens;

/// <summary>
/// A change of a display object over time. It ends when the object is destroyed, or when it is stopped or replaced.
/// </summary>
public sealed class Tween
{
    readonly Action<float> apply;
    readonly float seconds;
    readonly Func<float, float> ease;
    float passed;
    bool isBack;

    internal Tween(DisplayObject subject, TweenKind kind, float seconds, Func<float, float>? ease, Action<float> apply)
    {
        Subject = subject;
        Kind = kind;
        this.apply = apply;
        this.seconds = seconds;
        this.ease = ease ?? Ease.Linear;
    }

    internal readonly DisplayObject Subject;
    internal readonly TweenKind Kind;

    public bool IsRunning { get; private set; } = true;

    /// <summary>Runs when the tween has reached its end, but not when it is stopped or replaced.</summary>
    public Action? Finished { get; set; }

    /// <summary>Runs after each step of the change.</summary>
    public Action? Changed { get; set; }

    /// <summary>Seconds to wait before the change begins.</summary>
    public float Delay { get; set; }

    /// <summary>Whether the change runs back and forth endlessly.</summary>
    public bool PingPong { get; set; }

    /// <summary>Whether the change repeats endlessly.</summary>
    public bool Loop { get; set; }

    public bool IsPaused { get; set; }

    public void Stop() => IsRunning = false;

    internal void Advance(float by)
    {
        if (Subject.IsDestroyed) Stop();
        if (!IsRunning || IsPaused) return;
        passed += by;
        if (passed < Delay) return;
        float share = seconds <= 0 ? 1 : Math.Min(1, (passed - Delay) / seconds);
        apply(ease(isBack ? 1 - share : share));
        Changed?.Invoke();
        if (share < 1) return;
        if (PingPong || Loop)
        {
            isBack ^= PingPong;
            passed = seconds > 0 ? Delay + (passed - Delay) % seconds : Delay;
            return;
        }
        IsRunning = false;
        Finished?.Invoke();
    }
}
