using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>Compresses images that take long to render and are rarely shown, to a tenth of their memory.</summary>
public static class Photograph
{
    /// <summary>Renders an opaque image once. It is decompressed each time it is drawn.</summary>
    public static SKImage Take(SKImageInfo info, Action<SKCanvas> paint)
    {
        using var surface = DrawingSurfaces.Create(null, info);
        paint(surface.Canvas);
        using var painting = surface.Snapshot();
        using var photograph = painting.Encode(SKEncodedImageFormat.Jpeg, 95);
        return SKImage.FromEncodedData(photograph);
    }
}
