using System.Collections.Concurrent;
using System.Diagnostics;
using SkiaSharp;
using Svg;
using Steps = ShimSkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// A picture that is rendered once for each size on the screen, so that it is always sharp. The rendered images are kept.
/// </summary>
public sealed class Picture(float width, float height, Action<SKCanvas> paint) : IDisposable
{
    // While a tween changes the size, the picture is rendered for only a few sizes.
    const float StepsPerDoubling = 4;

    const int LargestInPixels = 256;

    // The limit for the length of a line, as a multiple of the picture's shorter side. Drawing a line takes time and memory for
    // all of it, even outside of the picture: a very long one could take hours.
    const float LongestLine = 20;

    // A transparent border, so that the edges are smooth when the picture isn't aligned with the pixels.
    const int Rim = 1;

    readonly Dictionary<SKSizeI, PaintedPicture> painted = [];

    /// <summary>Images that were rendered ahead of their first use; null once they have been used.</summary>
    readonly ConcurrentDictionary<SKSizeI, SKImage?> paintedAhead = [];

    Task? beside;

    static Picture()
    {
        // A picture must not load other files.
        SvgDocument.ResolveExternalElements = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
    }

    /// <summary>The pages that small pictures share. Without pages, each has an image of its own.</summary>
    internal PicturePages? Pages { get; set; }

    /// <summary>
    /// Whether the picture takes long to render, so that the game doesn't wait for it. <c>paint</c> is then called from several
    /// threads at once.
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
                        // Math.Max returns NaN if either value is NaN.
                        longest = Math.Max(longest, (Math.Max(size.Width, size.Height) + paint.StrokeWidth) * scale);
                    }
                    break;
            }
        }
        return longest;
    }

    /// <summary>Draws the picture into a box of the canvas. If it stands still, it is aligned with the pixels.</summary>
    /// <param name="time">The time limit for rendering; null to render the picture at once if necessary.</param>
    public void Draw(SKCanvas canvas, SKRect box, SKPaint? paint = null, bool isStill = false, PaintingTime? time = null)
    {
        var matrix = canvas.TotalMatrix;
        if (isStill && matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 })
        {
            // Rendered in its exact size and aligned with the pixels, it is sharper and faster to draw.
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
    /// Renders the picture ahead for a size in pixels at which it will soon stand still. This may run on another thread if
    /// <c>paint</c> allows it.
    /// </summary>
    public void Prepare(SKSize shown)
    {
        var size = new SKSizeI((int)MathF.Round(shown.Width), (int)MathF.Round(shown.Height));
        if (!FitsInPixels(size)) size = SizeAt(StepFor(Math.Max(shown.Width / width, shown.Height / height)));
        paintedAhead.GetOrAdd(size, PaintAtOnce);
    }

    // Rounds up, so that the rendered picture has at least as many pixels as shown.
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

    /// <summary>Draws the picture rendered for another size, if there is one, until the right one is ready.</summary>
    void DrawOther(SKCanvas canvas, SKRect box, SKPaint? paint)
    {
        if (painted.Values.FirstOrDefault(other => !other.IsLost) is { } other) Draw(canvas, other, box, paint);
    }

    /// <summary>The picture rendered in a size. Null if the time is up; then a later frame renders it.</summary>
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
        // Throws the error of the last attempt to the caller.
        if (beside is { IsFaulted: true }) beside.GetAwaiter().GetResult();
        beside = Task.Run(() => paintedAhead.GetOrAdd(size, PaintAtOnce));
    }

    /// <summary>Draws the picture in its natural size, as a part of another picture.</summary>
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
        foreach (var ready in painted.Values)
        {
            Pages?.Forget(ready);
            ready.Dispose();
        }
        foreach (var ahead in paintedAhead.Values) ahead?.Dispose();
        painted.Clear();
        paintedAhead.Clear();
    }
}
