/*
 * Paints a window front over a city at night, in centimetres with y up from the floor. The layers
 * go from far to near: sky, stars, moon, two rows of houses, then the bars and gold strips of the
 * window. One Random with a fixed seed passes through the stars and both rows, so the view is the
 * same each time, but a change to the number of draws in one layer alters the layers after it.
 */
using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>High above a city at night.</summary>
static class SkyLounge
{
    public static void Paint(SKCanvas canvas)
    {
        const float foot = 26, top = 326;
        using var sky = Fill(Linear(new(0, top), new(0, foot), (0, Hex(0x0A1230)), (0.55f, Hex(0x2A2A62)), (0.85f, Hex(0x7A4478)),
            (1, Hex(0xC86A6A))));
        canvas.DrawRect(-RoomSpace.WallReach, foot, 2 * RoomSpace.WallReach, top - foot, sky);
        var random = new Random(8);
        using var star = Fill(White(0.7f));
        for (int i = 0; i < 130; i++)
        {
            canvas.DrawCircle((random.NextSingle() * 2 - 1) * RoomSpace.WallReach, 210 + random.NextSingle() * 116,
                0.3f + random.NextSingle() * 0.7f, star);
        }

        // The disc is solid up to 0.28 * 44, about 12, and the rest of the circle is a faint halo
        // that fades to nothing.
        using var moon = Fill(Radial(new(-300, 284), 44, (0, Hex(0xFFF6E0)), (0.28f, Hex(0xF4E8D0)), (0.31f, White(0.2f)),
            (1, White(0))));
        canvas.DrawCircle(-300, 284, 44, moon);
        // The farther row is taller, paler and dimly lit. The nearer one is painted over it, lower
        // and darker with brighter windows, which gives the depth.
        PaintHouses(canvas, random, foot, 150, Hex(0x2A2850), 0.35f);
        PaintHouses(canvas, random, foot, 112, Hex(0x141630), 0.8f);

        using var bar = Fill(Linear(new(0, top), new(0, foot), (0, Hex(0x3A3E4C)), (1, Hex(0x1A1C26))));
        for (float x = -RoomSpace.WallReach; x <= RoomSpace.WallReach; x += 150)
            canvas.DrawRect(x - 2.5f, 0, 5, RoomSpace.WallHeight, bar);
        using var gold = Fill(Hex(0xC8A25A));
        canvas.DrawRect(-RoomSpace.WallReach, foot - 3, 2 * RoomSpace.WallReach, 3, gold);
        canvas.DrawRect(-RoomSpace.WallReach, top, 2 * RoomSpace.WallReach, 3, gold);
    }

    static void PaintHouses(SKCanvas canvas, Random random, float foot, float usual, SKColor colour, float light)
    {
        using var wall = Fill(colour);
        SKColor[] lamps = [Hex(0xFFDC8A), Hex(0xFFC46A), Hex(0x9AD0FF), Hex(0xFFF0C8)];
        for (float x = -RoomSpace.WallReach; x < RoomSpace.WallReach;)
        {
            // Heights run from 0.45 to 1.4 times the usual one. With 150 the tallest house is just
            // under 210, and even with its mast of 18 it ends at about 254, well below the
            // window's top at 326.
            float width = 26 + random.Next(34), height = usual * (0.45f + random.NextSingle() * 0.95f);
            canvas.DrawRect(x, foot, width, height, wall);
            if (random.Next(4) == 0) canvas.DrawRect(x + width / 2 - 1, foot + height, 2, 18, wall);
            for (float y = foot + 5; y < foot + height - 5; y += 6.5f)
            {
                for (float at = x + 4; at < x + width - 5; at += 6)
                {
                    // Two of five windows are lit, each at half to all of the row's light, so 0.4
                    // to 0.8 in the nearer row.
                    if (random.Next(5) > 1) continue;
                    using var window = Fill(lamps[random.Next(lamps.Length)].Fade(light * (0.5f + random.NextSingle() * 0.5f)));
                    canvas.DrawRect(at, y, 3, 3.6f, window);
                }
            }
            x += width + random.Next(6);
        }
    }
}
