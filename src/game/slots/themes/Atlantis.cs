/*
 * Defines the look and the music of an undersea slots theme. Theme hands PaintRoom and Compose
 * over as delegates, along with the symbol names and colours. PaintRoom works from back to front
 * on a canvas whose x is 0 in the middle and whose y grows downwards from the top edge, so the
 * order of its calls decides what covers what. Shapes that stand on the ground are given their
 * foot and are drawn upwards from it.
 */
using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Slots.Scenery;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A city at the bottom of the sea.</summary>
static class Atlantis
{
    public static readonly SlotsTheme Theme = new("atlantis",
        ["shell", "starfish", "fish", "seahorse", "turtle", "diver", "octopus", "trident",
            "jackpot", "chest", "compass", "mermaid", "bronze", "silver", "gold"], PaintRoom, Compose)
    {
        Light = Hex(0x7FF3E6),
        Cabinet = (Hex(0x3188B4), Hex(0x10305C)),
        Reel = (Hex(0xEAFCFB), Hex(0x6BB4CB)),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        float reach = size.Width / 2, ground = size.Height - 90;
        Band(canvas, size, 0, size.Height, (0, Hex(0x3FC4D8)), (0.3f, Hex(0x1C80B4)), (0.7f, Hex(0x114A86)), (1, Hex(0x0A2450)));
        PaintRays(canvas, size);
        // The far temple is smaller and comes first, so that the near one overlaps it. The ground
        // is painted after both and covers what reaches below the line of the sand.
        foreach (int side in BothSides)
        {
            PaintTemple(canvas, side, reach - 150, ground, 0.62f, Hex(0x2E7EAA));
            PaintTemple(canvas, side, reach - 20, ground + 30, 1, Hex(0x3A93B4));
        }
        PaintGround(canvas, size, ground);
        // The remainder varies the heights without a random source: 120, 173, 226, 169 and 222 for
        // the five weeds, counted from the edge inwards.
        foreach (int side in BothSides)
            for (int i = 0; i < 5; i++) PaintWeed(canvas, side * (reach - 20 - i * 34), size.Height, 120 + i * 53 % 110, i);
        PaintBubbles(canvas, size);
        Dusk(canvas, size, 0.45f);
    }

    static void PaintRays(SKCanvas canvas, SKSize size)
    {
        using var light = Fill(Linear(new(0, 0), new(0, size.Height * 0.85f), (0, Hex(0xD8FFF8).Fade(0.3f)), (1, White(0))))
            .Blurred(9);
        // The square term makes the gaps uneven: 61 between the two leftmost rays, 171 between the
        // two rightmost. Adding 50 keeps the left side of the remainder positive, since % keeps
        // the sign of a negative number; at i = -6 it is 8, which gives a width of 30.
        for (int i = -6; i <= 6; i++)
        {
            using var ray = new SKPathBuilder();
            float x = i * 116 + i * i * 5, wide = 22 + (i * 7 + 50) % 30;
            // At the bottom a ray is three times as wide and half as far again from the middle, so
            // the rays fan out. They start above the canvas to keep their blurred upper ends out
            // of sight.
            ray.AddPoly([new(x, -20), new(x + wide, -20), new(x * 1.5f + wide * 3, size.Height), new(x * 1.5f, size.Height)],
                close: true);
            canvas.DrawPath(ray, light);
        }
    }

    /// <summary>Paints columns under a broken gable.</summary>
    static void PaintTemple(SKCanvas canvas, int side, float x, float foot, float scale, SKColor stone)
    {
        canvas.Save();
        canvas.Translate(side * x, foot);
        // A side of 1 mirrors the drawing and -1 doesn't, so on both sides positive x points to
        // the middle of the room. The foot is at y = 0 and the temple rises into negative y.
        canvas.Scale(-side * scale, scale);
        for (int i = 0; i < 3; i++)
        {
            // The third pillar, the one nearest the middle of the room, is a shorter stump that
            // carries nothing.
            float left = -70 + i * 78, top = i == 2 ? -210 : -330;
            Pillar(canvas, new(left, top, left + 40, 0), stone);
            using var flute = Stroke(Black(0.16f), 2);
            for (int line = 1; line < 4; line++) canvas.DrawLine(left + line * 10, top, left + line * 10, 0, flute);
            Shape(canvas, stone.Lighter(0.25f), stone.Darker(0.2f), new(left - 9, top - 18), new(left + 49, top - 18),
                new(left + 40, top), new(left, top));
            Shape(canvas, stone.Lighter(0.15f), stone.Darker(0.4f), new(left - 8, -16), new(left + 48, -16), new(left + 54, 4),
                new(left - 14, 4));
        }
        // The beam rests on the capitals of the two tall pillars, whose tops are at -330 - 18 =
        // -348. Its notched end, like the slope of the gable above, makes the temple look broken
        // off.
        Shape(canvas, stone.Lighter(0.2f), stone.Darker(0.3f), new(-96, -384), new(66, -384), new(52, -366), new(68, -348),
            new(-96, -348));
        Shape(canvas, stone.Lighter(0.3f), stone, new(-96, -440), new(-20, -424), new(10, -402), new(44, -384), new(-96, -384));
        canvas.Restore();
    }

