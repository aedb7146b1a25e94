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
    readonly List<SKImage> ownImages = [];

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
        var (image, place) = At(scale);
        canvas.DrawImage(image(), place, box, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    // The picture painted for at least a number of pixels a unit.
    PaintedPicture At(float pixelsPerUnit)
    {
        int step = (int)MathF.Ceiling(MathF.Log2(Math.Clamp(pixelsPerUnit, 0.05f, 8)) * StepsPerDoubling - 0.01f);
        if (painted.TryGetValue(step, out var known)) return known;
        float scale = MathF.Pow(2, step / StepsPerDoubling);
        int pixelWidth = (int)MathF.Ceiling(width * scale), pixelHeight = (int)MathF.Ceiling(height * scale);
        return painted[step] = Pages?.Paint(pixelWidth, pixelHeight, PaintScaled) ?? PaintAlone();

        void PaintScaled(SKCanvas canvas)
        {
            canvas.Scale(pixelWidth / width, pixelHeight / height);
            paint(canvas);
        }

        PaintedPicture PaintAlone()
        {
            var info = new SKImageInfo(pixelWidth, pixelHeight);
            using var surface = SKSurface.Create(info) ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
            PaintScaled(surface.Canvas);
            var image = surface.Snapshot();
            ownImages.Add(image);
            return new PaintedPicture(() => image, info.Rect);
        }
    }

    public void Dispose()
    {
        foreach (var image in ownImages) image.Dispose();
        ownImages.Clear();
        painted.Clear();
    }
}
