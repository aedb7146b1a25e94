using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>What the rooms of the slot venues are painted with. x is 0 in their middle, and y grows downwards.</summary>
static class Scenery
{
    public static readonly int[] BothSides = [-1, 1];

    /// <summary>A colour from edge to edge, changing from above to below.</summary>
    public static void Band(
        SKCanvas canvas, SKSize size, float top, float bottom, params (float Offset, SKColor Colour)[] colours)
    {
        using var paint = Fill(Linear(new(0, top), new(0, bottom), colours));
        paint.IsDither = true;
        canvas.DrawRect(new(-size.Width / 2, top, size.Width / 2, bottom), paint);
    }

    /// <summary>Light around a lamp.</summary>
    public static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor colour, float strength)
    {
        using var paint = Fill(Radial(new(x, y), radius, (0, colour.Fade(strength)), (0.35f, colour.Fade(strength * 0.4f)),
            (1, colour.Fade(0))));
        paint.BlendMode = SKBlendMode.Screen;
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>A shape of corners, lit from above.</summary>
    public static void Shape(SKCanvas canvas, SKColor top, SKColor bottom, params SKPoint[] corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, close: true);
        using var paint = Fill(Linear(new(0, corners.Min(p => p.Y)), new(0, corners.Max(p => p.Y)), (0, top), (1, bottom)));
        using var path = outline.Snapshot();
        canvas.DrawPath(path, paint);
    }

    /// <summary>Something upright and round, such as a column, lit in its middle.</summary>
    public static void Pillar(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var paint = Fill(Linear(new(box.Left, 0), new(box.Right, 0), (0, colour.Darker(0.6f)), (0.4f, colour.Lighter(0.1f)),
            (1, colour.Darker(0.7f))));
        canvas.DrawRect(box, paint);
    }

    /// <summary>The corners fall into the dark, so that the machine is what one looks at.</summary>
    public static void Dusk(SKCanvas canvas, SKSize size, float strength)
    {
        using var dark = Fill(Radial(new(0, size.Height * 0.45f), size.Width * 0.62f, (0.45f, Black(0)), (1, Black(strength))));
        canvas.DrawRect(new(-size.Width / 2, 0, size.Width / 2, size.Height), dark);
    }
}
