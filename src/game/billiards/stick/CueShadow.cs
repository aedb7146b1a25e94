using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>The cue's shadow on the cloth: thin and sharp at the tip, wide and soft at the grip.</summary>
public sealed class CueShadow : Widget
{
    readonly SKPaint paint = new() { IsAntialias = true };

    public override void Draw(SKCanvas canvas, float alpha)
    {
        float middle = Height / 2;
        for (int layer = 0; layer < 3; layer++)
        {
            float tip = 1.5f + layer * 0.6f, butt = 5 + layer * 3;
            paint.Color = Shade.Black(0.16f * alpha);
            using var outline = new SKPathBuilder();
            outline.AddPoly([new(Width, middle - tip), new(Width, middle + tip), new(0, middle + butt), new(0, middle - butt)]);
            canvas.DrawPath(outline, paint);
        }
    }

    protected override void OnDestroyed() => paint.Dispose();
}
