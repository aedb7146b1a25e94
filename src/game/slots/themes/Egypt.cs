/*
 * Defines the Egyptian slot venue as one SlotsTheme whose picture and music are made in code.
 * Theme hands PaintRoom and Compose over as delegates, so nothing is painted or composed until
 * SlotsTheme uses them. PaintRoom layers the scene from the sky forward, and each helper covers
 * part of what was painted before it. Because PaintRoom can run on several threads at once, the
 * painters keep their state in locals and draw on the canvas they are given.
 */
using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Slots.Scenery;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>The pyramids at dusk.</summary>
static class Egypt
{
    /// <summary>
    /// The order of the names is a rule: SlotsTheme finds a symbol's picture at its number minus
    /// one, so symbol 10 is "scroll". Each name must also match a picture in the atlas
    /// "slots-egypt".
    /// </summary>
    public static readonly SlotsTheme Theme = new("egypt",
        ["vase", "lotus", "ankh", "scarab", "cat", "eye", "anubis", "mask",
            "jackpot", "scroll", "pyramid", "cleopatra", "bronze", "silver", "gold"], PaintRoom, Compose)
    {
        Light = Hex(0xFFD76A),
        Cabinet = (Hex(0x2F7F9E), Hex(0x143A50)),
        Reel = (Hex(0xFDF4DB), Hex(0xCDA668)),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        float reach = size.Width / 2, horizon = size.Height - 210;
        // The last colour is reached at 0.72 of the height, close to the horizon: in a room 768
        // high that is 553, against a horizon at 558.
        Band(canvas, size, 0, size.Height,
            (0, Hex(0x1D2250)), (0.3f, Hex(0x7A3A72)), (0.55f, Hex(0xF0764A)), (0.72f, Hex(0xFFC46A)));
        PaintStars(canvas, size);
        Glow(canvas, 0, horizon - 40, 620, Hex(0xFFD78A), 0.9f);
        // The smaller pyramid stands further in and is painted first, so that the larger one at
        // the edge overlaps it. The dunes come later and lap over their feet.
        foreach (int side in BothSides)
        {
            PaintPyramid(canvas, side * (reach - 190), horizon + 20, 250);
            PaintPyramid(canvas, side * (reach - 30), horizon + 30, 330);
        }
        PaintDunes(canvas, size, horizon);
        foreach (int side in BothSides) PaintColumn(canvas, side * (reach - 34), size.Height);
        Band(canvas, size, 0, 34, (0, Hex(0xC08A48)), (1, Hex(0x6A4220)));
        PaintPattern(canvas, new(-reach, 8, reach, 26));
        // Dusk comes last because it darkens whatever is already on the canvas, columns and lintel
        // included.
        Dusk(canvas, size, 0.5f);
    }

    static void PaintStars(SKCanvas canvas, SKSize size)
    {
        // The fixed seed gives the same sky at each call. Without it, pieces of the room painted
        // by separate calls would show different stars.
        var random = new Random(8);
        for (int i = 0; i < 110; i++)
        {
            using var star = Fill(White(0.25f + random.NextSingle() * 0.65f));
            // Multiplying two random numbers crowds the stars towards the top: y runs from 30 to
            // 330, but averages about 105.
            canvas.DrawCircle((random.NextSingle() - 0.5f) * size.Width, 30 + random.NextSingle() * random.NextSingle() * 300,
                0.7f + random.NextSingle() * 1.3f, star);
        }
    }

    static void PaintPyramid(SKCanvas canvas, float x, float foot, float height)
    {
        // The lit and the shaded face share the ridge from the tip to edge, right of the centre. A
        // height of 250 gives half = 200 and edge = x + 48.
        float half = height * 0.8f, edge = x + half * 0.24f;
        Shape(canvas, Hex(0xF7B765), Hex(0xC27A44), new(x, foot - height), new(edge, foot), new(x - half, foot));
        Shape(canvas, Hex(0x9A5A48), Hex(0x6A3A40), new(x, foot - height), new(x + half, foot), new(edge, foot));
        using var joint = Stroke(Black(0.13f), 1.5f);
        // part is the share of the way down from the tip, and also of the half width, so each
        // joint ends on the slopes. At 0.1 and height 250, the line lies 225 above the foot and
        // reaches 20 to each side.
        for (float part = 0.1f; part < 1; part += 0.07f)
        {
            float y = foot - height * (1 - part);
            canvas.DrawLine(x - half * part, y, x + half * part, y, joint);
        }
    }

    static void PaintDunes(SKCanvas canvas, SKSize size, float horizon)
    {
        // Goes from the farthest dune to the nearest, each 48 lower, so that later ones cover the
        // earlier. The phase i * 2.1f keeps their crests from lining up.
        for (int i = 0; i < 4; i++)
        {
            float top = horizon + i * 48;
            using var dune = new SKPathBuilder();
            dune.MoveTo(-size.Width / 2, size.Height);
            // The extra 20 carries the crest to the right edge when the width is no multiple of
            // 20: from -415 the last point is 425, past the edge at 415.
            for (float x = -size.Width / 2; x <= size.Width / 2 + 20; x += 20)
                dune.LineTo(x, top + 22 * MathF.Sin(x / (170 + i * 40) + i * 2.1f) + 9 * MathF.Sin(x / 70 + i));
            dune.LineTo(size.Width / 2, size.Height);
            using var sand = Fill(Linear(new(0, top - 20), new(0, top + 130),
                (0, Mix(Hex(0xFFC983), Hex(0xB06A3C), i / 4f)), (1, Mix(Hex(0xB4703F), Hex(0x4A2630), i / 4f))));
            canvas.DrawPath(dune, sand);
        }
    }

