using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Something drawn once and shown often. It is painted anew for each size in pixels that it is shown at, so it is sharp on
/// every screen, and the painted images are kept.
/// </summary>
public sealed class Picture(float width, float height, Action<SKCanvas> paint) : IDisposable
{
    // A picture that grows or shrinks in a tween is painted for a few steps only.
    const float StepsPerDoubling = 4;

    readonly Dictionary<int, PaintedPicture> painted = [];

    /// <summary>Where small pictures are painted together; without pages each has an image of its own.</summary>
    internal PicturePages? Pages { get; set; }

    /// <summary>The natural size in UI units.</summary>
    public float Width => width;
    public float Height => height;

    public static Picture FromSvg(Stream svg)
    {
        var source = new Svg.Skia.SKSvg();
        var drawing = source.Load(svg) ?? throw new InvalidDataException("The file holds no picture.");
        var bounds = drawing.CullRect;
        return new Picture(bounds.Width, bounds.Height, canvas =>
        {
            canvas.Translate(-bounds.Left, -bounds.Top);
            canvas.DrawPicture(drawing);
        });
    }

    /// <summary>Fills a box of the canvas with the picture.</summary>
    public void Draw(SKCanvas canvas, SKRect box, SKPaint? paint = null)
    {
        var matrix = canvas.TotalMatrix;
        float pixels = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        float scale = Math.Max(box.Width / width, box.Height / height) * pixels;
        if (scale <= 0 || float.IsNaN(scale)) return;
        // Painted for at least the number of pixels that are shown.
        int step = (int)MathF.Ceiling(MathF.Log2(Math.Clamp(scale, 0.05f, 8)) * StepsPerDoubling - 0.01f);
        if (!painted.TryGetValue(step, out var ready) || ready.IsLost)
            painted[step] = ready = Paint(MathF.Pow(2, step / StepsPerDoubling));
        canvas.DrawImage(ready.Image, ready.Place, box, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    PaintedPicture Paint(float scale)
    {
        var info = new SKImageInfo((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale));
        using var surface = SKSurface.Create(info)
            ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
        surface.Canvas.Scale(info.Width / width, info.Height / height);
        paint(surface.Canvas);
        var ready = new PaintedPicture(surface.Snapshot());
        Pages?.Add(ready);
        return ready;
    }

    public void Dispose()
    {
        foreach (var ready in painted.Values) ready.Dispose();
        painted.Clear();
    }
}
