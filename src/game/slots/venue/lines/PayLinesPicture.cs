/*
 * Draws each line in Lines as a rounded stroke that grows from its mark as Share goes from 0 to 1.
 * Draw gets the points from PayLine, turns them so that the mark comes first, and lets Trace cut
 * the path to the visible part.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>Draws some of the pay lines, completely or in part.</summary>
public sealed class PayLinesPicture : Widget
{
    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    public IReadOnlyList<int> Lines { get; set; } = [];

    /// <summary>How much of each line is drawn, from 0 to 1.</summary>
    public float Share { get; set; }

    public override float Width => 2 * PayLine.MarkX;
    public override float Height => SlotsSymbolFrameView.Height;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        // The points of PayLine count upwards from the centre of the reels, while the canvas
        // counts downwards from its top left corner.
        canvas.Scale(1, -1);
        foreach (int line in Lines)
        {
            var points = PayLine.Points(line);
            // Points run from left to right, so a line with its mark on the right has to be
            // reversed to grow from there.
            if (!PayLine.IsLeft(line)) Array.Reverse(points);
            using var way = Trace(points);
            // The wider black stroke lies below the coloured one and leaves a dark rim of 2.5 on
            // each side.
            Stroke(canvas, way, SKColors.Black.WithAlpha((byte)(150 * alpha)), 11);
            Stroke(canvas, way, PayLine.ColorOf(line).WithAlpha((byte)(255 * alpha)), 6);
        }
    }

    protected override void Describe(Look look)
    {
        // Draw depends on these two values, so both belong to the description of the look.
        look.Add(Lines);
        look.Add(Share);
    }

    /// <summary>Returns the part of the line that is drawn, starting at its mark.</summary>
    SKPath Trace(SKPoint[] points)
    {
        using var way = new SKPathBuilder();
        way.MoveTo(points[0]);
        // Counts in segments: with 7 points and a Share of 0.6, end is 3.6, which gives three
        // whole segments and 0.6 of the fourth.
        float end = Share * (points.Length - 1);
        for (int i = 1; i <= end; i++) way.LineTo(points[i]);
        // At a Share of 1 the last point is already reached, and there is no next one to read.
        if ((int)end is var last && last < points.Length - 1)
        {
            var step = points[last + 1] - points[last];
            float part = end - last;
            way.LineTo(points[last] + new SKPoint(step.X * part, step.Y * part));
        }
        return way.Snapshot();
    }

    void Stroke(SKCanvas canvas, SKPath way, SKColor color, float width)
    {
        (paint.Color, paint.StrokeWidth) = (color, width);
        canvas.DrawPath(way, paint);
    }
}
