/*
 * Paints the wheel once as a picture: brass rings, a dark disc, then the sectors and pegs.
 * MiniSlotsBonusLayout and MiniSlotsRoulette use the same sector angle for labels and stops, so
 * the three must agree.
 */
using SkiaSharp;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Paints the wheel with pegs between its sectors. The first sector is at the top, and the others follow clockwise.
/// </summary>
static class WheelPicture
{
    /// <summary>
    /// The angle assumes 16 sectors; another count in PrizeTypesMiniSlots.Sectors would leave a gap
    /// or overlap.
    /// </summary>
    public const float Size = 560, Sector = 360f / 16;

    const float Radius = Size / 2, Rim = 14;

    static readonly SKColor[] Colors =
        [new(0xFF8F2A34), new(0xFF1F5658), new(0xFFB87820), new(0xFF163A40), new(0xFF5B2499), new(0xFF2E7A74)];

    /// <summary>Whether the sector has the highest prize. It is highlighted.</summary>
    public static bool IsBest(int sector) => PrizeTypesMiniSlots.Sectors[sector] == PrizeTypesMiniSlots.Sectors.Max();

    public static Picture Create() => new(Size, Size, canvas =>
    {
        using var fill = new SKPaint { IsAntialias = true };
        canvas.Translate(Radius, Radius);
        Circle(0, 0, Radius, Palette.BrassDark);
        Circle(0, 0, Radius - 3, Palette.Brass);
        Circle(0, 0, Radius - Rim, Palette.Night);
        float inner = Radius - Rim - 2;
        var box = new SKRect(-inner, -inner, inner, inner);
        for (int i = 0; i < PrizeTypesMiniSlots.Sectors.Count; i++)
        {
            // Colours run 0 1 2 3 4 5 1 2 and repeat after eight sectors, so neighbours differ,
            // even sector 15 (2) and sector 0 (0). The peg changes the shared paint, so each pass
            // sets it again.
            fill.Color = IsBest(i) ? Palette.BrassLight : Colors[i % 8 < 6 ? i % 8 : i % 8 - 5];
            canvas.DrawArc(box, -90 + (i - 0.5f) * Sector, Sector - 0.7f, true, fill);
            var (sin, cos) = MathF.SinCos((i + 0.5f) * Sector * MathF.PI / 180);
            Circle(sin * (Radius - Rim / 2), -cos * (Radius - Rim / 2), 4.5f, Palette.Ivory);
        }

        void Circle(float x, float y, float radius, SKColor color)
        {
            fill.Color = color;
            canvas.DrawCircle(x, y, radius, fill);
        }
    });
}
