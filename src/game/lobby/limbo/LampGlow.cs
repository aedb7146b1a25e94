using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Lobby;

/// <summary>A soft light, brightest in its middle.</summary>
public sealed class LampGlow : Widget
{
    readonly SKPaint paint = new() { IsDither = true, BlendMode = SKBlendMode.Plus };
    SKColor paintedIn;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (paintedIn != Color)
        {
            paintedIn = Color;
            paint.Shader?.Dispose();
            paint.Shader = SKShader.CreateRadialGradient(default, 1,
                [Color, Color.WithAlpha((byte)(Color.Alpha / 3)), Color.WithAlpha(0)],
                [0, 0.45f, 1], SKShaderTileMode.Clamp);
        }
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.Translate(Width / 2, Height / 2);
        canvas.Scale(Width / 2, Height / 2);
        canvas.DrawCircle(0, 0, 1, paint);
    }

    protected override void OnDestroyed() => paint.Shader?.Dispose();
}
