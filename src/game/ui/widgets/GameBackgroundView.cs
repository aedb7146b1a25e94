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

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        paint.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
        var picture = Stage.ScreenPictures.Get("room", Paint);
        canvas.DrawImage(picture, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default, paint);
    }

    static void Paint(SKCanvas canvas, SKSizeI size)
    {
        using var lamp = SKShader.CreateRadialGradient(new SKPoint(size.Width / 2f, size.Height * 0.3f), size.Width * 0.62f,
            [Palette.Lamp, Palette.Cloth, Palette.Slate, Palette.Deep], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var dusk = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, size.Height),
            [Palette.Night.WithAlpha(0x70), Palette.Night.WithAlpha(0), Palette.Night.WithAlpha(0xB0)], [0, 0.35f, 1],
            SKShaderTileMode.Clamp);
        using var brush = new SKPaint { IsDither = true, Shader = lamp };
        canvas.DrawPaint(brush);
        brush.Shader = dusk;
        canvas.DrawPaint(brush);
    }
}