    static void PaintColumn(SKCanvas canvas, float x, float height)
    {
        Pillar(canvas, new(x - 34, 70, x + 34, height), Hex(0xD09A56));
        // The capital overlaps the top of the shaft by 14 and narrows from 104 to the shaft's
        // width of 68. It starts at 34, where the lintel ends.
        Shape(canvas, Hex(0xE2B068), Hex(0x8A5A2E), new(x - 52, 34), new(x + 52, 34), new(x + 34, 84), new(x - 34, 84));
        for (float y = 100; y < height; y += 118)
        {
            PaintPattern(canvas, new(x - 34, y, x + 34, y + 20));
            using var sign = Stroke(Hex(0x5E371C).Fade(0.7f), 4);
            sign.StrokeCap = SKStrokeCap.Round;
            canvas.DrawCircle(x, y + 46, 8, sign);
            canvas.DrawLine(x, y + 55, x, y + 84, sign);
            canvas.DrawLine(x - 11, y + 63, x + 11, y + 63, sign);
        }
    }

    /// <summary>Paints a row of triangles in blue, red and gold.</summary>
    static void PaintPattern(SKCanvas canvas, SKRect box)
    {
        SKColor[] colours = [Hex(0x1F6F9A), Hex(0xC0412F), Hex(0xF2C14E)];
        using var ground = Fill(Hex(0x2A1B2E).Fade(0.8f));
        canvas.DrawRect(box, ground);
        // Whole triangles only, centred in the box. A column's strip of 68 by 20 gives a width of
        // 17 and exactly 4 triangles; a box narrower than one triangle gets just the ground.
        float width = box.Height * 0.85f;
        int count = (int)(box.Width / width);
        for (int i = 0; i < count; i++)
        {
            float left = box.MidX + (i - count / 2f) * width;
            Shape(canvas, colours[i % 3], colours[i % 3].Darker(0.2f), new(left, box.Bottom - 2),
                new(left + width / 2, box.Top + 2), new(left + width, box.Bottom - 2));
        }
    }

    /// <summary>Composes the music, for harp and hand drums in an oriental scale.</summary>
    static Clip Compose()
    {
        const string caravan = """
            e4 . f4 g#4 a4 . g#4 f4  e4 . . . b4 . . .  a4 . g#4 a4 b4 . c5 b4  a4 g#4 f4 . e4 . . .
            e5 . d5 c5 b4 . a4 g#4  a4 . . . b4 . . .  c5 b4 a4 g#4 a4 g#4 f4 e4  f4 . g#4 . e4 . . .
            """;
        const string oasis = """
            a4 . c5 . e5 . d5 c5  d5 . f5 e5 d5 . . .  c5 . e5 d5 c5 b4 a4 .  b4 . . . g#4 . e4 .
            f4 . a4 c5 . f5 e5 c5  e5 . . d5 b4 . g#4 .  a4 g#4 f4 a4 c5 . a4 f4  g#4 . f4 . e4 . . .
            """;
        const string caravanBass = "e3 . . b3 . . e3 .  e3 . . b3 . . e3 .  a3 . . e3 . . a3 .  e3 . . b3 . . f3 .";
        const string oasisBass = """
            a3 . . e3 . . a3 .  d3 . . a3 . . d3 .  a3 . . e3 . . a3 .  e3 . . b3 . . e3 .
            f3 . . c4 . . f3 .  e3 . . b3 . . e3 .  f3 . . c4 . . f3 .  e3 . . b3 . . f3 .
            """;
        // The answering phrase pauses here, because it would clash with the new melody.
        const string silence = ". . . . . . . .  . . . . . . . .", end = "  . . . . . . . .  . . . . b4 c5 b4 .";
        const string answer = ". . . . . . . .  . . e5 f5 e5 . . ." + end;
        // Each voice must fill the 32 bars of eight steps. caravan, oasis and oasisBass last 8
        // bars, caravanBass and the answers 4, so oasisBass falls under oasis, and the silence
        // under its first half.
        return new Tune("Egypt", 0.2, bars: 32)
            .Play([caravan, caravan, oasis, caravan], Synth.Marimba, 0.55, 0.5, -0.15)
            .Play([caravanBass, caravanBass, caravanBass, caravanBass, oasisBass, caravanBass, caravanBass],
                Synth.Soft, 0.7, 0.45, 0.2)
            .Play([answer, answer, answer, answer, silence + end, answer, answer, answer], Synth.Wood, 0.3, 0.2, 0.6)
            .Drum("x . . x . . x .", 92, 0.16, 0.6).Drum(". o x . o x . o", 240, 0.05, 0.28, 0.4)
            .Finish(0.55f);
    }
}
