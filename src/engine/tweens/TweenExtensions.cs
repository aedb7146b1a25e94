/*
 * Turns a target value into a running tween. The methods for position, scale, rotation and alpha
 * read the present value and capture it in a lambda, which Tween.Advance later calls with the
 * eased share. Start hands the tween to the runner of the subject's stage, so the subject must be
 * on a stage first. The returned tween is already running, but changes nothing until the runner
 * advances, which leaves time to set Delay, Loop or Finished.
 */
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Tweens;

/// <summary>Starts tweens of a display object: <c>card.MoveTo(0, 40, 0.3f, Ease.OutCubic).Finished = Flip;</c></summary>
public static class TweenExtensions
{
    public static Tween MoveTo(this DisplayObject subject, float x, float y, float seconds, Func<float, float>? ease = null)
    {
        // Read now and not when Delay has passed, so a move made during the delay is lost once the
        // tween begins.
        var (fromX, fromY) = (subject.X, subject.Y);
        return Start(subject, TweenKind.Position, seconds, ease, share =>
            (subject.X, subject.Y) = (Mix(fromX, x, share), Mix(fromY, y, share)));
    }

    public static Tween ScaleTo(this DisplayObject subject, float x, float y, float seconds, Func<float, float>? ease = null)
    {
        var (fromX, fromY) = (subject.ScaleX, subject.ScaleY);
        return Start(subject, TweenKind.Scale, seconds, ease, share =>
            (subject.ScaleX, subject.ScaleY) = (Mix(fromX, x, share), Mix(fromY, y, share)));
    }

    public static Tween ScaleTo(this DisplayObject subject, float scale, float seconds, Func<float, float>? ease = null) =>
        subject.ScaleTo(scale, scale, seconds, ease);

    public static Tween RotateTo(this DisplayObject subject, float degrees, float seconds, Func<float, float>? ease = null)
    {
        float from = subject.Rotation;
        return Start(subject, TweenKind.Rotation, seconds, ease, share => subject.Rotation = Mix(from, degrees, share));
    }

    public static Tween FadeTo(this DisplayObject subject, float alpha, float seconds, Func<float, float>? ease = null)
    {
        float from = subject.Alpha;
        return Start(subject, TweenKind.Alpha, seconds, ease, share => subject.Alpha = Mix(from, alpha, share));
    }

    /// <summary>Starts any other change. <paramref name="apply"/> gets the share of the change, from 0 to 1.</summary>
    public static Tween Animate(
        this DisplayObject subject, float seconds, Action<float> apply, Func<float, float>? ease = null) =>
        Start(subject, TweenKind.Value, seconds, ease, apply);

    /// <summary>Runs an action later, unless the object is destroyed or the returned tween is stopped before.</summary>
    public static Tween After(this DisplayObject subject, float seconds, Action act)
    {
        // Being of kind Value, several waits on one object run side by side. With 0 seconds the
        // action runs at the runner's next advance, not at once.
        var wait = subject.Animate(seconds, static _ => { });
        wait.Finished = act;
        return wait;
    }

    /// <summary>
    /// Does nothing for a subject without a stage; Finished is not called.
    /// </summary>
    public static void StopTween(this DisplayObject subject, TweenKind kind) => subject.Stage?.Tweens.Stop(subject, kind);

    static Tween Start(DisplayObject subject, TweenKind kind, float seconds, Func<float, float>? ease, Action<float> apply) =>
        (subject.Stage ?? throw new InvalidOperationException($"{subject} is on no stage and can't be moved over time."))
        .Tweens.Start(subject, kind, seconds, ease, apply);

    /// <summary>
    /// The share isn't limited to 1, so easings can overshoot: from 0 to 40, a share of 1.1 gives
    /// 44.
    /// </summary>
    static float Mix(float from, float to, float share) => from + (to - from) * share;
}
