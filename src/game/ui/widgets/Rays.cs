using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>A sunburst that fades outwards.</summary>
public sealed class Rays : Widget
{
    const int Count = 12;

    SKPaint? paint;
    SKPath? figure;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        float radius = Width / 2;
        paint ??= new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                default, radius, [Color.WithAlpha(120), Color.WithAlpha(40), Color.WithAlpha(0)], [0, 0.5f, 1],
                SKShaderTileMode.Clamp),
        };
        figure ??= CreateFigure(radius);
        canvas.Translate(radius, Height / 2);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.DrawPath(figure, paint);
    }

    protected override void OnDestroyed()
    {
        paint?.Shader?.Dispose();
        paint?.Dispose();
        figure?.Dispose();
    }

    static SKPath CreateFigure(float radius)
    {
        using var outline = new SKPathBuilder();
        for (int i = 0; i < Count; i++)
        {
            float angle = i * MathF.Tau / Count;
            outline.AddPoly([default, At(angle - 0.13f), At(angle + 0.13f)]);
        }
        return outline.Detach();

        SKPoint At(float angle) => new(radius * MathF.Cos(angle), radius * MathF.Sin(angle));
    }
}
