using SkiaSharp;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Engine.Display;

/// <summary>
/// Draws the objects of some layers. A camera with a higher order draws over the others. It can zoom, pan and blur; the blur also
/// affects what other cameras have drawn below it.
/// </summary>
public sealed class Camera : Component
{
    SKSurface? small, blurred;

    /// <summary>One bit per layer.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    public int Order { get; set; }

    /// <summary>The shown part of the stage's height: 1 is all of it, and smaller values zoom in.</summary>
    public float Size { get; set; } = 1;

    /// <summary>The radius of the blur in UI units; 0 is sharp.</summary>
    public float Blur { get; set; }

    /// <summary>For developers: outlines every widget that the camera shows.</summary>
    public bool ShowsBoxes { get; set; }

    protected override void OnDestroyed()
    {
        small?.Dispose();
        blurred?.Dispose();
    }

    internal void Describe(Look look, Panel root)
    {
        look.Add(ShowsBoxes);
        look.Add(Layers);
        look.Add(Size);
        look.Add(Blur);
        look.Add(new SKPoint(Object.X, Object.Y));
        if (Blur > 0) look.AddAsOne(() => root.Describe(look, Layers));
        else root.Describe(look, Layers);
    }

    /// <summary>The transformation from stage units to pixels for this camera.</summary>
    internal SKMatrix Look(in SKMatrix toScreen)
    {
        if (Size == 1 && Object.X == 0 && Object.Y == 0) return toScreen;
        var zoomed = toScreen.PreConcat(SKMatrix.CreateScale(1 / Size, 1 / Size));
        return zoomed.PreConcat(SKMatrix.CreateTranslation(-Object.X, -Object.Y));
    }

    internal void Draw(SKSurface target, in SKMatrix toScreen, SKSizeI pixels, Panel root, StillGround ground)
    {
        DrawItems(target, toScreen, pixels, root, ground);
        if (!ShowsBoxes) return;
        using var line = new SKPaint { Color = SKColors.Magenta, Style = SKPaintStyle.Stroke };
        root.DrawBoxes(target.Canvas, Look(toScreen), Layers, line);
    }

    void DrawItems(SKSurface target, in SKMatrix toScreen, SKSizeI pixels, Panel root, StillGround ground)
    {
        var look = Look(toScreen);
        if (Blur <= 0)
        {
            root.Draw(target.Canvas, look, Layers, ground);
            return;
        }
        if (!ground.Leaves()) return;

        root.Draw(target.Canvas, look, Layers);
        // A quarter of the size is enough, since the blur hides the lost detail.
        const int shrink = 4;
        var info = new SKImageInfo(Math.Max(1, pixels.Width / shrink), Math.Max(1, pixels.Height / shrink));
        if (small == null || small.Canvas.DeviceClipBounds.Size != info.Size)
        {
            OnDestroyed();
            small = DrawingSurfaces.Create(target.Context, info);
            blurred = DrawingSurfaces.Create(target.Context, info);
        }
        Spread(target, small, 1f / shrink);
        // Each of the two passes adds half of the blur's variance.
        float distance = Blur * toScreen.ScaleX / shrink * MathF.Sqrt(5 / 8f);
        Spread(small, blurred!, distance);
        Spread(blurred!, small, distance);
        using var soft = small.Snapshot();
        target.Canvas.ResetMatrix();
        target.Canvas.DrawImage(soft, SKRect.Create(pixels.Width, pixels.Height), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>
    /// Draws a picture five times over another: once in place and once shifted towards each corner. Skia's own blur would compile
    /// a shader for each strength, which delays the first panel.
    /// </summary>
    static void Spread(SKSurface from, SKSurface to, float distance)
    {
        using var picture = from.Snapshot();
        using var paint = new SKPaint();
        var size = to.Canvas.DeviceClipBounds.Size;
        var sampling = new SKSamplingOptions(SKFilterMode.Linear);
        to.Canvas.Clear(SKColors.Transparent);
        to.Canvas.DrawImage(picture, SKRect.Create(size), sampling);
        for (int corner = 0; corner < 4; corner++)
        {
            // Weights all five copies equally.
            paint.Color = SKColors.White.WithAlpha((byte)(255 / (corner + 2)));
            float right = corner % 2 == 0 ? distance : -distance, down = corner < 2 ? distance : -distance;
            to.Canvas.DrawImage(picture, SKRect.Create(new SKPoint(right, down), size), sampling, paint);
        }
    }
}
