using SkiaSharp;

namespace Zorvanta.Engine;

/// <summary>
/// Keeps one picture of everything below the first object that moves. On most screens little moves in front of much that doesn't,
/// and copying a picture is faster than drawing all that again.
/// </summary>
sealed class StillGround
{
    // After how many drawings the picture is updated. What rests for a shorter time isn't worth it.
    const int Patience = 12;

    static readonly SKPaint Copy = new() { BlendMode = SKBlendMode.Src };

    SKSurface? target;
    SKImage? picture;
    int covered, next, drawings;
    int still = int.MaxValue, due;

    /// <summary>The index of the widget that is being drawn, in drawing order.</summary>
    public int Place => next - 1;

    /// <summary>Begins a drawing with the background and the kept picture.</summary>
    /// <param name="firstChanged">The first widget in drawing order that looks different than in the last drawing.</param>
    /// <param name="changed">The changed area in pixels, if the target still contains the last drawing.</param>
    public void Begin(SKSurface newTarget, SKColor background, int firstChanged, SKRect? changed)
    {
        if (target != newTarget || firstChanged < covered) Clear();
        target = newTarget;
        next = due = 0;
        still = Math.Min(still, firstChanged);
        if (++drawings == Patience)
        {
            if (still > covered) due = still;
            (still, drawings) = (int.MaxValue, 0);
        }
        // The kept picture is taken from a complete drawing, not from a partial one.
        if (due == 0 && changed is { } part) target.Canvas.ClipRect(SKRectI.Ceiling(part, true));
        if (picture == null) target.Canvas.Clear(background);
        else target.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, Copy);
    }

    /// <summary>Counts the next widget, and returns whether it must still be drawn.</summary>
    public bool Leaves()
    {
        if (next == due && due > 0)
        {
            picture?.Dispose();
            (picture, covered) = (target!.Snapshot(), due);
        }
        return next++ >= covered;
    }

    public void Clear()
    {
        picture?.Dispose();
        (picture, covered, still, drawings) = (null, 0, int.MaxValue, 0);
    }
}
