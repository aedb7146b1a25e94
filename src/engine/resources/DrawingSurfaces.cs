using SkiaSharp;

namespace Zorvanta.Engine.Resources;

static class DrawingSurfaces
{
    /// <summary>A transparent surface for what a stage will show.</summary>
    /// <param name="card">
    /// The graphics card that draws the stage, if one does: what is made there needs no way to it. Whoever asks for the surface
    /// disposes it, and the images that he takes of it: the card is not to be touched by the garbage collector's thread.
    /// </param>
    public static SKSurface Create(GRRecordingContext? card, SKImageInfo info)
    {
        return (card == null ? SKSurface.Create(info) : SKSurface.Create(card, false, info))
            ?? throw new InvalidOperationException($"No memory for a picture of {info.Size}.");
    }

    /// <summary>Takes a painted picture to the graphics card, so that memory no longer holds it as well.</summary>
    public static SKImage Move(SKImage painted, GRRecordingContext? card)
    {
        if (card == null) return painted;
        using var surface = Create(card, painted.Info);
        surface.Canvas.DrawImage(painted, 0, 0, SKSamplingOptions.Default);
        painted.Dispose();
        return surface.Snapshot();
    }
}
