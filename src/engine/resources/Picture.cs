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

    readonly Dictionary<int, SKImage> images = [];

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
        canvas.DrawImage(At(scale), box, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>The picture painted for at least a number of pixels a unit.</summary>
    public SKImage At(float pixelsPerUnit)
    {
        int step = (int)MathF.Ceiling(MathF.Log2(Math.Clamp(pixelsPerUnit, 0.05f, 8)) * StepsPerDoubling - 0.01f);
        if (images.TryGetValue(step, out var image)) return image;
        float scale = MathF.Pow(2, step / StepsPerDoubling);
        var info = new SKImageInfo((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale));
        using var surface = SKSurface.Create(info) ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Scale(info.Width / width, info.Height / height);
        paint(surface.Canvas);
        return images[step] = surface.Snapshot();
    }

    public void Dispose()
    {
        foreach (var image in images.Values) image.Dispose();
        images.Clear();
    }
}
