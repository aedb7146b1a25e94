using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>Beams of light that leave from the middle.</summary>
sealed class Rays : Widget
{
    const int Count = 12;

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKPath beams = CreateBeams();

    public override void Draw(SKCanvas canvas, float alpha)
    {
        paint.Shader ??= SKShader.CreateRadialGradient(
            default, 1, [Color.WithAlpha(120), Color.WithAlpha(0)], SKShaderTileMode.Clamp);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.Translate(Width / 2, Height / 2);
        canvas.Scale(Width / 2, Height / 2);
        canvas.DrawPath(beams, paint);
    }

    protected override void OnDestroyed()
    {
        paint.Shader?.Dispose();
        beams.Dispose();
    }

    static SKPath CreateBeams()
    {
        using var path = new SKPathBuilder();
        for (int i = 0; i < Count; i++)
        {
            path.MoveTo(0, 0);
            path.LineTo(At(i));
            path.LineTo(At(i + 0.5f));
            path.Close();
        }
        return path.Snapshot();

        static SKPoint At(float beam)
        {
            var (y, x) = MathF.SinCos(beam * MathF.Tau / Count);
            return new SKPoint(x, y);
        }
    }
}
