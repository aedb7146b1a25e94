using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>A stroke of light from the object's place along its x axis; its length is the width.</summary>
public sealed class GuideLine : Widget
{
    readonly SKPaint dark = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    readonly SKPaint light = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };

    public GuideLine() => (Pivot, Height) = (Pivots.Left, 4);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Width < 1) return;
        dark.Color = Shade.Black(0.28f * alpha);
        dark.StrokeWidth = 4;
        canvas.DrawLine(0, Height / 2, Width, Height / 2, dark);
        light.Color = Color.Fade(0.9f * alpha);
        light.StrokeWidth = 1.8f;
        canvas.DrawLine(0, Height / 2, Width, Height / 2, light);
    }

    protected override void OnDestroyed()
    {
        dark.Dispose();
        light.Dispose();
    }
}
