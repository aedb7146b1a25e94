using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Shapes and lights for the painted rooms of the slot venues. x is 0 in the middle of a room, and y grows downwards.
/// </summary>
static class Scenery
{
    public static readonly int[] BothSides = [-1, 1];

    /// <summary>Fills a band across the whole room with a vertical gradient.</summary>
    public static void Band(
        SKCanvas canvas, SKSize size, float top, float bottom, params (float Offset, SKColor Colour)[] colours)
    {
        using var paint = Fill(Linear(new(0, top), new(0, bottom), colours));
        paint.IsDither = true;
        canvas.DrawRect(new(-size.Width / 2, top, size.Width / 2, bottom), paint);
    }

    /// <summary>Paints the light around a lamp.</summary>
    public static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor colour, float strength)
    {
        using var paint = Fill(Radial(new(x, y), radius, (0, colour.Fade(strength)), (0.35f, colour.Fade(strength * 0.4f)),
            (1, colour.Fade(0))));
        paint.BlendMode = SKBlendMode.Screen;
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Fills a polygon that is lit from above.</summary>
    public static void Shape(SKCanvas canvas, SKColor top, SKColor bottom, params SKPoint[] corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, close: true);
        using var paint = Fill(Linear(new(0, corners.Min(p => p.Y)), new(0, corners.Max(p => p.Y)), (0, top), (1, bottom)));
        using var path = outline.Snapshot();
        canvas.DrawPath(path, paint);
    }

    /// <summary>Paints an upright cylinder, such as a column, with a highlight near its middle.</summary>
    public static void Pillar(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var paint = Fill(Linear(new(box.Left, 0), new(box.Right, 0), (0, colour.Darker(0.6f)), (0.4f, colour.Lighter(0.1f)),
            (1, colour.Darker(0.7f))));
        canvas.DrawRect(box, paint);
    }

    /// <summary>Darkens the edges of the room, so that the machine stands out.</summary>
    public static void Dusk(SKCanvas canvas, SKSize size, float strength)
    {
        using var dark = Fill(Radial(new(0, size.Height * 0.45f), size.Width * 0.62f, (0.45f, Black(0)), (1, Black(strength))));
        canvas.DrawRect(new(-size.Width / 2, 0, size.Width / 2, size.Height), dark);
    }
}
