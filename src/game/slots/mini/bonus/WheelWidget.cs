/*
 * Draws the wheel straight onto the canvas at the widget's width, with every colour faded by the
 * given alpha. One paint serves all shapes and all calls of Draw, so the colour is set before each
 * shape, and the paint is released with the widget.
 */
using SkiaSharp;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The wheel's sectors, the first at the top and the others with the clock, and a peg between two of them.</summary>
public sealed class WheelWidget : Widget
{
    public const float Sector = 360f / 16;

    const float Rim = 14;

    static readonly SKColor[] Colors =
        [new(0xFF8F2A34), new(0xFF1F5658), new(0xFFC98A2E), new(0xFF163A40), new(0xFF5B2499), new(0xFF2E7A74)];

    readonly SKPaint fill = new() { IsAntialias = true };

    public override void Draw(SKCanvas canvas, float alpha)
    {
        float radius = Width / 2;
        canvas.Translate(radius, radius);
        Circle(radius, Palette.BrassDark);
        Circle(radius - 3, Palette.Brass);
        Circle(radius - Rim, Palette.Night);
        float inner = radius - Rim - 2;
        var box = new SKRect(-inner, -inner, inner, inner);
        for (int i = 0; i < PrizeTypesMiniSlots.Sectors.Count; i++)
        {
            bool isBest = PrizeTypesMiniSlots.Sectors[i] == PrizeTypesMiniSlots.Sectors.Max();
            fill.Color = Fade(isBest ? Palette.BrassLight : Colors[i % 8 < 6 ? i % 8 : i % 8 - 5], alpha);
            // Skia measures clockwise from the right, so -90 is the top. Sector 0 starts at
            // -101.25 and is centred there; sweeping 0.7 degrees less lets the dark disc show as a
            // dividing line.
            canvas.DrawArc(box, -90 + (i - 0.5f) * Sector, Sector - 0.7f, true, fill);
        }
        for (int i = 0; i < PrizeTypesMiniSlots.Sectors.Count; i++)
        {
            // Pegs sit on the borders, the first at 11.25 degrees clockwise from the top. Y grows
            // downwards on the canvas, hence the minus before the cosine.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * Sector * MathF.PI / 180);
            fill.Color = Fade(Palette.Ivory, alpha);
            canvas.DrawCircle(sin * (radius - Rim / 2), -cos * (radius - Rim / 2), 4.5f, fill);
        }

        void Circle(float size, SKColor color)
        {
            fill.Color = Fade(color, alpha);
            canvas.DrawCircle(0, 0, size, fill);
        }
    }

    protected override void OnDestroyed() => fill.Dispose();
}
