/*
 * Defines the look and the music of a diner slots theme. Theme passes PaintRoom and Compose on as
 * delegates, together with the symbol names, the colours and a bonus bar of its own. PaintRoom
 * paints from back to front, with x = 0 in the middle of the canvas and y growing downwards.
 * Everything made of neon goes through Tube, which builds the glow from several strokes.
 */
using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Slots.Scenery;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A roadside diner with a jukebox.</summary>
static class Diner
{
    public static readonly SlotsTheme Theme = new("50sdinner",
        ["fries", "milkshake", "hotdog", "burger", "icecream", "skate", "record", "car",
            "jackpot", "jukebox", "guitar", "waitress", "bronze", "silver", "gold"], PaintRoom, Compose)
    {
        Light = Hex(0xFF8FA8),
        Cabinet = (Hex(0xD8404E), Hex(0x6E1426)),
        Reel = (Hex(0xFFFDF6), Hex(0xA9CFCB)),
        BonusBar = theme => new SlotsBonusBarShowHideView(theme),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        float reach = size.Width / 2, floor = size.Height - 130;
        // The wall ends where the floor begins; PaintFloor fills the rest down to the lower edge.
        Band(canvas, size, 0, floor, (0, Hex(0x1C5A60)), (0.5f, Hex(0x4FB3AE)), (1, Hex(0x2A7C80)));
        foreach (int side in BothSides) PaintWindow(canvas, side * (reach - 90), 250);
        PaintFloor(canvas, size, floor);
        foreach (int side in BothSides)
            for (int i = 0; i < 2; i++) PaintStool(canvas, side * (reach - 66 - i * 132), size.Height - 16);
        Band(canvas, size, 0, 40, (0, Hex(0xF3F7F9)), (0.5f, Hex(0x8FA0AB)), (0.55f, Hex(0xE9EFF2)), (1, Hex(0x7C8D99)));
        foreach (int line in (int[])[12, 27]) Tube(canvas, Hex(0xFF4F7A), new(-reach, line), new(reach, line));
        Dusk(canvas, size, 0.55f);
        // The signs come after Dusk, so it doesn't dim them, unlike the tubes along the ceiling.
        // Each shares the x of a window and so hangs in front of it.
        foreach (int side in BothSides) PaintSign(canvas, side * (reach - 90), 230, side);
    }

    /// <summary>Paints a window with a view of the road at night.</summary>
    static void PaintWindow(SKCanvas canvas, float x, float y)
    {
        var box = SKRect.Create(x - 78, y - 130, 156, 260);
        using var chrome = Fill(Linear(new(0, box.Top), new(0, box.Bottom),
            (0, Hex(0xF5F8FA)), (0.5f, Hex(0x8D9CA6)), (1, Hex(0xDDE5E9))));
        // The chrome is 9 larger on each side, and the night painted over it leaves just that rim
        // as the frame.
        canvas.DrawRoundRect(SKRect.Inflate(box, 9, 9), 30, 30, chrome);
        using var night = Fill(Linear(new(0, box.Top), new(0, box.Bottom),
            (0, Hex(0x150F38)), (0.7f, Hex(0x5A2A6E)), (1, Hex(0xE0607A))));
        canvas.DrawRoundRect(box, 22, 22, night);
    }

    static void PaintFloor(SKCanvas canvas, SKSize size, float top)
    {
        Band(canvas, size, top, size.Height, (0, Hex(0xC9D4D2)), (1, Hex(0xF4F7F2)));
        const int rows = 5;
        for (int row = 0; row < rows; row++)
        {
            float near = Depth(row + 1), far = Depth(row);
            // Only the dark tiles are drawn, on top of the light band. Odd rows start one tile
            // further left, at -15 instead of -14, which gives the chequered pattern. At the far
            // edge, where tiles are 80 wide, this covers 1120 to either side of the middle.
            for (int tile = -14 - row % 2; tile < 15; tile += 2)
            {
                Shape(canvas, Hex(0x26303A), Hex(0x12181F), new(X(tile, far), far), new(X(tile + 1, far), far),
                    new(X(tile + 1, near), near), new(X(tile, near), near));
            }
        }
        Band(canvas, size, top - 14, top, (0, Hex(0xE04A58)), (1, Hex(0x7E1828)));

        // The power makes the rows taller towards the viewer: on a floor 130 high they end at
        // about 12, 33, 60, 93 and 130. Without the cast, the integer division would give 0 for
        // each row but the last.
        float Depth(int row) => top + (size.Height - top) * MathF.Pow((float)row / rows, 1.5f);
        // A tile is 80 wide at the wall and grows by 0.55 for each unit down, so the lines between
        // the tiles spread out from the middle.
        float X(int tile, float y) => tile * (80 + (y - top) * 0.55f);
    }

