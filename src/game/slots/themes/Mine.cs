/*
 * Defines the gold mine venue: a SlotsTheme with its own bonus bar, a painted gallery and a banjo
 * tune. Theme passes PaintRoom and Compose on as delegates, which SlotsTheme calls when it needs
 * the background, the miniature or the music. PaintRoom builds the gallery from the rock wall
 * forward, and adds the lamplight after the room has been darkened. The painters share no changing
 * state, which lets several threads paint at once.
 */
using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Slots.Scenery;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A gold mine by lamplight.</summary>
static class Mine
{
    /// <summary>
    /// SlotsTheme looks symbols up by position, so the names must keep their order: eight ordinary
    /// ones, jackpot, bonus, scatter, wild, then three for the venue bonus. BonusBar replaces the
    /// default bar with the mine's own view.
    /// </summary>
    public static readonly SlotsTheme Theme = new("mine",
        ["boots", "shovel", "lantern", "helmet", "pickaxe", "cart", "emerald", "ruby",
            "jackpot", "dynamite", "map", "miner", "bronze", "silver", "gold"], PaintRoom, Compose)
    {
        Light = Hex(0xFFC94F),
        Cabinet = (Hex(0x9A6238), Hex(0x45281A)),
        Reel = (Hex(0xFBEFD6), Hex(0xB08F5E)),
        BonusBar = theme => new SlotsBonusBarMineView(theme),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        float reach = size.Width / 2;
        Band(canvas, size, 0, size.Height, (0, Hex(0x2C1A12)), (0.5f, Hex(0x6B4229)), (1, Hex(0x1E110B)));
        // The stones run down to the bottom of the room, so the rails must follow: their floor
        // covers the lowest 120 units of the wall.
        PaintRocks(canvas, size);
        PaintRails(canvas, size);
        foreach (int side in BothSides)
        {
            float x = side * (reach - 44);
            Pillar(canvas, new(x - 24, 60, x + 24, size.Height), Hex(0x8A5730));
            // Multiplying by side mirrors the brace, so that it leans inwards from either post.
            // Its upper end at y = 70 disappears behind the beam, which is painted later and
            // reaches down to 74.
            Shape(canvas, Hex(0x8A5730), Hex(0x4A2B17), new(x - side * 20, 190), new(x - side * 20, 150), new(x - side * 110, 70),
                new(x - side * 150, 70));
        }
        Band(canvas, size, 26, 74, (0, Hex(0xA36B3E)), (0.2f, Hex(0x80502C)), (1, Hex(0x3E2313)));
        using var grain = Stroke(Black(0.25f), 1.5f);
        for (int i = 0; i < 3; i++) canvas.DrawLine(-reach, 38 + i * 11, reach, 40 + i * 10, grain);
        foreach (int side in BothSides)
            PaintLantern(canvas, side * (reach - 130), 150);
        Dusk(canvas, size, 0.6f);
        // The glow follows Dusk, which would otherwise dim it. Its x must match that of the
        // lanterns above, and its middle lies 10 below their y, inside the glass.
        foreach (int side in BothSides) Glow(canvas, side * (reach - 130), 160, 330, Hex(0xFFA840), 0.75f);
    }

    static void PaintRocks(SKCanvas canvas, SKSize size)
    {
        const float step = 74;
        // A fixed seed repeats the same wall at each call, so separately painted pieces fit
        // together. Adding, removing or reordering a draw below changes the stones that follow.
        var random = new Random(4);
        for (float y = 40; y < size.Height; y += step * 0.7f)
        {
            // The columns run from -962 to 888 whatever the room's width, so a narrower room shows
            // the middle of the same wall instead of a new one.
            for (float x = -step * 13; x < step * 13; x += step)
            {
                // Next excludes its upper bound: stones shift by -22 to 21 across and -18 to 17
                // down, and are 44 to 87 wide. Rows are about 52 apart and stones 56 high, so they
                // overlap.
                float left = x + random.Next(-22, 22), top = y + random.Next(-18, 18), wide = 44 + random.Next(44);
                var stone = Mix(Hex(0x3A2418), Hex(0x8E5C3A), random.NextSingle() * 0.8f);
                Shape(canvas, stone.Lighter(0.12f).Fade(0.75f), stone.Darker(0.4f).Fade(0.75f), new(left, top + 16),
                    new(left + wide * 0.3f, top), new(left + wide * 0.85f, top + 6), new(left + wide, top + 34),
                    new(left + wide * 0.6f, top + 56), new(left + wide * 0.1f, top + 46));
                // About one stone in six carries a nugget, of size 9 to 17. It is painted at once,
                // so stones that come later may cover part of it.
                if (random.Next(6) == 0) PaintNugget(canvas, left + wide / 2, top + 26, 9 + random.Next(9));
            }
        }
    }

    static void PaintNugget(SKCanvas canvas, float x, float y, float size)
    {
        Shape(canvas, Hex(0xFFE88A), Hex(0xB8730E), new(x - size, y + 2), new(x - size * 0.3f, y - size * 0.8f),
            new(x + size * 0.7f, y - size * 0.5f), new(x + size, y + size * 0.4f), new(x, y + size * 0.8f));
        Glow(canvas, x, y, size * 2.2f, Hex(0xFFD257), 0.5f);
    }

