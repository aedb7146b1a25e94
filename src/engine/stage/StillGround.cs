using SkiaSharp;

namespace Zorvanta.Engine;

/// <summary>
/// One picture of all that lies below the first thing that moves. On most screens little moves and much stands still behind it,
/// which is copied then instead of drawn anew in each frame.
/// </summary>
sealed class StillGround
{
    // What rests for fewer drawings isn't worth a picture.
    const int Patience = 12;

    static readonly SKPaint Copy = new() { BlendMode = SKBlendMode.Src };

    SKSurface? target;
    SKImage? picture;
    int covered, next, drawings;
    int still = int.MaxValue, due;

    /// <summary>The widget that is being drawn, counted from the bottom.</summary>
    public int Place => next - 1;

    /// <summary>Lays the ground of a drawing.</summary>
    /// <param name="firstChanged">The lowest widget that looks different than in the last drawing.</param>
    /// <param name="changed">The pixels that do, when the target still shows the others.</param>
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
        // The ground itself is taken from a whole drawing.
        if (due == 0 && changed is { } part) target.Canvas.ClipRect(SKRectI.Ceiling(part, true));
        if (picture == null) target.Canvas.Clear(background);
        else target.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, Copy);
    }

    /// <summary>Counts the next widget, and tells whether it is still to be drawn.</summary>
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
