using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Opaque pictures that fill the whole screen, each painted once however many objects show it. They are the dearest to paint, so
/// each processor paints a strip; and the largest, so only the last few are kept.
/// </summary>
public sealed class ScreenPictures(Stage stage)
{
    /// <summary>All scenes of a small window; on the largest screens only those of the last scenes.</summary>
    const long MostBytes = 40_000_000;

    /// <summary>A scene and what is behind it, and the next scene.</summary>
    const int Fewest = 3;

    readonly SKPaint paint = new();

    /// <summary>The one used last stands at the end.</summary>
    readonly List<Kept> pictures = [];

    /// <param name="name">What the picture is kept by.</param>
    /// <param name="paint">Paints the whole screen, in pixels; it is called for each strip, from several threads at once.</param>
    public SKImage Get(string name, Action<SKCanvas, SKSizeI> paint) => Get(name, stage.Screen, paint);

    /// <summary>The picture as it is for another size of the window.</summary>
    public SKImage Get(string name, ScreenSize screen, Action<SKCanvas, SKSizeI> paint)
    {
        var picture = Find(name, screen);
        if (picture == null)
        {
            picture = Begin(name, screen, paint);
        }
        else if (pictures[^1] != picture)
        {
            pictures.Remove(picture);
            pictures.Add(picture);
        }
        return picture.Show(stage.Card);
    }

    /// <summary>Draws a picture over the whole screen, from its top left corner on.</summary>
    public void Draw(SKCanvas canvas, SKImage picture, float alpha)
    {
        // Told that nothing below will be seen, the graphics library leaves it out.
        if (alpha == 1) canvas.Clear();
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        var screen = new SKRect(0, 0, stage.Screen.UnitWidth, stage.Screen.UnitHeight);
        canvas.DrawImage(picture, screen, SKSamplingOptions.Default, paint);
    }

    /// <summary>Paints a picture beside the game that will soon be asked for; not on a stage that nobody looks at.</summary>
    public void Prepare(string name, Action<SKCanvas, SKSizeI> paint)
    {
        if (stage.PaintingTime.IsLimited && Find(name, stage.Screen) == null) Begin(name, stage.Screen, paint);
    }

    /// <summary>
    /// For what mostly lies hidden under others: the picture is painted beside the game, and there is none until then.
    /// </summary>
    public SKImage? GetLater(string name, Action<SKCanvas, SKSizeI> paint)
    {
        Prepare(name, paint);
        if (!stage.PaintingTime.CanWait || Find(name, stage.Screen)!.IsPainted) return Get(name, paint);
        stage.PaintingTime.Postpone();
        return null;
    }

    /// <summary>
    /// Takes one of those that have been painted beside the game to the graphics card, before the scene that wants it comes: that
    /// one has enough to do.
    /// </summary>
    internal void Settle() => pictures.Find(picture => picture.IsWaiting)?.Show(stage.Card);

    /// <summary>Forgets them all.</summary>
    public void Clear()
    {
        foreach (var picture in pictures) picture.Dispose();
        pictures.Clear();
    }

    /// <summary>Goes on with what has been painted for a stage that was shown before.</summary>
    public void TakeOver(ScreenPictures others)
    {
        pictures.InsertRange(0, others.pictures);
        others.pictures.Clear();
    }

    Kept? Find(string name, ScreenSize screen) => pictures.Find(picture => picture.Name == name && picture.Screen == screen);

    Kept Begin(string name, ScreenSize screen, Action<SKCanvas, SKSizeI> paint)
    {
        var size = new SKSizeI(screen.Width, screen.Height);
        var picture = new Kept(name, screen, Task.Run(() => PaintInStrips(size, paint)));
        pictures.Add(picture);
        while (pictures.Count > Fewest && pictures.Sum(kept => kept.Bytes) > MostBytes)
        {
            pictures[0].Dispose();
            pictures.RemoveAt(0);
        }
        return picture;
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

    sealed class Kept(string name, ScreenSize screen, Task<SKImage> painting) : IDisposable
    {
        SKImage? shown;

        public string Name => name;
        public ScreenSize Screen => screen;
        public long Bytes => 4L * screen.Width * screen.Height;

        public bool IsPainted => painting.IsCompleted;

        /// <summary>It is painted and was never shown.</summary>
        public bool IsWaiting => shown == null && painting.IsCompletedSuccessfully;

        /// <summary>The picture, which moves to the graphics card when it is first shown.</summary>
        public SKImage Show(GRRecordingContext? card) => shown ??= DrawingSurfaces.Move(painting.GetAwaiter().GetResult(), card);

        public void Dispose()
        {
            if (shown != null) shown.Dispose();
            else painting.ContinueWith(painted => painted.Result.Dispose());
        }
    }
}
