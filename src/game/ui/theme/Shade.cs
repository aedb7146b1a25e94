/*
 * Shortens drawing code that works directly with Skia. The colour methods take alpha as a share
 * from 0 to 1 and convert it through Byte, and the others create or adjust paints, shaders and
 * paths. Each call to Fill, Stroke, Linear or Radial creates a new object, which the caller owns.
 */
using SkiaSharp;

namespace Zorvanta.Game.Ui;

/// <summary>Short methods for colours, brushes and gradients.</summary>
static class Shade
{
    public static SKColor Black(float alpha) => SKColors.Black.WithAlpha(Byte(alpha));
    public static SKColor White(float alpha) => SKColors.White.WithAlpha(Byte(alpha));
    /// <summary>
    /// Takes a colour without alpha and makes it opaque: 0x1F5658 becomes 0xFF1F5658.
    /// </summary>
    public static SKColor Hex(uint rgb) => new(0xFF000000 | rgb);
    /// <summary>
    /// Replaces the colour's alpha and doesn't multiply it.
    /// </summary>
    public static SKColor Fade(this SKColor colour, float alpha) => colour.WithAlpha(Byte(alpha));

    /// <summary>Mixes two colours. With 0 the result is the first, with 1 the second.</summary>
    public static SKColor Mix(SKColor from, SKColor to, float part) => new(
        (byte)(from.Red + (to.Red - from.Red) * part),
        (byte)(from.Green + (to.Green - from.Green) * part),
        (byte)(from.Blue + (to.Blue - from.Blue) * part),
        (byte)(from.Alpha + (to.Alpha - from.Alpha) * part));

    /// <summary>
    /// White gets the colour's own alpha, so mixing changes the brightness but not the
    /// transparency.
    /// </summary>
    public static SKColor Lighter(this SKColor colour, float part) => Mix(colour, SKColors.White.WithAlpha(colour.Alpha), part);
    public static SKColor Darker(this SKColor colour, float part) => Mix(colour, SKColors.Black.WithAlpha(colour.Alpha), part);

    public static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

    public static SKPaint Fill(SKShader shader) => new() { Shader = shader, IsAntialias = true };

    public static SKPaint Stroke(SKColor colour, float width) =>
        new() { Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width };

    /// <summary>
    /// Changes the given paint and returns the same one, so that it can follow Fill or Stroke in
    /// one expression.
    /// </summary>
    public static SKPaint Blurred(this SKPaint paint, float sigma)
    {
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        return paint;
    }

    /// <summary>
    /// Splits the stops into the two parallel arrays that Skia expects; beyond the ends, the outer
    /// colours continue.
    /// </summary>
    public static SKShader Linear(SKPoint from, SKPoint to, params (float Offset, SKColor Colour)[] stops) =>
        SKShader.CreateLinearGradient(from, to, [.. stops.Select(s => s.Colour)], [.. stops.Select(s => s.Offset)],
            SKShaderTileMode.Clamp);

    public static SKShader Radial(SKPoint centre, float radius, params (float Offset, SKColor Colour)[] stops) =>
        SKShader.CreateRadialGradient(centre, radius, [.. stops.Select(s => s.Colour)], [.. stops.Select(s => s.Offset)],
            SKShaderTileMode.Clamp);

    /// <summary>
    /// Draws a snapshot of the outline and disposes of it afterwards; the builder stays with the
    /// caller.
    /// </summary>
    public static void DrawPath(this SKCanvas canvas, SKPathBuilder outline, SKPaint paint)
    {
        using var path = outline.Snapshot();
        canvas.DrawPath(path, paint);
    }

    public static void ClipPath(this SKCanvas canvas, SKPathBuilder outline)
    {
        using var path = outline.Snapshot();
        canvas.ClipPath(path, antialias: true);
    }

    /// <summary>
    /// Clamps before the cast, so 1.2 gives 255; fractions are cut off, so 0.5 gives 127.
    /// </summary>
    static byte Byte(float alpha) => (byte)Math.Clamp(alpha * 255, 0, 255);
}