    static void PaintGround(SKCanvas canvas, SKSize size, float top)
    {
        using var sand = new SKPathBuilder();
        sand.MoveTo(-size.Width / 2, size.Height);
        // The square term lowers the sand towards the sides, by about 10 at x = 520. The loop runs
        // up to one step too far, so the sand reaches the right edge even if the width isn't a
        // multiple of 20.
        for (float x = -size.Width / 2; x <= size.Width / 2 + 20; x += 20)
            sand.LineTo(x, top + 12 * MathF.Sin(x / 120) + x * x / 26000);
        sand.LineTo(size.Width / 2, size.Height);
        using var paint = Fill(Linear(new(0, top), new(0, size.Height),
            (0, Hex(0x8ED0C2)), (0.3f, Hex(0x4A94A4)), (1, Hex(0x173F6A))));
        canvas.DrawPath(sand, paint);
    }

    static void PaintWeed(SKCanvas canvas, float x, float foot, float height, int seed)
    {
        using var leaf = new SKPathBuilder();
        leaf.MoveTo(x - 9, foot);
        // One edge goes up and the other comes back down. Both use the same wave, so change them
        // together; only the 9 on either side shrinks, to nothing at the tip. The seed shifts the
        // wave, so that neighbours bend differently.
        for (float y = 0; y <= height; y += 8) leaf.LineTo(x + 12 * MathF.Sin(y / 26 + seed) - 9 * (1 - y / height), foot - y);
        for (float y = height; y >= 0; y -= 8) leaf.LineTo(x + 12 * MathF.Sin(y / 26 + seed) + 9 * (1 - y / height), foot - y);
        using var green = Fill(Linear(new(0, foot - height), new(0, foot), (0, Hex(0x7FE08A)), (1, Hex(0x0F5A5C))));
        canvas.DrawPath(leaf, green);
    }

    static void PaintBubbles(SKCanvas canvas, SKSize size)
    {
        // The fixed seed puts the bubbles in the same places at each painting. An extra draw
        // inside the loop would move all the later ones.
        var random = new Random(12);
        for (int i = 0; i < 70; i++)
        {
            float x = (random.NextSingle() - 0.5f) * size.Width, y = random.NextSingle() * size.Height;
            float radius = 2 + random.NextSingle() * 9;
            using var skin = Stroke(White(0.4f), 1.4f);
            using var shine = Fill(White(0.5f));
            canvas.DrawCircle(x, y, radius, skin);
            canvas.DrawCircle(x - radius * 0.35f, y - radius * 0.35f, radius * 0.22f, shine);
        }
    }

    /// <summary>Composes the music: glass bells with slowly falling notes.</summary>
    static Clip Compose()
    {
        // Each pattern has four bars of eight steps, so the six in a row fill the 24 bars, as do
        // the six lines of the melody. The bass plays the lowest note of each broken chord, so
        // deep and shallow must follow the same order in both lists.
        const string deep = """
            f4 a4 c5 e5 g5 e5 c5 a4  g4 b4 d5 f5 a5 f5 d5 b4  e4 g4 b4 d5 g5 d5 b4 g4  a4 c5 e5 g5 b5 g5 e5 c5
            """;
        const string shallow = """
            d4 f4 a4 c5 f5 c5 a4 f4  e4 g4 b4 d5 g5 d5 b4 g4  f4 a4 c5 e5 g5 e5 c5 a4  g4 b4 d5 f5 a5 f5 d5 b4
            """;
        const string deepBass = "f3 . . . c3 . . .  g3 . . . d3 . . .  e3 . . . b2 . . .  a2 . . . e3 . . .";
        const string shallowBass = "d3 . . . a3 . . .  e3 . . . b2 . . .  f3 . . . c3 . . .  g3 . . . d3 . . .";
        return new Tune("Atlantis", 0.27, bars: 24)
            .Play([deep, deep, deep, shallow, shallow, shallow], Synth.Marimba, 0.9, 0.32, -0.3)
            .Play(["""
                c6 . . . . . b5 .  a5 . . . . . . .  g5 . . . b5 . . .  e5 . . . . . . .
                a5 . . . . . g5 .  f5 . . . d5 . . .  e5 . . . . . d5 .  c5 . . . . . . .
                c6 . . . e6 . d6 .  b5 . . . . . . .  g5 . . . . . a5 .  e5 . . . . . . .
                a5 . . . . . f5 .  g5 . . . . . . .  a5 . . . c6 . . .  b5 . . . . . . .
                f5 . . . . . a5 .  b5 . . . g5 . . .  e5 . . . . . g5 .  d5 . . . . . . .
                a5 . . . c6 . a5 .  g5 . . . . . e5 .  f5 . . . e5 . c5 .  d5 . . . b4 . . .
                """], Synth.Soft, 1.3, 0.36, 0.3)
            .Play([deepBass, deepBass, deepBass, shallowBass, shallowBass, shallowBass], Synth.Soft, 1.6, 0.6)
            .Finish(0.9f);
    }
}