    static void PaintRails(SKCanvas canvas, SKSize size)
    {
        float floor = size.Height - 120;
        Band(canvas, size, floor, size.Height, (0, Hex(0x4A2E1E)), (1, Hex(0x1A0E08)));
        for (int i = 0; i < 6; i++)
        {
            // The square of i widens the gaps towards the viewer: the sleepers start 4, 8.4, 21.6,
            // 43.6, 74.4 and 114 below the top of the floor. They also grow longer and thicker,
            // and the last runs off the bottom.
            float y = floor + 4 + i * i * 4.4f, half = 300 + i * 60;
            Shape(canvas, Hex(0x7A4C2A), Hex(0x3A2212), new(-half, y), new(half, y), new(half + 12, y + 7 + i * 2),
                new(-half - 12, y + 7 + i * 2));
        }
        foreach (int side in BothSides)
        {
            // Each rail widens from 8 to 24 as it spreads outwards, which matches the perspective
            // of the sleepers beneath it.
            Shape(canvas, Hex(0xB9C4CC), Hex(0x5A6670), new(side * 240, floor), new(side * 248, floor),
                new(side * 460, size.Height), new(side * 436, size.Height));
        }
    }

    static void PaintLantern(SKCanvas canvas, float x, float y)
    {
        using var chain = Stroke(Hex(0x1E120C), 3);
        canvas.DrawLine(x, 70, x, y - 26, chain);
        Part(Hex(0x4A545C), Hex(0x22282C), -28, 10, -14, 22);
        Part(Hex(0xFFF6C8), Hex(0xFF9A2C), -14, 17, 24, 20);
        Part(Hex(0x4A545C), Hex(0x22282C), 24, 22, 33, 18);
        canvas.DrawLine(x, y - 14, x, y + 24, chain);

        // Paints a trapezium around x. top and bottom are offsets from y, and the reaches are half
        // widths. With y at 150, the glass runs from 136 to 174 and widens from 34 to 40.
        void Part(SKColor light, SKColor dark, float top, float topReach, float bottom, float bottomReach) => Shape(
            canvas, light, dark, new(x - topReach, y + top), new(x + topReach, y + top),
            new(x + bottomReach, y + bottom), new(x - bottomReach, y + bottom));
    }

    /// <summary>Composes the music, for a banjo.</summary>
    static Clip Compose()
    {
        const string work = """
            g4 . b4 d5 g5 d5 b4 d5  e5 . g5 e5 d5 b4 a4 b4  c5 . e5 g5 c5 e5 g5 e5  d5 . b4 g4 a4 b4 a4 .
            g4 . b4 d5 g5 d5 b4 d5  e5 . g5 e5 d5 b4 a4 b4  c5 e5 d5 c5 b4 d5 a4 b4  a4 . f#4 . d4 . . .
            """;
        const string rest = """
            e4 . g4 b4 e5 b4 g4 b4  e5 . d5 b4 g4 . e4 .    c5 . e5 g5 e5 c5 g4 c5  d5 . b4 g4 d4 . . .
            a4 . c5 e5 a5 e5 c5 e5  g5 . e5 b4 g4 . b4 .    c5 e5 g5 e5 c5 . e5 .   d5 . a4 f#4 d4 . f#4 .
            """;
        const string workBass = "g3 . d3 . g3 . d3 .  e3 . b2 . e3 . b2 .  c3 . g3 . c3 . g3 .  d3 . a3 . d3 . f#3 .";
        const string restBass = """
            e3 . b2 . e3 . b2 .  e3 . b2 . e3 . b2 .  c3 . g3 . c3 . g3 .  g3 . d3 . g3 . d3 .
            a3 . e3 . a3 . e3 .  e3 . b2 . e3 . b2 .  c3 . g3 . c3 . e3 .  d3 . a3 . d3 . f#3 .
            """;
        const string workChords = ". . b3 . . . d4 .  . . b3 . . . g4 .  . . e4 . . . g4 .  . . f#4 . . . a4 .";
        const string restChords = """
            . . b3 . . . e4 .  . . b3 . . . g4 .  . . e4 . . . g4 .  . . b3 . . . d4 .
            . . c4 . . . e4 .  . . b3 . . . e4 .  . . e4 . . . g4 .  . . f#4 . . . a4 .
            """;
        // Each voice has to add up to 40 bars of eight steps. work, rest, restBass and restChords
        // last 8 bars, but workBass and workChords 4, so these appear twice for each work. The
        // closing f#4 leads back to the g4 that opens work when the music loops.
        return new Tune("Mine", 0.17, bars: 40)
            .Play([work, work, rest, work, rest], Synth.Wood, 0.24, 0.55, -0.2)
            .Play([workBass, workBass, workBass, workBass, restBass, workBass, workBass, restBass], Synth.Soft, 0.5, 0.6)
            .Play([workChords, workChords, workChords, workChords, restChords, workChords, workChords, restChords],
                Synth.Marimba, 0.3, 0.25, 0.4)
            .Drum("x . . . x . . .", 75, 0.12, 0.5).Drum(". . x . . . x o", 0, 0.06, 0.12, 1)
            .Finish(0.35f);
    }
}
