using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Opaque pictures of exactly the screen's size, each painted once however many objects show it. They are the dearest to paint,
/// so each processor paints a strip.
/// </summary>
public sealed class ScreenPictures(Stage stage)
{
    readonly Dictionary<string, Task<SKImage>> pictures = [];
    ScreenSize paintedFor;

    /// <param name="name">What the picture is kept by.</param>
    /// <param name="paint">Paints the whole screen, in pixels; it is called for each strip, from several threads at once.</param>
    public SKImage Get(string name, Action<SKCanvas, SKSizeI> paint)
    {
        if (paintedFor != stage.Screen)
        {
            foreach (var old in pictures.Values) old.ContinueWith(painted => painted.Result.Dispose());
            pictures.Clear();
            paintedFor = stage.Screen;
        }
        if (!pictures.ContainsKey(name)) Begin(name, paint);
        return pictures[name].GetAwaiter().GetResult();
    }

    /// <summary>Paints a picture beside the game that will soon be asked for; not on a stage that nobody looks at.</summary>
    public void Prepare(string name, Action<SKCanvas, SKSizeI> paint)
    {
        if (paintedFor == stage.Screen && !pictures.ContainsKey(name)) Begin(name, paint);
    }

    void Begin(string name, Action<SKCanvas, SKSizeI> paint)
    {
        var size = new SKSizeI(stage.Screen.Width, stage.Screen.Height);
        pictures[name] = Task.Run(() => PaintInStrips(size, paint));
    }

    /// <summary>Paints a picture of any size in the same way, for the caller to keep.</summary>
    public static SKImage PaintInStrips(
        SKSizeI size, Action<SKCanvas, SKSizeI> paint, SKAlphaType alpha = SKAlphaType.Opaque)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, alpha));
        int strips = Math.Clamp(Environment.ProcessorCount, 1, 16), height = (size.Height + strips - 1) / strips;
        Parallel.For(0, strips, strip =>
        {
            int top = strip * height;
            if (top >= size.Height) return;
            var info = bitmap.Info.WithSize(size.Width, Math.Min(height, size.Height - top));
            using var surface = SKSurface.Create(info, bitmap.GetPixels() + top * bitmap.RowBytes, bitmap.RowBytes);
            surface.Canvas.Translate(0, -top);
            paint(surface.Canvas, size);
        });
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}
