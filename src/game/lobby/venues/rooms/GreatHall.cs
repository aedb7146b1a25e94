/*
 * Paints the wall of a ballroom in room coordinates, with y growing upwards. Paint repeats a
 * mirror and a column seven times across the wall, then draws the cornice over the tops of the
 * columns. PaintMirror layers a gilded arch, the glass and a pair of curtains, and PaintColumn
 * puts gold bands over a marble shaft.
 */
using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Silk, gilded columns, and mirrors between heavy curtains.</summary>
static class GreatHall
{
    public static void Paint(SKCanvas canvas)
    {
        const float step = 270;
        for (int i = -3; i <= 3; i++)
        {
            PaintMirror(canvas, i * step);
            // The half step puts each column midway between two mirrors. It is 135 from their
            // centres, clear of the curtains, which end at about 89.
            PaintColumn(canvas, (i + 0.5f) * step);
        }
        using var cornice = Fill(Linear(new(0, 318), new(0, 340), (0, Hex(0xA87A36)), (0.4f, Hex(0xF4DCA0)),
            (0.7f, Hex(0xD8B060)), (1, Hex(0x8A6028))));
        canvas.DrawRect(-RoomSpace.WallReach, 318, 2 * RoomSpace.WallReach, 22, cornice);
    }

    static void PaintMirror(SKCanvas canvas, float x)
    {
        const float reach = 58, foot = 108, spring = 232;
        var arch = Arch(reach);
        using var gold = Fill(Linear(new(x - reach, foot), new(x + reach, 300), (0, Hex(0xA87632)), (0.5f, Hex(0xFFE8B0)),
            (1, Hex(0xB08038))));
        canvas.DrawPath(arch, gold);
        using var glass = Fill(Linear(new(x - reach, 290), new(x + reach, foot), (0, Hex(0x9AB0B8)), (0.45f, Hex(0x5A6A78)),
            (0.5f, Hex(0xC8D4D4)), (0.56f, Hex(0x4A5664)), (1, Hex(0xB89468))));
        // The smaller arch leaves a gold frame of 7 on each side, at the foot and at the crown.
        canvas.DrawPath(Arch(reach - 7), glass);

        // Multiplying each x offset by the side mirrors one curtain shape for left and right.
        foreach (int side in (int[])[-1, 1])
        {
            var curtain = new SKPathBuilder();
            curtain.MoveTo(x + side * 2, 308);
            curtain.CubicTo(x + side * 16, 240, x + side * 30, 196, x + side * 64, 172);
            curtain.CubicTo(x + side * 56, 150, x + side * 52, 130, x + side * 54, 102);
            curtain.LineTo(x + side * 88, 102);
            curtain.LineTo(x + side * 88, 308);
            curtain.Close();
            // The short gradient is repeated back and forth, which gives a bright fold about every
            // 11 units, slightly slanted.
            using var velvet = Fill(SKShader.CreateLinearGradient(new(x, 0), new(x + 11, 2),
                [Hex(0x4A0A18), Hex(0xA82840), Hex(0x5A0E1E)], [0, 0.5f, 1], SKShaderTileMode.Mirror));
            canvas.DrawPath(curtain, velvet);
            using var tie = Fill(Hex(0xE8C070));
            canvas.DrawRoundRect(SKRect.Create(x + side * 75 - 14, 169, 28, 6), 3, 3, tie);
        }

        SKPathBuilder Arch(float half)
        {
            var path = new SKPathBuilder();
            path.MoveTo(x - half, foot + reach - half);
            path.LineTo(x - half, spring);
            // The negative sweep leads the arc through the larger y values, so it bulges upwards.
            // A positive one would cut into the mirror.
            path.ArcTo(new SKRect(x - half, spring - half, x + half, spring + half), 180, -180, false);
            path.LineTo(x + half, foot + reach - half);
            path.Close();
            return path;
        }
    }

    static void PaintColumn(SKCanvas canvas, float x)
    {
        using var marble = Fill(Linear(new(x - 14, 0), new(x + 14, 0), (0, Hex(0x9A8A70)), (0.35f, Hex(0xFFF6E4)),
            (0.7f, Hex(0xD8C8AC)), (1, Hex(0x7A6A52))));
        canvas.DrawRect(x - 14, 0, 28, 320, marble);
        using var groove = Stroke(Hex(0x8A7858).Fade(0.5f), 1.2f);
        for (int i = -1; i <= 1; i++) canvas.DrawLine(x + i * 7, 26, x + i * 7, 292, groove);
        // One gradient serves the capital, the base and the ring, so their highlights line up.
        using var gold = Fill(Linear(new(x - 20, 0), new(x + 20, 0), (0, Hex(0x9A6C2C)), (0.4f, Hex(0xFFE4A0)),
            (1, Hex(0xA87834))));
        canvas.DrawRect(x - 19, 296, 38, 22, gold);
        canvas.DrawRect(x - 19, 0, 38, 20, gold);
        canvas.DrawRect(x - 17, 286, 34, 4, gold);
    }
}
