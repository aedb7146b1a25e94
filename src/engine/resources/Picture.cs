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

    const int LargestInPixels = 256;

    readonly Dictionary<int, PaintedPicture> painted = [];
    readonly Dictionary<SKSizeI, PaintedPicture> paintedInPixels = [];

    /// <summary>Where small pictures are painted together; without pages each has an image of its own.</summary>
    internal PicturePages? Pages { get; set; }

    /// <summary>Takes long to paint; then <c>paint</c> is called from several threads at once.</summary>
    public bool IsDear { get; init; }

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

    /// <summary>Fills a box of the canvas with the picture; one that stands still is drawn pixel for pixel.</summary>
    public void Draw(SKCanvas canvas, SKRect box, SKPaint? paint = null, bool isStill = false)
    {
        var matrix = canvas.TotalMatrix;
        if (isStill && matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 } && DrawInPixels(canvas, matrix, box, paint))
            return;
        float pixels = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        float scale = Math.Max(box.Width / width, box.Height / height) * pixels;
        if (scale <= 0 || float.IsNaN(scale)) return;
        // Painted for at least the number of pixels that are shown.
        int step = (int)MathF.Ceiling(MathF.Log2(Math.Clamp(scale, 0.05f, 8)) * StepsPerDoubling - 0.01f);
        if (!painted.TryGetValue(step, out var ready) || ready.IsLost)
        {
            float size = MathF.Pow(2, step / StepsPerDoubling);
            painted[step] = ready = Paint(new SKSizeI((int)MathF.Ceiling(width * size), (int)MathF.Ceiling(height * size)));
        }
        canvas.DrawImage(ready.Image, ready.Place, box, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    // As large as it is shown and on whole pixels, it is sharper, and cheaper to draw.
    bool DrawInPixels(SKCanvas canvas, in SKMatrix matrix, SKRect box, SKPaint? paint)
    {
        var shown = matrix.MapRect(box);
        var size = new SKSizeI((int)MathF.Round(shown.Width), (int)MathF.Round(shown.Height));
        if (Math.Min(size.Width, size.Height) < 1 || Math.Max(size.Width, size.Height) > LargestInPixels) return false;
        if (!paintedInPixels.TryGetValue(size, out var ready) || ready.IsLost) paintedInPixels[size] = ready = Paint(size);
        var place = SKRect.Create(
            (MathF.Round(shown.Left) - matrix.TransX) / matrix.ScaleX, (MathF.Round(shown.Top) - matrix.TransY) / matrix.ScaleY,
            size.Width / matrix.ScaleX, size.Height / matrix.ScaleY);
        canvas.DrawImage(ready.Image, ready.Place, place, SKSamplingOptions.Default, paint);
        return true;
    }

    /// <summary>Paints it at its natural size, as a part of another picture.</summary>
    public void PaintOn(SKCanvas canvas) => paint(canvas);

    PaintedPicture Paint(SKSizeI size)
    {
        var ready = new PaintedPicture(IsDear
            ? ScreenPictures.PaintInStrips(size, (canvas, _) => PaintScaled(canvas), SKAlphaType.Premul)
            : PaintAtOnce());
        Pages?.Add(ready);
        return ready;

        SKImage PaintAtOnce()
        {
            var info = new SKImageInfo(size.Width, size.Height);
            using var surface = SKSurface.Create(info)
                ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
            PaintScaled(surface.Canvas);
            return surface.Snapshot();
        }

        void PaintScaled(SKCanvas canvas)
        {
            canvas.Scale(size.Width / width, size.Height / height);
            paint(canvas);
        }
    }

    public void Dispose()
    {
        foreach (var ready in painted.Values.Concat(paintedInPixels.Values)) ready.Dispose();
        painted.Clear();
        paintedInPixels.Clear();
    }
}
