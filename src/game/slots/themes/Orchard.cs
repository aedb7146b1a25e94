/*
 * Defines the orchard venue, where the player picks the pay lines: a SlotsTheme with a painted
 * evening landscape and a waltz. PaintRoom and Compose are handed over as delegates and run when
 * SlotsTheme asks for the background, the miniature or the music. PaintRoom works from the sky to
 * the foreground, and uses PaintTree both for the distant rows and for the two large trees. Crown,
 * the one table the painters share, is only read, so that several threads can paint at once.
 */
using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Slots.Scenery;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A fruit machine in an orchard on a summer evening. Here the player chooses the number of pay lines.</summary>
static class Orchard
{
    /// <summary>
    /// Static fields are set in the order they are written, so Crown is still null while this line
    /// runs. That works because PaintRoom is merely stored here; painting during construction would
    /// fail in PaintTree. The symbol names must keep their order, since SlotsTheme looks them up by
    /// position.
    /// </summary>
    public static readonly SlotsTheme Theme = new("orchard",
        ["cherry", "lemon", "plum", "orange", "grapes", "melon", "bell", "seven",
            "jackpot", "basket", "clover", "scarecrow", "bronze", "silver", "gold"], PaintRoom, Compose)
    {
        Light = Hex(0xC8F06A),
        Cabinet = (Hex(0x5E9A3C), Hex(0x1F4420)),
        Reel = (Hex(0xFFFBEA), Hex(0xD3B884)),
        ChoosesLines = true,
    };

