using System.Collections.Concurrent;
using System.Diagnostics;
using SkiaSharp;
using Svg;
using Steps = ShimSkiaSharp;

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

    // Times the picture's shorter side. Whoever draws a line works on all of it, also on what nobody sees: for a very long one
    // he would need hours, and all memory.
    const float LongestLine = 20;

    // Nothing is painted around it, so that its edges are smooth where it doesn't stand on whole pixels.
    const int Rim = 1;

    readonly Dictionary<SKSizeI, PaintedPicture> painted = [];

    /// <summary>Painted before it is shown; none where it has been shown since.</summary>
    readonly ConcurrentDictionary<SKSizeI, SKImage?> paintedAhead = [];

    Task? beside;

    static Picture()
    {
        // A picture is all in its own file.
        SvgDocument.ResolveExternalElements = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
    }

    /// <summary>Where small pictures are painted together; without pages each has an image of its own.</summary>
    internal PicturePages? Pages { get; set; }

    /// <summary>
    /// Takes long to paint: where somebody watches, the game doesn't wait for it. <c>paint</c> is called from several threads
    /// at once.
    /// </summary>
    public bool IsDear { get; init; }

    /// <summary>The natural size in UI units.</summary>
    public float Width => width;
    public float Height => height;

    public static Picture FromSvg(Stream svg)
    {
        var source = new Svg.Skia.SKSvg();
        var drawing = source.Load(svg) ?? throw new InvalidDataException("The file holds no picture.");
        var bounds = drawing.CullRect;
        if (!(FindLongestLine(source) <= LongestLine * Math.Min(bounds.Width, bounds.Height)))
            throw new InvalidDataException("A line reaches too far out of the picture.");
        return new Picture(bounds.Width, bounds.Height, canvas =>
        {
            canvas.Translate(-bounds.Left, -bounds.Top);
            canvas.DrawPicture(drawing);
        });
    }

    static float FindLongestLine(Svg.Skia.SKSvg source)
    {
        float scale = 1, longest = 0;
        var outer = new Stack<float>();
        foreach (var command in source.Model?.Commands ?? [])
        {
            switch (command)
            {
                case Steps.SaveCanvasCommand or Steps.SaveLayerCanvasCommand:
                    outer.Push(scale);
                    break;
                case Steps.RestoreCanvasCommand:
                    scale = outer.Pop();
                    break;
                case Steps.SetMatrixCanvasCommand { TotalMatrix: var matrix }:
                    scale = Math.Max(float.Hypot(matrix.ScaleX, matrix.SkewY), float.Hypot(matrix.SkewX, matrix.ScaleY));
                    break;
                case Steps.DrawPathCanvasCommand { Path: { } path, Paint: { Style: not Steps.SKPaintStyle.Fill } paint }:
                    using (var line = source.SkiaModel.ToSKPath(path))
                    {
                        var size = line.Bounds.Size;
                        // Math.Max hands on what is no number.
                        longest = Math.Max(longest, (Math.Max(size.Width, size.Height) + paint.StrokeWidth) * scale);
                    }
                    break;
            }
        }
        return longest;
    }

    /// <summary>Fills a box of the canvas with the picture; one that stands still is drawn pixel for pixel.</summary>
    /// <param name="time">Without one, the picture is painted at once if it isn't there.</param>
    public void Draw(SKCanvas canvas, SKRect box, SKPaint? paint = null, bool isStill = false, PaintingTime? time = null)
    {
        var matrix = canvas.TotalMatrix;
        if (isStill && matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 })
        {
            // As large as it is shown and on whole pixels, it is sharper, and cheaper to draw.
            var shown = matrix.MapRect(box);
            var size = new SKSizeI((int)MathF.Round(shown.Width), (int)MathF.Round(shown.Height));
            if (FitsInPixels(size))
            {
                if (Find(size, time) is { } exact)
                {
                    var place = SKRect.Create((MathF.Round(shown.Left) - matrix.TransX) / matrix.ScaleX,
                        (MathF.Round(shown.Top) - matrix.TransY) / matrix.ScaleY,
                        size.Width / matrix.ScaleX, size.Height / matrix.ScaleY);
                    canvas.DrawImage(
                        exact.Image, SKRect.Inflate(exact.Place, -Rim, -Rim), place, SKSamplingOptions.Default, paint);
                    return;
                }
                DrawOther(canvas, box, paint);
                return;
            }
        }
        float pixels = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        float scale = Math.Max(box.Width / width, box.Height / height) * pixels;
        if (scale <= 0 || float.IsNaN(scale)) return;
        if (Find(SizeAt(StepFor(scale)), time) is { } ready) Draw(canvas, ready, box, paint);
        else DrawOther(canvas, box, paint);
    }

    /// <summary>
    /// Paints it as it will soon be shown, standing still, with so many pixels. This can be done beside the game if <c>paint</c>
    /// may be called there.
    /// </summary>
    public void Prepare(SKSize shown)
    {
        var size = new SKSizeI((int)MathF.Round(shown.Width), (int)MathF.Round(shown.Height));
        if (!FitsInPixels(size)) size = SizeAt(StepFor(Math.Max(shown.Width / width, shown.Height / height)));
        paintedAhead.GetOrAdd(size, PaintAtOnce);
    }

    // Painted for at least the number of pixels that are shown.
    static int StepFor(float scale) =>
        (int)MathF.Ceiling(MathF.Log2(Math.Clamp(scale, 0.05f, 8)) * StepsPerDoubling - 0.01f);

    SKSizeI SizeAt(int step)
    {
        float size = MathF.Pow(2, step / StepsPerDoubling);
        return new SKSizeI((int)MathF.Ceiling(width * size), (int)MathF.Ceiling(height * size));
    }

    static bool FitsInPixels(SKSizeI size) =>
        Math.Min(size.Width, size.Height) >= 1 && Math.Max(size.Width, size.Height) <= LargestInPixels;

    static void Draw(SKCanvas canvas, PaintedPicture ready, SKRect box, SKPaint? paint)
    {
        box.Inflate(Rim * box.Width / (ready.Place.Width - 2 * Rim), Rim * box.Height / (ready.Place.Height - 2 * Rim));
        canvas.DrawImage(ready.Image, ready.Place, box, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>Until it is painted for this size, one of another size stands in for it.</summary>
    void DrawOther(SKCanvas canvas, SKRect box, SKPaint? paint)
    {
        if (painted.Values.FirstOrDefault(other => !other.IsLost) is { } other) Draw(canvas, other, box, paint);
    }

    /// <summary>The picture in a size, painted now if there is time; else it comes with one of the next frames.</summary>
    PaintedPicture? Find(SKSizeI size, PaintingTime? time)
    {
        if (painted.TryGetValue(size, out var ready))
        {
            if (!ready.IsLost) return ready;
            painted.Remove(size);
            paintedAhead.TryRemove(size, out _);
        }
        if (time != null && !(paintedAhead.TryGetValue(size, out var ahead) && ahead != null))
        {
            if (IsDear && time.CanWait) PaintBeside(size);
            if (IsDear ? time.CanWait : time.IsUp)
            {
                time.Postpone();
                return null;
            }
        }
        long began = Stopwatch.GetTimestamp();
        painted[size] = ready = Paint(size);
        time?.Spend(began);
        return ready;
    }

    void PaintBeside(SKSizeI size)
    {
        if (beside is { IsCompleted: false }) return;
        // Whoever draws it hears of an error.
        if (beside is { IsFaulted: true }) beside.GetAwaiter().GetResult();
        beside = Task.Run(() => paintedAhead.GetOrAdd(size, PaintAtOnce));
    }

    /// <summary>Paints it at its natural size, as a part of another picture.</summary>
    public void PaintOn(SKCanvas canvas)
    {
        int saved = canvas.Save();
        paint(canvas);
        canvas.RestoreToCount(saved);
    }

    PaintedPicture Paint(SKSizeI size)
    {
        paintedAhead.TryGetValue(size, out var ahead);
        paintedAhead[size] = null;
        var ready = new PaintedPicture(
            ahead ?? (IsDear
                ? ScreenPictures.PaintInStrips(ImageFor(size), (canvas, _) => PaintScaled(canvas, size), SKAlphaType.Premul)
                : PaintAtOnce(size)),
            WithRim(size));
        Pages?.Add(ready);
        return ready;
    }

    SKImage PaintAtOnce(SKSizeI size)
    {
        var image = ImageFor(size);
        var info = new SKImageInfo(image.Width, image.Height);
        using var surface = SKSurface.Create(info)
            ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
        PaintScaled(surface.Canvas, size);
        return surface.Snapshot();
    }

    static SKSizeI WithRim(SKSizeI size) => new(size.Width + 2 * Rim, size.Height + 2 * Rim);

    static SKSizeI ImageFor(SKSizeI size) => PaintedPicture.ImageFor(WithRim(size));

    void PaintScaled(SKCanvas canvas, SKSizeI size)
    {
        canvas.Translate(Rim, Rim);
        canvas.ClipRect(SKRect.Create(size.Width, size.Height));
        canvas.Scale(size.Width / width, size.Height / height);
        paint(canvas);
    }

    public void Dispose()
    {
        foreach (var ready in painted.Values) ready.Dispose();
        foreach (var ahead in paintedAhead.Values) ahead?.Dispose();
        painted.Clear();
        paintedAhead.Clear();
    }
}
