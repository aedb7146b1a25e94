/*
 * Paints the back wall of a bar in room coordinates, with y growing upwards. Paint lays the bricks
 * over the full width first, then puts two shelves of bottles on each side and a dartboard and a
 * neon sign between them. Bricks and bottles vary by random numbers with fixed seeds, so each
 * painting of the room comes out the same.
 */
using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Bricks, bottles and a dartboard.</summary>
static class CornerBar
{
    static readonly SKColor[] Glass = [Hex(0x3E7A4A), Hex(0x8A4A1E), Hex(0xC88A2E), Hex(0x3A5E7A), Hex(0x7A2A2A), Hex(0xA8B8A0)];

    public static void Paint(SKCanvas canvas)
    {
        PaintBricks(canvas);
        for (int side = -1; side <= 1; side += 2)
        {
            // The seeds are 2 and 4 for the lower shelves, 8 and 10 for the upper ones, so no two
            // shelves share a seed.
            PaintShelf(canvas, side * 440, 140, side + 3);
            PaintShelf(canvas, side * 440, 210, side + 9);
        }
        PaintDartboard(canvas, -255, 205);
        PaintSign(canvas, 250, 208);
    }

    static void PaintBricks(SKCanvas canvas)
    {
        const float width = 25, height = 8.4f;
        using var joint = Stroke(Hex(0x3A2018).Fade(0.75f), 1.3f);
        var random = new Random(5);
        // Row 11 begins at 11 * 8.4 = 92.4, so nothing is drawn on the wall below that.
        for (int row = 11; row * height < RoomSpace.WallHeight; row++)
        {
            float y = row * height;
            canvas.DrawLine(-RoomSpace.WallReach, y, RoomSpace.WallReach, y, joint);
            // Odd rows move by half a brick, 12.5, so that the upright joints do not line up.
            for (float x = -RoomSpace.WallReach + row % 2 * width / 2; x < RoomSpace.WallReach; x += width)
            {
                canvas.DrawLine(x, y, x, y + height, joint);
                // About one brick in three gets a tone, darker or lighter with equal chance. The
                // order of the random calls decides the pattern, so another call in between
                // changes the whole wall.
                if (random.Next(3) > 0) continue;
                using var tone = Fill(random.Next(2) == 0 ? Black(0.16f) : Hex(0xE8A070).Fade(0.14f));
                canvas.DrawRect(x, y, width, height, tone);
            }
        }
    }

    static void PaintShelf(SKCanvas canvas, float x, float y, int seed)
    {
        const float reach = 96;
        var random = new Random(seed);
        // Bottles stand 13 to 17 apart and are 9 wide, which leaves at least 4 between them.
        for (float at = x - reach + 10; at < x + reach - 10; at += 13 + random.Next(5))
        {
            float high = 26 + random.Next(12);
            var colour = Glass[random.Next(Glass.Length)];
            using var bottle = RoomSpace.Round(at - 4.5f, at + 4.5f, colour);
            // Body and neck overlap so that no gap shows. At a height of 30 the body ends at 19.8,
            // and the neck goes from 18 to 30.
            canvas.DrawRoundRect(SKRect.Create(at - 4.5f, y, 9, high * 0.66f), 2.5f, 2.5f, bottle);
            canvas.DrawRect(at - 1.6f, y + high * 0.6f, 3.2f, high * 0.4f, bottle);
        }
        using var board = Fill(Hex(0x3A2214));
        canvas.DrawRect(x - reach, y - 5, 2 * reach, 5, board);
        using var edge = Fill(Hex(0x7A5232));
        canvas.DrawRect(x - reach, y - 1.2f, 2 * reach, 1.2f, edge);
    }

    static void PaintDartboard(SKCanvas canvas, float x, float y)
    {
        using var wood = Fill(Hex(0x2A170C));
        canvas.DrawCircle(x, y, 42, wood);
        // The rings go from large to small, and each is painted as full slices down to the centre.
        // The next one covers its middle, so the first shows only as a band from 31 to 34. Another
        // order would hide the small rings.
        float[] rings = [34, 31, 20, 17];
        SKColor[][] colours =
            [[Hex(0xB8342C), Hex(0x2F7A48)], [Hex(0x1B1A18), Hex(0xE6D8B4)], [Hex(0xB8342C), Hex(0x2F7A48)],
                [Hex(0x1B1A18), Hex(0xE6D8B4)]];
        for (int ring = 0; ring < rings.Length; ring++)
        {
            var box = new SKRect(x - rings[ring], y - rings[ring], x + rings[ring], y + rings[ring]);
            for (int slice = 0; slice < 20; slice++)
            {
                using var paint = Fill(colours[ring][slice % 2]);
                // Twenty slices of 18 degrees close the circle. Starting at -9 puts the middle of
                // the first slice on the axis.
                canvas.DrawArc(box, slice * 18 - 9, 18, true, paint);
            }
        }
        using var outer = Fill(Hex(0x2F7A48));
        canvas.DrawCircle(x, y, 4.4f, outer);
        using var eye = Fill(Hex(0xD23B30));
        canvas.DrawCircle(x, y, 2, eye);
    }

    /// <summary>A cue and a ball in neon.</summary>
    static void PaintSign(SKCanvas canvas, float x, float y)
    {
        // The first pass is a wide, blurred glow at half strength, and the second lays the thin,
        // bright tube over it.
        foreach (var (width, alpha, blur) in ((float, float, float)[])[(9, 0.5f, 7), (3.4f, 1, 0.4f)])
        {
            using var red = Stroke(Hex(0xFF5A4A).Fade(alpha), width).Blurred(blur);
            using var blue = Stroke(Hex(0x6AE0FF).Fade(alpha), width).Blurred(blur);
            red.StrokeCap = blue.StrokeCap = SKStrokeCap.Round;
            canvas.DrawCircle(x - 20, y + 4, 21, red);
            canvas.DrawCircle(x - 20, y + 4, 8, red);
            canvas.DrawLine(x + 6, y - 8, x + 62, y - 30, blue);
            canvas.DrawLine(x + 8, y + 26, x + 34, y + 26, blue);
            canvas.DrawLine(x + 8, y + 14, x + 46, y + 14, blue);
        }
    }
}
