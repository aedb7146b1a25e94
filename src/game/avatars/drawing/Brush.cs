using SkiaSharp;
using Zorvanta.Contract.Avatars;

namespace Zorvanta.Game.Avatars;

/// <summary>
/// Paints the parts of a portrait in a common style: plain areas, light from the top left, and no black outlines.
/// </summary>
sealed class Brush(SKCanvas canvas, AvatarProxy avatar) : IDisposable
{
    public static readonly SKColor Ink = new(0xFF33241F), White = new(0xFFFDFBF7);

    readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    public SKCanvas Canvas => canvas;
    public AvatarProxy Avatar => avatar;
    public SKColor Skin { get; } = avatar.ColorSkin.ToPaint();
    public SKColor Hair { get; } = avatar.ColorHair.ToPaint();

    public bool IsWoman => avatar.Sex != Sex.Man;

    public SKPath Head { get; } = Heads.Outline(avatar.GetComponent(AvatarTypes.HEAD).Id);

    /// <summary>The colour of the component that is being painted.</summary>
    public SKColor Color { get; set; }

    public void Fill(SKPath shape, SKColor color)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color;
        canvas.DrawPath(shape, paint);
    }

    public void Stroke(SKPath line, SKColor color, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.Color = color;
        canvas.DrawPath(line, paint);
    }

    /// <summary>Fills a shape and shades its right side.</summary>
    public void Solid(SKPath shape, SKColor color, float shade = 14)
    {
        Fill(shape, color.Shade());
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(-shade, -shade * 0.5f);
        Fill(shape, color);
        canvas.Restore();
    }

    public void Flower(float x, float y, float radius, SKColor petals, SKColor middle)
    {
        for (int i = 0; i < 5; i++) Fill(Shapes.Circle(0, -0.54f, 0.46f).Moved(x, y, radius, i * 72), petals);
        Fill(Shapes.Circle(x, y, radius * 0.3f), middle);
    }

    /// <summary>Paints only outside a shape.</summary>
    public void Outside(SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Difference, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <summary>Paints only inside a shape.</summary>
    public void Inside(SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <summary>Paints twice, for the right side and mirrored for the left.</summary>
    public void Both(Action draw)
    {
        draw();
        canvas.Save();
        canvas.Scale(-1, 1);
        draw();
        canvas.Restore();
    }

    public void Dispose() => paint.Dispose();
}
