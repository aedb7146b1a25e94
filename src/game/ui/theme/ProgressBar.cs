/*
 * Shows a share of a whole as a bar whose fill changes its width. Create builds the track, the
 * fill and this component; afterwards Value sets the share at once and FillTo moves it there
 * gradually through the same setter.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>A bar that fills from the left.</summary>
public sealed class ProgressBar : Component
{
    readonly Frame fill;
    /// <summary>
    /// The fill's width at 1, taken in the constructor before Value first changes the frame.
    /// </summary>
    readonly float fullWidth;
    float value;

    ProgressBar(Frame fill) => (this.fill, fullWidth) = (fill, fill.Width);

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            // Never narrower than high, so that the ends stay round.
            fill.Width = this.value > 0 ? Math.Max(fill.Height, fullWidth * this.value) : 0;
        }
    }

    public void FillTo(float target, float seconds = Motion.Long)
    {
        // Starts from the share now shown, and stops the running tween first, so that two
        // animations don't both write Value.
        float from = value;
        Object.StopTween(TweenKind.Value);
        Object.Animate(seconds, share => Value = from + (target - from) * share, Ease.OutCubic);
    }

    public static DisplayObject Create(
        float width, float height = 18, SKColor? color = null, float value = 0, SKColor? track = null)
    {
        var top = color ?? Palette.BrassLight;
        // The fill leaves 2 units of track on each side, and its left pivot keeps that end fixed
        // while the width changes.
        var fill = new Frame(width - 4, height - 4, height / 2)
        {
            Color = top,
            BottomColor = color ?? Palette.Brass,
            Pivot = Pivots.Left,
        };
        var bar = new ProgressBar(fill) { Value = value };
        return new DisplayObject("Progress")
        {
            Components =
            {
                new Frame(width, height, height / 2) { Color = track ?? new SKColor(0x80000000), BorderColor = Palette.Edge },
                bar,
            },
            Children = { new("Fill") { X = 2 - width / 2, Components = { fill } } },
        };
    }
}
