/*
 * Keeps a stage's tweens in one list and moves them on by the seconds given to Advance. Stopping
 * only marks a tween; Advance removes the marked ones after its loop. Callbacks can therefore
 * start or stop tweens while the loop runs, without shifting its indexes.
 */
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Tweens;

/// <summary>Runs the tweens of a stage.</summary>
public sealed class TweenRunner
{
    readonly Stage stage;
    readonly List<Tween> running = [];

    internal TweenRunner(Stage stage) => this.stage = stage;

    public int Count => running.Count;

    internal Tween Start(DisplayObject subject, TweenKind kind, float seconds, Func<float, float>? ease, Action<float> apply)
    {
        if (kind != TweenKind.Value) Stop(subject, kind);
        var tween = new Tween(subject, kind, seconds, ease, apply);
        running.Add(tween);
        return tween;
    }

    internal void Stop(DisplayObject subject, TweenKind kind)
    {
        foreach (var tween in running)
            if (tween.Subject == subject && tween.Kind == kind) tween.Stop();
    }

    internal void Advance(float seconds)
    {
        // Tweens that a callback starts begin with the next frame.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            try { running[i].Advance(seconds); }
            catch (Exception error)
            {
                // Stopped so that a failing callback is reported once and not at each advance; the
                // other tweens go on.
                running[i].Stop();
                stage.Report(error);
            }
        }
        running.RemoveAll(static tween => !tween.IsRunning);
    }
}
