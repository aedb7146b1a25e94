/*
 * Paints the backdrop of the slots lobby from plain shapes and composes its music from written
 * notes. Create hands Paint and Compose to the components that use them, and Prepare passes the
 * same Paint to SlotsRoom ahead of time. Paint works from back to front: wall, glow, floor, then a
 * beam and a curtain on each side, the border, and the bulbs last. All painting methods share
 * coordinates in which x = 0 is the middle of the room and y = 0 its upper edge.
 */
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Slots.Scenery;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>The room behind the slots lobby: a stage with open curtains, and its music.</summary>
static class SlotsHall
{
    const string Music = "hall";

    static readonly SKColor Gold = Hex(0xFFD27A);

    public static DisplayObject Create() =>
        new("Hall") { Components = { new SlotsRoom(SlotsPictures.Atlas, Paint), new MusicView(Music, Compose, SlotsTheme.MusicVolume) } };

    /// <summary>Starts to paint the pictures of the slots lobby before the player gets there.</summary>
    public static void Prepare(Stage stage)
    {
        SlotsRoom.Prepare(stage, SlotsPictures.Atlas, Paint);
        // The value is thrown away, as only the reading of each Miniature matters.
        // Parallel.ForEach blocks until all are done, so it runs in a task of its own to let the
        // caller go on.
        Task.Run(() => Parallel.ForEach(SlotsThemes.All, theme => _ = theme.Miniature));
    }

    static void Paint(SKCanvas canvas, SKSize size)
    {
        // The floor is 150 high whatever the size of the picture, and reach is the distance from
        // the middle to either side.
        float reach = size.Width / 2, floor = size.Height - 150;
        Band(canvas, size, 0, floor, (0, Hex(0x1B0B2B)), (0.6f, Hex(0x4A1747)), (1, Hex(0x2A0E30)));
        Glow(canvas, 0, 330, 640, Hex(0xFF9A5A), 0.5f);
        Band(canvas, size, floor, size.Height, (0, Hex(0x6A2A2C)), (0.1f, Hex(0x3E161E)), (1, Hex(0x14070D)));
        foreach (int side in BothSides)
        {
            // The beams cross: each starts at 70 % of the way to its own side and lands 120 beyond
            // the middle, on the other side.
            Beam(canvas, side * reach * 0.7f, -side * 120, size.Height);
            PaintCurtain(canvas, side, reach, size.Height);
        }
        PaintBorder(canvas, size);
        Dusk(canvas, size, 0.45f);
        // Painted after Dusk, so that it doesn't cover the bulbs. At x = 24, 72, 120 and so on the
        // cosine is 0, so they all hang at y = 102, which is 10 below the edge of the border at
        // these places.
        for (float x = 24; x < reach; x += 48)
            foreach (int side in BothSides) PaintBulb(canvas, side * x, 102 - 10 * MathF.Cos(x / 96 * MathF.Tau));
    }

    static void Beam(SKCanvas canvas, float from, float to, float height)
    {
        using var beam = new SKPathBuilder();
        // The light is 28 wide at the top and 380 at the bottom, and its colour fades to nothing
        // on the way down.
        beam.AddPoly([new(from - 14, 0), new(from + 14, 0), new(to + 190, height), new(to - 190, height)], close: true);
        using var light = Fill(Linear(new(0, 0), new(0, height), (0, Gold.Fade(0.3f)), (1, Gold.Fade(0)))).Blurred(12);
        canvas.DrawPath(beam, light);
    }

    static void PaintCurtain(SKCanvas canvas, int side, float reach, float height)
    {
        const float fold = 30;
        for (int i = 0; i < 5; i++)
        {
            // The folds are 30 apart at the top but only 21.6 at the foot. With side = 1 and reach
            // = 800, the fold with i = 2 starts at x = 740 above and 756.8 below.
            float outer = side * (reach - i * fold), foot = side * (reach - i * fold * 0.72f);
            using var cloth = new SKPathBuilder();
            cloth.MoveTo(outer, 0);
            cloth.LineTo(outer - side * fold * 1.1f, 0);
            cloth.QuadTo(foot - side * fold * 1.6f, height * 0.55f, foot - side * fold * 0.8f, height);
            // Each fold runs back to the side of the room, so the shapes overlap instead of
            // meeting edge to edge.
            cloth.LineTo(side * reach, height);
            cloth.LineTo(side * reach, 0);
            using var paint = Fill(Linear(new(outer, 0), new(outer - side * fold * 1.3f, 0),
                (0, Hex(0x5A0C1C)), (0.55f, Hex(0xC2283C)), (1, Hex(0x4A0816))));
            paint.BlendMode = i == 0 ? SKBlendMode.SrcOver : SKBlendMode.DstOver;
            canvas.DrawPath(cloth, paint);
        }
    }