    /// <summary>
    /// The round shapes that make up the leaves of a tree: their middle, measured from the foot of the trunk, and their radius.
    /// </summary>
    static readonly (float X, float Height, float Radius)[] Crown =
        [(-58, 150, 58), (58, 150, 58), (0, 138, 62), (-38, 214, 60), (40, 212, 58), (0, 258, 52)];

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        float reach = size.Width / 2, horizon = size.Height * 0.6f;
        Band(canvas, size, 0, horizon, (0, Hex(0x4A3A7C)), (0.4f, Hex(0xC8617A)), (0.75f, Hex(0xFF9E62)), (1, Hex(0xFFE3A0)));
        Glow(canvas, 0, horizon - 40, 620, Hex(0xFFF0B0), 0.9f);
        // The sky ends at the horizon, but the nearer hill dips up to 22 below it. This farther
        // hill closes the gap: its crest stays at least 12 above the horizon, and it is filled
        // down to the bottom.
        PaintHill(canvas, size, horizon - 46, 34, 210, Hex(0xA8788A), Hex(0xC89470));
        PaintHill(canvas, size, horizon, 22, 150, Hex(0x9AA850), Hex(0x3E6A30));
        for (int row = 0; row < 4; row++)
        {
            // Nearer rows stand lower, wider apart and larger: the feet are 34, 49, 94 and 169
            // below the horizon, and the scale grows from 0.2 to 0.44. Going from far to near lets
            // each row overlap the one behind.
            float step = 90 + row * 34, foot = horizon + 34 + row * row * 15;
            // Odd rows move half a step sideways, so that their trees stand in the gaps of the row
            // behind.
            for (int i = -9; i <= 9; i++) PaintTree(canvas, (i + row % 2 * 0.5f) * step, foot, 0.2f + row * 0.08f);
        }
        // The first colour is fully transparent, so the grass blends into the hill without a hard
        // edge.
        Band(canvas, size, size.Height - 110, size.Height,
            (0, Hex(0x4E8A34).Fade(0)), (0.3f, Hex(0x3C7430)), (1, Hex(0x16341A)));
        foreach (int side in BothSides)
        {
            PaintTree(canvas, side * (reach - 70), size.Height - 50, 1.25f);
            PaintCrate(canvas, side * (reach - 96), size.Height - 24);
        }
        Dusk(canvas, size, 0.45f);
        // The lamps come after Dusk, to keep their full brightness.
        PaintLamps(canvas, reach);
    }

    /// <summary>
    /// Paints a wavy hill, filled down to the bottom of the room. The crest swings between top -
    /// rise and top + rise. rise also serves as the phase of the wave, so changing it moves the
    /// hilltops sideways as well.
    /// </summary>
    static void PaintHill(SKCanvas canvas, SKSize size, float top, float rise, float length, SKColor light, SKColor dark)
    {
        using var hill = new SKPathBuilder();
        hill.MoveTo(-size.Width / 2, size.Height);
        // Going 10 past the edge makes the crest reach it even when the width is no multiple of
        // the step.
        for (float x = -size.Width / 2; x <= size.Width / 2 + 10; x += 10)
            hill.LineTo(x, top - rise * MathF.Sin(x / length + rise));
        hill.LineTo(size.Width / 2, size.Height);
        using var paint = Fill(Linear(new(0, top - rise), new(0, top + 180), (0, light), (1, dark)));
        canvas.DrawPath(hill, paint);
    }

    /// <summary>Paints a tree with fruit. Its trunk stands at <paramref name="foot"/>.</summary>
    static void PaintTree(SKCanvas canvas, float x, float foot, float scale)
    {
        canvas.Save();
        // Translating before scaling puts the origin at the foot of the trunk, so the tree grows
        // upwards from there at any scale. The crown's top at -310 ends 62 above the foot at scale
        // 0.2, and 387.5 at 1.25. Restore must follow, or the next tree would inherit this
        // position and size.
        canvas.Translate(x, foot);
        canvas.Scale(scale);
        using var shadow = Fill(Black(0.3f)).Blurred(5);
        canvas.DrawOval(0, 2, 90, 12, shadow);
        Pillar(canvas, new(-13, -150, 13, 0), Hex(0x7A4C2C));
        // The leaves cover the top of the trunk. Heights in Crown count upwards, hence the minus
        // signs, and each ball has its light at the upper left.
        foreach (var (left, up, radius) in Crown)
        {
            using var leaves = Fill(Radial(new(left - radius * 0.3f, -up - radius * 0.4f), radius * 1.5f,
                (0, Hex(0xB4D858)), (0.45f, Hex(0x5A9A36)), (1, Hex(0x1F5226))));
            canvas.DrawCircle(left, -up, radius, leaves);
        }
        // One gradient spans the whole crown, so fruit near the top is orange and fruit further
        // down redder.
        using var fruit = Fill(Linear(new(0, -310), new(0, -90), (0, Hex(0xFF7A4A)), (1, Hex(0xD02A30))));
        using var shine = Fill(White(0.6f));
        for (int i = 0; i < 22; i++)
        {
            // Places the fruit in a spiral like the seeds of a sunflower: 2.4 radians is close to
            // the golden angle, and the square root keeps the spacing even. The distance from the
            // middle grows from 14 to about 93, which keeps the fruit within the crown.
            float angle = i * 2.4f, far = 20 * MathF.Sqrt(i + 0.5f);
            float left = far * MathF.Cos(angle), top = far * MathF.Sin(angle) - 196;
            canvas.DrawCircle(left, top, 9 + i % 3, fruit);
            canvas.DrawCircle(left - 3, top - 4, 2.5f, shine);
        }
        canvas.Restore();
    }

    static void PaintCrate(SKCanvas canvas, float x, float foot)
    {
        for (int i = 0; i < 9; i++)
        {
            // Integer division splits the fruit into two rows: 0 to 4 lie below, from x - 62 to x
            // + 62, and 5 to 8 lie 20 higher, moved by 15 to rest between them.
            float left = x - 62 + i % 5 * 31 + i / 5 * 15, top = foot - 74 - i / 5 * 20;
            using var fruit = Fill(Radial(new(left - 6, top - 7), 26,
                (0, Hex(0xFFF0B0)), (0.3f, i % 2 == 0 ? Hex(0xFFA42E) : Hex(0xE8453A)), (1, Hex(0x8C1E14))));
            canvas.DrawCircle(left, top, 18, fruit);
        }
        // The boards hide the lower part of the fruit. They are 21 high and 25 apart, which leaves
        // gaps of 4. The posts follow, to cover the ends of the boards.
        for (int board = 0; board < 3; board++)
        {
            float top = foot - 72 + board * 25;
            Shape(canvas, Hex(0xC98E54), Hex(0x7C4A26), new(x - 86, top), new(x + 86, top),
                new(x + 84, top + 21), new(x - 84, top + 21));
        }
        foreach (int side in BothSides)
            Pillar(canvas, new(x + side * 78 - 9, foot - 78, x + side * 78 + 9, foot + 2), Hex(0xA46C3C));
    }

    /// <summary>Paints a string of lamps.</summary>
    static void PaintLamps(SKCanvas canvas, float reach)
    {
        const float step = 62;
        using var wire = Stroke(Hex(0x2A1A24), 2.5f);
        using var bulb = Fill(Hex(0xFFF8D8));
        for (float x = -reach; x < reach; x += step)
        {
            // Each piece of wire runs on to the next lamp, so the last one passes the right edge
            // although the loop stops before it.
            canvas.DrawLine(x, Height(x), x + step, Height(x + step), wire);
            Glow(canvas, x, Height(x) + 9, 34, Hex(0xFFC860), 0.8f);
            canvas.DrawCircle(x, Height(x) + 9, 5.5f, bulb);
        }

        // The height of the wire at x, which wires and lamps share so that they meet. It is 58 in
        // the middle and rises to 32 at about 408 to either side; the absolute value mirrors the
        // halves.
        static float Height(float x) => 58 - 26 * MathF.Abs(MathF.Sin(x / 260));
    }

    /// <summary>Composes the music, a waltz.</summary>
    static Clip Compose()
    {
        const string morning = """
            g4 . b4 . d5 .  b4 . g4 . . .  e5 . d5 . c5 .  a4 . . . c5 .
            b4 . d5 . g5 .  d5 . b4 . . .  a4 . b4 . c5 .  d5 . . . . .
            g4 . b4 . d5 .  g5 . d5 . . .  e5 . g5 . e5 .  c5 . . . e5 .
            d5 . b4 . g4 .  a4 . c5 . f#4 .  g4 . . . . .  . . d4 . f#4 .
            """;
        const string shade = """
            e5 . b4 . g4 .  b4 . e5 . . .  c5 . e5 . g5 .  d5 . . . b4 .
            a4 . c5 . e5 .  b4 . g4 . . .  f#4 . a4 . d5 .  a4 . . . . .
            g5 . e5 . b4 .  f#5 . d5 . b4 .  e5 . c5 . g4 .  b4 . d5 . . .
            c5 . a4 . e4 .  e5 . c5 . g4 .  f#4 . a4 . d5 .  c5 . a4 . f#4 .
            """;
        const string morningBass = """
            g2 . . . . .  d3 . . . . .  c3 . . . . .  a2 . . . . .  g2 . . . . .  b2 . . . . .  d3 . . . . .  d3 . . . . .
            g2 . . . . .  b2 . . . . .  c3 . . . . .  a2 . . . . .  g2 . . . . .  d3 . . . . .  g2 . . . . .  d3 . . . . .
            """;
        const string shadeBass = """
            e3 . . . . .  b2 . . . . .  c3 . . . . .  g2 . . . . .  a2 . . . . .  e3 . . . . .  d3 . . . . .  a2 . . . . .
            e3 . . . . .  b2 . . . . .  c3 . . . . .  g2 . . . . .  a2 . . . . .  c3 . . . . .  d3 . . . . .  d3 . . . . .
            """;
        const string morningChords = """
            . . b3 . b3 .  . . b3 . b3 .  . . e3 . e3 .  . . c4 . c4 .
            . . b3 . b3 .  . . d4 . d4 .  . . f#3 . f#3 .  . . a3 . a3 .
            . . b3 . b3 .  . . d4 . d4 .  . . e3 . e3 .  . . c4 . c4 .
            . . b3 . b3 .  . . c4 . c4 .  . . b3 . b3 .  . . a3 . c4 .
            """;
        const string shadeChords = """
            . . g3 . g3 .  . . g3 . g3 .  . . e4 . e4 .  . . b3 . b3 .
            . . c4 . c4 .  . . b3 . b3 .  . . f#3 . f#3 .  . . a3 . a3 .
            . . g3 . g3 .  . . d4 . d4 .  . . e4 . e4 .  . . b3 . b3 .
            . . c4 . c4 .  . . e4 . e4 .  . . f#3 . a3 .  . . a3 . c4 .
            """;
        // A bar has six steps here, two for each beat of the waltz: the bass plays on the first
        // beat, the chords on the other two. Each part lasts 16 bars, so three make up the 48, and
        // the voices must change from morning to shade together. The last bar of morning climbs
        // from d4 to f#4, which leads into the opening g4 when the music loops.
        return new Tune("Orchard", 0.2, bars: 48, bar: 6)
            .Play([morning, shade, morning], Synth.Marimba, 0.5, 0.5, 0.2)
            .Play([morningBass, shadeBass, morningBass], Synth.Soft, 0.7, 0.7)
            .Play([morningChords, shadeChords, morningChords], Synth.Soft, 0.25, 0.3, -0.3)
            .Drum("x . o . o .", 0, 0.04, 0.09, 1)
            .Finish(0.4f);
    }
}
