using SkiaSharp;

namespace Zorvanta.Engine.Resources;

static class DrawingSurfaces
{
    /// <summary>Creates a transparent surface for something that the stage will show.</summary>
    /// <param name="card">
    /// The graphics card that draws the stage, or null. Surfaces on the card needn't be copied to it later. The caller must
    /// dispose such a surface and the images taken from it, because the garbage collector's thread must not access the card.
    /// </param>
    public static SKSurface Create(GRRecordingContext? card, SKImageInfo info)
    {
        return (card == null ? SKSurface.Create(info) : SKSurface.Create(card, false, info))
            ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
    }

    /// <summary>Moves an image to the graphics card and frees its memory.</summary>
    public static SKImage Move(SKImage painted, GRRecordingContext? card)
    {
        if (card == null) return painted;
        using var surface = Create(card, painted.Info);
        surface.Canvas.DrawImage(painted, 0, 0, SKSamplingOptions.Default);
        painted.Dispose();
        return surface.Snapshot();
    }
}
