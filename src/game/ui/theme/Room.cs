/*
 * Paints the background from two full-screen gradients: a round light and, over it, a vertical
 * darkening. Draw runs with the current screen size and has Paint rebuild the shaders only when
 * that size has changed.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>What is behind every screen without a picture of its own: a dark room with a lamp above its middle.</summary>
public sealed class Room : Widget
{
    readonly SKPaint light = new(), vignette = new();
    /// <summary>
    /// The size the shaders were built for, as their points and radius depend on it.
    /// </summary>
    SKSize paintedFor;

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var size = new SKSize(Width, Height);
        if (size != paintedFor) Paint(size);
        // With a shader set, only the alpha of the paint's colour counts, so this fades both
        // layers.
        light.Color = vignette.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
        canvas.DrawRect(0, 0, size.Width, size.Height, light);
        canvas.DrawRect(0, 0, size.Width, size.Height, vignette);
    }

    protected override void OnDestroyed()
    {
        light.Shader?.Dispose();
        vignette.Shader?.Dispose();
    }

    void Paint(SKSize size)
    {
        paintedFor = size;
        // Disposes of the shaders for the previous size before they are replaced.
        OnDestroyed();
        light.IsDither = vignette.IsDither = true;
        light.Shader = SKShader.CreateRadialGradient(new SKPoint(size.Width / 2, size.Height * 0.3f), size.Width * 0.62f,
            [Palette.Lamp, Palette.Cloth, Palette.Slate, Palette.Deep], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        vignette.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, size.Height),
            [Palette.Night.WithAlpha(0x70), Palette.Night.WithAlpha(0), Palette.Night.WithAlpha(0xB0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
    }
}
