/*
 * Paints the path into a Picture at the first Draw and afterwards only draws that picture with the
 * current alpha. The points and the size must therefore be final before the first Draw.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A dashed line through the points, with a dot at each turn. Coordinates start in the middle.</summary>
public sealed class BallWay(SKPoint[] points) : Widget
{
    const float DotRadius = 4.5f;

    readonly SKPaint paint = new();
    Picture? picture;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        picture ??= new Picture(Width, Height, Paint);
        paint.Color = SKColors.Black.Fade(alpha);
        picture.Draw(canvas, new(0, 0, Width, Height), paint, isStill: true, Stage.PaintingTime);
    }

    // The picture never changes.
    protected override void Describe(Look look) { }

    protected override void OnDestroyed()
    {
        picture?.Dispose();
        paint.Dispose();
    }

    void Paint(SKCanvas canvas)
    {
        canvas.Translate(Width / 2, Height / 2);
        // Skia's y axis points down; the flip puts positive y above the middle.
        canvas.Scale(1, -1);
        using var way = new SKPathBuilder();
        way.AddPoly(points, close: false);
        using var dashes = SKPathEffect.CreateDash([7, 5], 0);
        using var line = Shade.Stroke(Palette.Ivory, 2.2f);
        (line.PathEffect, line.StrokeJoin) = (dashes, SKStrokeJoin.Round);
        canvas.DrawPath(way, line);
        using var dot = Shade.Fill(Palette.BrassLight);
        // Leaves out the start and the end: a way of two points gets no dot, one of four gets two.
        // With fewer than two points the range throws.
        foreach (var turn in points[1..^1]) canvas.DrawCircle(turn, DotRadius, dot);
    }
}
