using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>Keeps what is dear to paint and rarely looked at, in a tenth of a painting's memory.</summary>
public static class Photograph
{
    /// <summary>Painted once, without anything transparent; it is developed whenever it is drawn.</summary>
    public static SKImage Take(SKImageInfo info, Action<SKCanvas> paint)
    {
        using var surface = DrawingSurfaces.Create(null, info);
        paint(surface.Canvas);
        using var painting = surface.Snapshot();
        using var photograph = painting.Encode(SKEncodedImageFormat.Jpeg, 95);
        return SKImage.FromEncodedData(photograph);
    }
}