    static void PaintStool(SKCanvas canvas, float x, float foot)
    {
        // Post, base, rim and seat are painted in this order and overlap a little, which hides the
        // joints: the post ends at 104 above the foot, the rim begins at 102, and the seat reaches
        // 2 below the top of the rim.
        Pillar(canvas, new(x - 7, foot - 104, x + 7, foot - 8), Hex(0xC8D3DA));
        using var steel = Fill(Linear(new(x - 40, 0), new(x + 40, 0),
            (0, Hex(0x6E7E8A)), (0.4f, Hex(0xFFFFFF)), (1, Hex(0x5A6974))));
        canvas.DrawOval(x, foot - 6, 32, 8, steel);
        canvas.DrawRoundRect(SKRect.Create(x - 42, foot - 116, 84, 14), 7, 7, steel);
        using var seat = Fill(Linear(new(0, foot - 142), new(0, foot - 112), (0, Hex(0xFF7A84)), (1, Hex(0xA01C30))));
        canvas.DrawRoundRect(SKRect.Create(x - 43, foot - 140, 86, 26), 13, 13, seat);
    }

    /// <summary>Paints a star and an arrow in neon.</summary>
    static void PaintSign(SKCanvas canvas, float x, float y, int side)
    {
        // A star has ten corners, 36 degrees apart, with radius 46 and 20 in turn. The eleventh
        // point repeats the first, because Tube leaves its line open.
        var star = new SKPoint[11];
        for (int i = 0; i < star.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            star[i] = new(x + sin * (i % 2 == 0 ? 46 : 20), y - 40 - cos * (i % 2 == 0 ? 46 : 20));
        }
        Tube(canvas, Hex(0xFFD84F), star);
        // The side mirrors the arrow, so that it points to the middle of the room. This line holds
        // the shaft and the upper half of the head; the lower half is a tube of its own.
        Tube(canvas, Hex(0x5FF0FF), new(x + side * 52, y + 30), new(x - side * 44, y + 30), new(x - side * 22, y + 12));
        Tube(canvas, Hex(0x5FF0FF), new(x - side * 44, y + 30), new(x - side * 22, y + 48));
        Tube(canvas, Hex(0xFF4F7A), new(x - 50, y + 74), new(x + 50, y + 74));
    }

    static void Tube(SKCanvas canvas, SKColor colour, params SKPoint[] points)
    {
        using var line = new SKPathBuilder();
        line.AddPoly(points, close: false);
        // The strokes go from wide and faint to thin and sharp, since each lies on top of the one
        // before. Only the last is under 3 wide and takes the lightened colour, which makes the
        // bright core of the tube.
        foreach (var (width, alpha, blur) in ((float, float, float)[])[(16, 0.5f, 10), (6, 0.9f, 1.5f), (2.4f, 1, 0.3f)])
        {
            using var light = Stroke(width < 3 ? colour.Lighter(0.75f) : colour.Fade(alpha), width).Blurred(blur);
            (light.StrokeCap, light.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
            canvas.DrawPath(line, light);
        }
    }

    /// <summary>Composes the music: a twelve-bar rock and roll.</summary>
    static Clip Compose()
    {
        // Each line has four bars of eight steps, so song and solo are twelve bars each, and song,
        // solo, song fill the 36 bars. The bass follows the same twelve bars, so a change of
        // harmony must be made in all of them.
        const string song = """
            . . e5 . g5 . . .  . . e5 g5 . e5 . .  . . e5 . g5 . a5 .  g5 . e5 . c5 . . .
            . . a5 . c6 . . .  . . a5 c6 . a5 . .  . . e5 . g5 . . .  g5 . e5 . c5 . . .
            . b5 . b5 . d6 . .  . a5 . a5 . c6 . .  . . g5 e5 . c5 . .  d5 . d5 . d5 . . .
            """;
        const string solo = """
            g5 . e5 . g5 . a5 .  c6 . . . a5 . g5 .  g5 . e5 . d#5 e5 c5 .  . . . . g4 . a4 .
            a5 . f5 . a5 . c6 .  d#5 . d5 . c5 . a4 .  g5 . e5 . g5 . a5 .  c6 . a5 . g5 . . .
            b5 . g5 . d5 . g5 .  a5 . f5 . c5 . f5 .  e5 . . g5 . . c6 .  b5 . g5 . d5 . . .
            """;
        return new Tune("Diner", 0.17, bars: 36)
            .Play(["""
                c3 e3 g3 a3 a#3 a3 g3 e3  c3 e3 g3 a3 a#3 a3 g3 e3  c3 e3 g3 a3 a#3 a3 g3 e3  c3 e3 g3 a3 a#3 a3 g3 e3
                f3 a3 c4 d4 d#4 d4 c4 a3  f3 a3 c4 d4 d#4 d4 c4 a3  c3 e3 g3 a3 a#3 a3 g3 e3  c3 e3 g3 a3 a#3 a3 g3 e3
                g3 b3 d4 e4 f4 e4 d4 b3  f3 a3 c4 d4 d#4 d4 c4 a3  c3 e3 g3 a3 a#3 a3 g3 e3  g3 . g3 . g3 a3 b3 .
                """], Synth.Soft, 0.26, 0.75)
            .Play([song, solo, song], Synth.Marimba, 0.28, 0.5, 0.3)
            .Drum("x . . . x . . .", 70, 0.1, 0.55)
            .Drum(". . x . . . x .", 190, 0.07, 0.2, 1.6).Drum("x o x o x o x o", 0, 0.03, 0.1, 1)
            .Finish(0.3f);
    }
}
