using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// The default background of all scenes: a wall in the light of a lamp. A scene needs a background of its own only if it shows
/// another place.
/// </summary>
public sealed class GameBackgroundView : Widget
{
    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Stage.ScreenPictures.GetLater("room", Paint) is { } picture) Stage.ScreenPictures.Draw(canvas, picture, alpha);
    }

    static void Paint(SKCanvas canvas, SKSizeI size)
    {
        // The wall is closer than in the lobby.
        const float seenHeight = 440, foot = 186;
        float scale = size.Height / seenHeight;
        canvas.Scale(scale);
        canvas.Translate(size.Width / scale / 2, seenHeight / 2);
        var all = SKRect.Create(-size.Width / scale / 2, -seenHeight / 2, size.Width / scale, seenHeight);
        canvas.Clear(new(0xFF1A0F0A));
        RoomWall.Paint(canvas, all, foot);

        using var glow = SKShader.CreateRadialGradient(default, 1,
            [Palette.Lamp.WithAlpha(0x90), Palette.Lamp.WithAlpha(0x34), Palette.Lamp.WithAlpha(0)], [0, 0.5f, 1],
            SKShaderTileMode.Clamp, new SKMatrix(380, 0, 0, 0, 190, -130, 0, 0, 1));
        using var dusk = SKShader.CreateRadialGradient(default, 1,
            [SKColors.Black.WithAlpha(0x10), SKColors.Black.WithAlpha(0x50), SKColors.Black.WithAlpha(0xB8)], [0, 0.5f, 1],
            SKShaderTileMode.Clamp, new SKMatrix(470, 0, 0, 0, 320, -40, 0, 0, 1));
        using var brush = new SKPaint { IsDither = true, Shader = glow, BlendMode = SKBlendMode.Screen };
        canvas.DrawRect(all, brush);
        (brush.Shader, brush.BlendMode) = (dusk, SKBlendMode.SrcOver);
        canvas.DrawRect(all, brush);
    }
}
