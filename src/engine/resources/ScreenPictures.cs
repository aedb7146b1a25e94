using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Opaque pictures that fill the whole screen. Each is rendered once and can be shown by many objects. Rendering them takes
/// longest, so all processor cores share the work. They also use the most memory, so only the last few are kept.
/// </summary>
public sealed class ScreenPictures(Stage stage)
{
    /// <summary>Enough for all scenes in a small window, and for the last scenes on the largest screens.</summary>
    const long MostBytes = 40_000_000;

    /// <summary>Enough for a scene, its background, and the next scene.</summary>
    const int Fewest = 3;

    readonly SKPaint paint = new();

    /// <summary>In the order of use; the last used one is at the end.</summary>
    readonly List<Kept> pictures = [];

    /// <param name="name">The key under which the picture is kept.</param>
    /// <param name="paint">Draws the whole screen, in pixels. It is called for each strip, from several threads at once.</param>
    public SKImage Get(string name, Action<SKCanvas, SKSizeI> paint) => Get(name, stage.Screen, paint);

    /// <summary>The picture for another size of the window.</summary>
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

    /// <summary>Draws a picture over the whole screen.</summary>
    public void Draw(SKCanvas canvas, SKImage picture, float alpha)
    {
        // After a clear, the graphics library skips everything drawn before.
        if (alpha == 1) canvas.Clear();
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        var screen = new SKRect(0, 0, stage.Screen.UnitWidth, stage.Screen.UnitHeight);
        canvas.DrawImage(picture, screen, SKSamplingOptions.Default, paint);
    }

    /// <summary>
    /// Starts rendering a picture in the background that will soon be needed, unless the stage isn't shown in real time.
    /// </summary>
    public void Prepare(string name, Action<SKCanvas, SKSizeI> paint)
    {
        if (stage.PaintingTime.IsLimited && Find(name, stage.Screen) == null) Begin(name, stage.Screen, paint);
    }

    /// <summary>
    /// For pictures that are mostly hidden: renders the picture in the background, and returns null until it is ready.
    /// </summary>
    public SKImage? GetLater(string name, Action<SKCanvas, SKSizeI> paint)
    {
        Prepare(name, paint);
        if (!stage.PaintingTime.CanWait || Find(name, stage.Screen)!.IsPainted) return Get(name, paint);
        stage.PaintingTime.Postpone();
        return null;
    }

    /// <summary>
    /// Moves one of the pictures rendered in the background to the graphics card, so that the scene that needs it starts faster.
    /// </summary>
    internal void Settle() => pictures.Find(picture => picture.IsWaiting)?.Show(stage.Card);

    /// <summary>Removes all pictures.</summary>
    public void Clear()
    {
        foreach (var picture in pictures) picture.Dispose();
        pictures.Clear();
    }

    /// <summary>Takes over the pictures of another stage.</summary>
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

    /// <summary>Renders a picture of any size in the same way. The caller keeps it.</summary>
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

        /// <summary>Whether the picture is rendered but has never been shown.</summary>
        public bool IsWaiting => shown == null && painting.IsCompletedSuccessfully;

        /// <summary>Returns the picture. The first call moves it to the graphics card.</summary>
        public SKImage Show(GRRecordingContext? card) => shown ??= DrawingSurfaces.Move(painting.GetAwaiter().GetResult(), card);

        public void Dispose()
        {
            if (shown != null) shown.Dispose();
            else painting.ContinueWith(painted => painted.Result.Dispose());
        }
    }
}
