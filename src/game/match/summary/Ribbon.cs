/*
 * Paints a ribbon from back to front: a notched tail and a dark fold on each side, then the curved
 * band over their inner ends. Fill paints the flat pieces and Draw the band's gradient, with one
 * paint that is kept between frames and disposed in OnDestroyed. Y grows downwards here, from 0 at
 * the band's top corners.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Match;

/// <summary>A banner of cloth with its ends folded behind it.</summary>
public sealed class Ribbon : Widget
{
    readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>The colour of the lower edge and of what lies in shadow.</summary>
    public SKColor Shade { get; set; } = SKColors.Gray;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        // At Width 400 and Height 50 the band runs from 57.5 to 342.5, and the tails reach down to
        // 50 + 12 + 5 = 67, beyond Height. Width must exceed 2.3 * Height, or left passes right.
        float fold = Height * 0.24f, tail = Height * 1.15f, bend = Height * 0.1f, left = tail, right = Width - tail,
            middle = Width / 2;
        foreach (int side in (int[])[-1, 1])
        {
            float edge = side < 0 ? left : right, reach = side * tail, inner = edge - side * fold * 1.6f;
            Fill(canvas, Shade, alpha, new(edge + reach, fold + bend), new(inner, fold), new(inner, Height + fold),
                new(edge + reach, Height + fold + bend), new(edge + reach * 0.62f, Height / 2 + fold + bend));
            Fill(canvas, Mix(Shade, SKColors.Black, 0.45f), alpha, new(edge, Height), new(inner, Height),
                new(inner, Height + fold));
        }
        using var band = new SKPathBuilder();
        band.MoveTo(left, 0);
        band.QuadTo(middle, -bend, right, 0);
        band.LineTo(right, Height);
        band.QuadTo(middle, Height - bend, left, Height);
        band.Close();
        using var outline = band.Detach();
        // While a shader is set, only the alpha of this colour counts; it fades the whole
        // gradient.
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        paint.Shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, Height), [Color, Mix(Color, Shade, 0.55f)], SKShaderTileMode.Clamp);
        canvas.DrawPath(outline, paint);
        paint.Shader.Dispose();
        // Fill sets only the colour, so a shader left here would tint the tails of the next frame.
        paint.Shader = null;
    }

    protected override void OnDestroyed() => paint.Dispose();

    void Fill(SKCanvas canvas, SKColor colour, float alpha, params SKPoint[] points)
    {
        using var figure = new SKPathBuilder();
        figure.AddPoly(points);
        using var outline = figure.Detach();
        paint.Color = colour.WithAlpha((byte)(colour.Alpha * alpha));
        canvas.DrawPath(outline, paint);
    }

    /// <summary>
    /// Part 0 gives from and 1 gives to. The result is opaque, whatever the alpha of either.
    /// </summary>
    static SKColor Mix(SKColor from, SKColor to, float part) => new(
        (byte)(from.Red + (to.Red - from.Red) * part),
        (byte)(from.Green + (to.Green - from.Green) * part),
        (byte)(from.Blue + (to.Blue - from.Blue) * part));
}
