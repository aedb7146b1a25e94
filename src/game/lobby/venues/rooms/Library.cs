/*
 * Paints a wall of bookcases with a fireplace in the middle, in centimetres with y up from the
 * floor. Paint has PaintCase draw five cases to each side, then lays the fireplace over their
 * inner ends. The random numbers come from fixed seeds, so the same books appear at every repaint.
 */
using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Books up to the ceiling, and a fire.</summary>
static class Library
{
    static readonly SKColor[] Bindings =
        [Hex(0x7A2A26), Hex(0x2E5A48), Hex(0x2C4468), Hex(0xA87A3A), Hex(0x5A3A52), Hex(0x8A5A32), Hex(0x3A3A36), Hex(0xB09A70)];

    public static void Paint(SKCanvas canvas)
    {
        const float step = 150;
        // The centres lie at 130, 280 and so on up to 730, and mirrored on the left. The innermost
        // case starts its books at 130 - 75 + 8 = 63, but the stone reaches out to 74, so the
        // fireplace has to be painted last.
        for (int i = 1; i <= 5; i++)
        {
            PaintCase(canvas, i * step - 20, step, i);
            PaintCase(canvas, -i * step + 20, step, -i);
        }
        PaintFireplace(canvas);
    }

    static void PaintCase(SKCanvas canvas, float x, float width, int seed)
    {
        const float shelf = 40;
        // Random ignores the sign of its seed. The offset turns -5 to 5 into 35 to 45; without it,
        // the cases on the left would hold the same books as those on the right.
        var random = new Random(seed + 40);
        float left = x - width / 2 + 8, right = x + width / 2 - 8;
        using var back = Fill(Hex(0x170C06));
        canvas.DrawRect(left, 14, right - left, 300, back);
        using var wood = Fill(Hex(0x6E4226));
        // A book is at most 0.84 * 40 = 33.6 high and stands 3 above y, so it ends below the next
        // board, which begins at y + 39.
        for (float y = 14; y < 300; y += shelf)
        {
            for (float at = left + 1; at < right - 4;)
            {
                // Here and there a book is missing or leans.
                float thick = 4 + random.NextSingle() * 5, high = shelf * (0.62f + random.NextSingle() * 0.22f);
                if (random.Next(14) == 0)
                {
                    at += 10;
                    continue;
                }
                var colour = Bindings[random.Next(Bindings.Length)];
                using var book = RoomSpace.Round(at, at + thick, colour);
                canvas.DrawRect(at, y + 3, thick - 0.6f, high, book);
                if (random.Next(2) == 0)
                {
                    using var gold = Fill(Hex(0xE0B860).Fade(0.8f));
                    canvas.DrawRect(at + 0.8f, y + 3 + high * 0.72f, thick - 2.2f, 1.6f, gold);
                    canvas.DrawRect(at + 0.8f, y + 3 + high * 0.3f, thick - 2.2f, 1, gold);
                }
                at += thick;
            }
            canvas.DrawRect(left, y - 1, right - left, 4, wood);
        }
        // The posts follow the books because the last book of a shelf may stick out past the right
        // edge.
        using var post = Fill(Linear(new(left - 12, 0), new(left, 0), (0, Hex(0x4A2A18)), (0.5f, Hex(0x8A5632)),
            (1, Hex(0x3A2012))));
        canvas.DrawRect(left - 14, 0, 14, 326, post);
        canvas.DrawRect(right, 0, 4, 326, post);
    }

    static void PaintFireplace(SKCanvas canvas)
    {
        using var stone = Fill(Linear(new(0, 150), new(0, 0), (0, Hex(0xC8B8A0)), (1, Hex(0x8A7A66))));
        canvas.DrawRect(-74, 0, 148, 146, stone);
        using var hearth = Fill(Radial(new(0, 40), 80, (0, Hex(0xFFB04A)), (0.4f, Hex(0xC84A1A)), (1, Hex(0x1A0A06))));
        // The opening starts 10 below the foot of the wall. The floor is painted later and covers
        // that part.
        canvas.DrawRoundRect(SKRect.Create(-50, -10, 100, 132), 30, 30, hearth);
        using var mantel = Fill(Hex(0xD8CAB2));
        canvas.DrawRect(-86, 144, 172, 9, mantel);

        var picture = new SKRect(-66, 176, 66, 292);
        using var shadow = Fill(Black(0.5f)).Blurred(5);
        // With y up, Top is the lower edge of the picture, so subtracting 6 drops the shadow
        // downwards.
        canvas.DrawRect(SKRect.Create(picture.Left, picture.Top - 6, picture.Width, picture.Height), shadow);
        using var gold = Fill(Linear(new(-66, 176), new(66, 292), (0, Hex(0xB8873A)), (0.5f, Hex(0xF0CE80)), (1, Hex(0x9A6E2C))));
        canvas.DrawRect(picture, gold);
        var view = SKRect.Inflate(picture, -9, -9);
        using var sky = Fill(Linear(new(0, view.Bottom), new(0, view.Top), (0, Hex(0x4A6A7A)), (0.6f, Hex(0xE0B880)),
            (1, Hex(0x5A5A36))));
        canvas.DrawRect(view, sky);
        canvas.Save();
        // Both hills are wider than the view and reach below it; the clip keeps them off the
        // frame.
        canvas.ClipRect(view);
        using var hill = Fill(Hex(0x3E5236));
        canvas.DrawOval(-34, 186, 70, 36, hill);
        using var near = Fill(Hex(0x26381F));
        canvas.DrawOval(50, 178, 80, 32, near);
        canvas.Restore();
    }
}