    /// <summary>The wavy cloth above the stage.</summary>
    static void PaintBorder(SKCanvas canvas, SKSize size)
    {
        using var cloth = new SKPathBuilder();
        cloth.MoveTo(-size.Width / 2, 0);
        // A wave is 96 long and has 16 points, and its edge moves between y = 82 and 102. The loop
        // may go one step past the right side, so that the cloth also reaches it when the width
        // isn't a multiple of 6.
        for (float x = -size.Width / 2; x <= size.Width / 2 + 6; x += 6) cloth.LineTo(x, 92 - 10 * MathF.Cos(x / 96 * MathF.Tau));
        cloth.LineTo(size.Width / 2, 0);
        using var red = Fill(Linear(new(0, 0), new(0, 104), (0, Hex(0x4A0A18)), (1, Hex(0xC2283C))));
        canvas.DrawPath(cloth, red);
        using var trim = Stroke(Gold.Darker(0.2f), 4);
        canvas.DrawPath(cloth, trim);
    }

    static void PaintBulb(SKCanvas canvas, float x, float y)
    {
        Glow(canvas, x, y, 20, Gold, 0.7f);
        using var bulb = Fill(Gold.Lighter(0.6f));
        canvas.DrawCircle(x, y, 3.6f, bulb);
    }

    /// <summary>Composes the music, for a small band.</summary>
    static Clip Compose()
    {
        // Eight marks make a bar, with a dot where no new note begins. The tune and the bridge
        // have eight bars each.
        const string tune = """
            e4 . g4 b4 . a4 g4 .  e4 . . . d4 . e4 .  c4 . e4 a4 . g4 e4 .  d4 . . . . . . .
            e4 . g4 b4 . d5 b4 .  c5 . b4 . a4 . g4 .  f4 . a4 c5 . b4 a4 .  g4 . . . . . . .
            """;
        const string bridge = """
            a4 . c5 e5 . d5 c5 .  b4 . . . g4 . b4 .  a4 . c5 f5 . e5 c5 .   g4 . . . . . e4 .
            f4 . a4 d5 . c5 a4 .  e5 . c5 . a4 . . .  f#4 . a4 c5 . b4 a4 .  b4 . d5 . g4 . . .
            """;
        // Only four bars, so the bass is played twice for each tune. The same goes for the chords.
        const string tuneBass = "c3 . g3 . e3 . g3 .  a2 . e3 . c3 . e3 .  f3 . c3 . a2 . c3 .  g2 . d3 . b2 . d3 .";
        const string bridgeBass = """
            a2 . e3 . c3 . e3 .  e3 . b2 . g2 . b2 .  f3 . c3 . a2 . c3 .   c3 . g3 . e3 . g3 .
            d3 . a3 . f3 . a3 .  a2 . e3 . c3 . e3 .  d3 . a3 . f#3 . a3 .  g2 . d3 . b2 . d3 .
            """;
        const string tuneChords = ". . e4 . . . e4 .  . . c4 . . . c4 .  . . a3 . . . a3 .  . . b3 . . . f4 .";
        const string bridgeChords = """
            . . c4 . . . e4 .  . . b3 . . . e4 .  . . a3 . . . c4 .  . . e4 . . . g3 .
            . . f3 . . . a3 .  . . c4 . . . e4 .  . . a3 . . . c4 .  . . b3 . . . f4 .
            """;
        // Each voice has to fill the 32 bars, with the bridge in bars 17 to 24: 4 × 8 for the
        // melody, and 4 × 4 + 8 + 2 × 4 for bass and chords. Whoever changes the order in one
        // voice must change it in the others.
        return new Tune(Music, 0.2, bars: 32)
            .Play([tune, tune, bridge, tune], Synth.Marimba, 0.4, 0.45, 0.2)
            .Play([tuneBass, tuneBass, tuneBass, tuneBass, bridgeBass, tuneBass, tuneBass], Synth.Soft, 0.5, 0.6, -0.1)
            .Play([tuneChords, tuneChords, tuneChords, tuneChords, bridgeChords, tuneChords, tuneChords],
                Synth.Marimba, 0.25, 0.2, -0.5)
            .Drum("o . x . o . x o", 0, 0.04, 0.1, 1)
            .Finish(0.4f);
    }
}
