/*
 * Draws what is worn around the neck: ties, scarves, chains, pearls and the like. Draw looks up
 * the style id in a table of painting actions and passes the brush's color on, and each action
 * calls a painter with its own measurements. The painters work from back to front, so later shapes
 * hide the ends of earlier ones. Symmetric pieces are often given as one half.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Neckpieces
{
    static readonly SKColor Gold = new(0xFFF2BE3A), Pearl = new(0xFFFBF3E6);

    static readonly Dictionary<string, Action<Brush, SKColor>> Styles = new()
    {
        ["1"] = (brush, color) => DrawTie(brush, color, false),
        ["2"] = (brush, color) => DrawBow(brush, color, 184, 1),
        ["3"] = (brush, color) => DrawScarf(brush, color, true),
        ["4"] = (brush, color) => DrawChain(brush, color, 5, 214, null),
        ["5"] = (brush, color) => DrawChain(brush, Gold, 7, 240, chain => brush.Fill(Shapes.Star(0, 252, 21), color)),
        ["6"] = (brush, color) => DrawPearls(brush, color.Mix(Pearl, 0.7f), 190, 8),
        ["7"] = (brush, color) => DrawScarf(brush, color, false),
        ["8"] = (brush, color) => DrawTie(brush, color, true),
        ["9"] = (brush, color) => DrawBandana(brush, color),
        ["10"] = (brush, color) => DrawMedal(brush, color),
        ["11"] = (brush, color) => DrawFlowers(brush, color),
        ["12"] = (brush, color) => DrawChain(brush, Gold, 12, 250, _ => { }),
        ["13"] = (brush, color) => DrawPearls(brush, color, 214, 12),
        ["14"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Line("-46,146 0,160 46,146"), color, 13);
            brush.Fill(Shapes.Heart(0, 172, 12), Gold);
        },
        ["15"] = (brush, color) => DrawBow(brush, color, 190, 1.6f),
        ["16"] = (brush, color) => DrawWhistle(brush, color),
    };

    public static void Draw(Brush brush, string id)
    {
        // An unknown id draws nothing.
        if (Styles.TryGetValue(id, out var draw)) draw(brush, brush.Color);
    }

    /// <summary>
    /// Public so that a bow can also be drawn elsewhere, with any color, height and size. The size
    /// scales the wings and the knot, but the outline stays 5 wide.
    /// </summary>
    public static void DrawBow(Brush brush, SKColor color, float y, float size)
    {
        var wing = Shapes.Closed("2,-6! 36,-20 42,0 36,20 2,6!").Moved(0, y, size);
        brush.Both(() => brush.Solid(wing, color, 5));
        brush.Fill(Shapes.Box(0, y, 18 * size, 20 * size, 6 * size), color.Shade(0.9f));
    }

    static void DrawTie(Brush brush, SKColor color, bool isStriped)
    {
        var tie = Shapes.Closed("-10,196! 10,196! 22,318! 0,343! -22,318!");
        brush.Solid(tie, color, 7);
        if (isStriped) brush.Inside(tie, DrawStripes);
        // The knot comes last and covers the top of the tie, which starts at 196, while the knot
        // reaches down to 200.
        brush.Fill(Shapes.Closed("-17,174! 17,174! 11,200! -11,200!"), color.Shade(0.5f));

        void DrawStripes()
        {
            // Six slanted stripes, starting at 200 and ending at 350. They are wider than the tie
            // and run past its tip, so they rely on the clip.
            for (int y = 200; y < 360; y += 30)
                brush.Stroke(Shapes.Line($"-30,{y + 24} 30,{y}"), Clothes.Contrast(color), 9);
        }
    }

    static void DrawScarf(Brush brush, SKColor color, bool isStriped)
    {
        var end = Shapes.Closed("20,176! 58,170! 72,320! 26,326!");
        var wrap = Shapes.Even("0,124 56,114 82,144 72,184 0,206");
        var other = Clothes.Contrast(color);
        // A second fold covers the neckline of the shirt.
        brush.Solid(Shapes.Even("0,160 74,164 70,196 44,232 0,250"), color.Shade(0.7f), 7);
        // The hanging end is painted before the wrap, which then covers its top and makes it seem
        // to come out from underneath.
        Part(end);
        // Five threads of fringe, 9 apart from x 32 to 68, start inside the lower edge so that no
        // gap shows.
        for (int i = 0; i < 5; i++) brush.Stroke(Shapes.Line($"{32 + i * 9},322 {33 + i * 9},340"), color.Shade(0.8f), 4);
        Part(wrap);
        brush.Inside(wrap, () => brush.Stroke(Shapes.Line("-70,140 0,170 70,140"), color.Shade(1.3f), 5));

        void DrawHoops()
        {
            for (int y = 210; y < 340; y += 40) brush.Fill(Shapes.Box(46, y, 90, 17), other);
        }

        void DrawStripes()
        {
            for (int x = -72; x < 90; x += 36) brush.Fill(Shapes.Box(x, 160, 15, 100), other);
        }

        // The hanging end gets horizontal hoops and the wrap vertical stripes. The choice compares
        // the path object itself, so pass the same end instance, not a copy.
        void Part(SKPath part)
        {
            brush.Solid(part, color, 9);
            if (isStriped) brush.Inside(part, part == end ? DrawHoops : DrawStripes);
        }
    }

    /// <summary>
    /// A null pendant means the small default drop. To have no pendant at all, pass an action that
    /// does nothing, as style 12 does.
    /// </summary>
    static void DrawChain(Brush brush, SKColor color, float width, float bottom, Action<SKColor>? pendant)
    {
        var line = Shapes.Line($"-58,158 -40,{bottom - 22} 0,{bottom} 40,{bottom - 22} 58,158");
        // The darker line is 3 wider than the one on top, which leaves a rim of 1.5 on each side.
        brush.Stroke(line, color.Shade(1), width + 2);
        brush.Stroke(line, color, width - 1);
        if (pendant == null) brush.Fill(Shapes.Closed("0,-12! 11,2 0,14 -11,2").Moved(0, bottom + 10), color.Light(0.3f));
        else pendant(color);
        // Only a chain wider than 10 has room for the dots that suggest links.
        if (width > 10)
            foreach (var (place, _) in line.Walk(13)) brush.Fill(Shapes.Circle(place.X, place.Y, 3), color.Shade(1.4f));
    }

    static void DrawPearls(Brush brush, SKColor color, float bottom, float size)
    {
        // Pearls are placed 1.8 times their radius apart, less than their diameter, so they
        // overlap a little: with size 8, every 14.4 for a width of 16.
        foreach (var (place, _) in Shapes.Line($"-52,154 -36,{bottom - 14} 0,{bottom} 36,{bottom - 14} 54,152").Walk(size * 1.8f))
        {
            brush.Solid(Shapes.Circle(place.X, place.Y, size), color, 3);
            brush.Fill(Shapes.Circle(place.X - size * 0.3f, place.Y - size * 0.35f, size * 0.28f), Brush.White);
        }
    }

    static void DrawBandana(Brush brush, SKColor color)
    {
        var cloth = Shapes.Even("0,134 52,126 66,146 54,172 0,252!");
        brush.Solid(cloth, color, 9);
        brush.Inside(cloth, () =>
        {
            // Four rows of five dots, with every second row shifted by 13. Dot 7 is in row 1,
            // column 2: x is 0 + 13 and y is 152 + 24. The integer divisions pick the row, so i
            // must stay an int.
            for (int i = 0; i < 20; i++)
                brush.Fill(Shapes.Circle((i % 5 - 2) * 26 + i / 5 % 2 * 13, 152 + i / 5 * 24, 4), Brush.White);
        });
        brush.Stroke(Shapes.Line("-60,150 0,172 60,150"), color.Shade(1.2f), 4);
    }

    static void DrawMedal(Brush brush, SKColor color)
    {
        // The ribbons reach down to 262 and the disc starts at 247, so the disc hides where they
        // end.
        brush.Both(() => brush.Fill(Shapes.Closed("40,150! 62,158! 12,262! -2,252!"), color));
        brush.Solid(Shapes.Circle(0, 278, 31), Gold, 6);
        brush.Fill(Shapes.Star(0, 277, 18), Gold.Shade(1.2f));
    }

    static void DrawFlowers(Brush brush, SKColor color)
    {
        int i = 0;
        foreach (var (place, _) in Shapes.Line("-62,156 -54,214 0,250 54,214 64,156").Walk(27))
        {
            // The counter alternates the two colors along the string, starting with the main one.
            brush.Flower(place.X, place.Y, 19, i++ % 2 == 0 ? color : Clothes.Contrast(color), Gold);
        }
    }

    static void DrawWhistle(Brush brush, SKColor color)
    {
        brush.Stroke(Shapes.Line("-58,156! 0,250! 58,156!"), color, 6);
        // The round body and the mouthpiece are joined first, so that the outline goes around both
        // and not between them.
        brush.Solid(Shapes.Circle(0, 266, 18).And(Shapes.Box(22, 256, 40, 16, 3)), new SKColor(0xFFC9CDD3), 5);
        brush.Fill(Shapes.Circle(0, 266, 6), Brush.Ink);
    }
}
