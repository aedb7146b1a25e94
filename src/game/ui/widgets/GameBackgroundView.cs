using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A dark room with a lamp above its middle. One stands behind every scene, so a scene needs a picture of its own only when
/// it plays elsewhere.
/// </summary>
public sealed class GameBackgroundView : Widget
{
    readonly SKPaint paint = new();
    SKImage? painted;

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        // Soft light over the whole screen is the dearest thing to paint, so it is painted once for each size of the screen.
        var size = new SKSizeI(Stage.Screen.Width, Stage.Screen.Height);
        if (painted == null || painted.Width != size.Width || painted.Height != size.Height)
        {
            painted?.Dispose();
            painted = Paint(size);
        }
        paint.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
        canvas.DrawImage(painted, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default, paint);
    }

    protected override void OnDestroyed() => painted?.Dispose();

    static SKImage Paint(SKSizeI size)
    {
        using var surface = SKSurface.Create(
            new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        using var lamp = SKShader.CreateRadialGradient(new SKPoint(size.Width / 2f, size.Height * 0.3f), size.Width * 0.62f,
            [Palette.Lamp, Palette.Cloth, Palette.Slate, Palette.Deep], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var dusk = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, size.Height),
            [Palette.Night.WithAlpha(0x70), Palette.Night.WithAlpha(0), Palette.Night.WithAlpha(0xB0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        using var brush = new SKPaint { IsDither = true, Shader = lamp };
        surface.Canvas.DrawPaint(brush);
        brush.Shader = dusk;
        surface.Canvas.DrawPaint(brush);
        return surface.Snapshot();
    }
}
