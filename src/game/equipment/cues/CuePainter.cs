/*
 * Draws a whole cue by filling flat bands and patterns across the height of the box and letting a
 * clip cut them to the silhouette. Paint turns the axis round, lays down the glow of a Blade,
 * clips to Outline, fills the parts through PaintPencil or PaintParts, shades them with
 * PaintRoundness and strokes the edge last. HalfThickness gives both the silhouette and the
 * shading their width, so a change there moves the two together.
 */
using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// Paints a cue along the x axis. The tip is at the right edge of the box, and the middle line at half its height.
/// </summary>
public static class CuePainter
{
    public const float Length = 500, Thickness = 18;

    // The end of each part, measured from the tip.
    const float TipEnd = 4, FerruleEnd = 15, ShaftEnd = 268, ForearmEnd = 352, GripEnd = 432, ButtEnd = 492;

    /// <summary>How far a ring extends to each side of its middle.</summary>
    const float Ring = 3.5f;

    public static void Paint(SKCanvas canvas, CueDesign design)
    {
        canvas.Save();
        // From here on x grows from the tip towards the butt.
        canvas.Translate(Length, Thickness / 2);
        // Mirrors x about the tip, so x = 0 lands on the right edge of the box and x = 500 on the
        // left. y is not mirrored, so the highlight stays on the upper side.
        canvas.Scale(-1, 1);
        // The glow comes before the clip, because it has to spill over the edge of the narrow
        // blade.
        if (design.Shape == CueShape.Blade) PaintGlow(canvas, design);
        using var outline = Outline(design.Shape);
        canvas.Save();
        canvas.ClipPath(outline);
        if (design.Shape == CueShape.Pencil) PaintPencil(canvas, design);
        else PaintParts(canvas, design);
        PaintRoundness(canvas, design.Shape);
        canvas.Restore();
        using var edge = Stroke(Black(0.45f), 0.6f);
        canvas.DrawPath(outline, edge);
        canvas.Restore();
    }

    static void PaintParts(SKCanvas canvas, CueDesign design)
    {
        CuePatternPainter.Paint(canvas, design.Shaft, FerruleEnd, ShaftEnd - Ring);
        Part(canvas, design.Tip, 0, TipEnd);
        Part(canvas, design.Shape == CueShape.Cue ? new SKColor(0xF4, 0xEE, 0xDF) : design.Shaft.Ground, TipEnd, FerruleEnd);
        CuePatternPainter.Paint(canvas, design.Forearm, ShaftEnd + Ring, ForearmEnd - Ring);
        CuePatternPainter.Paint(canvas, design.Grip, ForearmEnd + Ring, GripEnd - Ring);
        CuePatternPainter.Paint(canvas, design.Butt, GripEnd + Ring, ButtEnd - Ring);
        Part(canvas, new SKColor(0x1A, 0x18, 0x1A), ButtEnd, Length);
        // The rings come last, because each straddles a joint. The one at 492 covers 488.5 to
        // 495.5 and so lies partly on the end cap, which begins at 492.
        foreach (float at in (float[])[ShaftEnd, ForearmEnd, GripEnd, ButtEnd])
        {
            Part(canvas, design.Rings.Darker(0.55f), at - Ring, at + Ring);
            Part(canvas, design.Rings, at - 2.6f, at - 0.6f);
            Part(canvas, design.Rings, at + 0.6f, at + 2.6f);
        }
    }

    static void PaintPencil(SKCanvas canvas, CueDesign design)
    {
        Part(canvas, new SKColor(0xEC, 0xCB, 0x98), 0, 60);
        Part(canvas, design.Tip, 0, 14);
        CuePatternPainter.Paint(canvas, design.Shaft, 52, 452);
        using var scallops = Fill(new SKColor(0xEC, 0xCB, 0x98));
        // These ovals reach to x = 61 over the paint that begins at 52, which gives the painted
        // edge its scallops.
        for (int i = -1; i <= 1; i++) canvas.DrawOval(52, i * 5, 9, 2.6f, scallops);
        using var ridge = Fill(design.Shaft.Figure);
        // Runs on to 460, so the band from 450 to 474 has to be painted later to cover its end.
        canvas.DrawRect(60, 2.6f, 400, 8, ridge);
        using var shine = Fill(White(0.35f));
        canvas.DrawRect(60, -2.6f, 400, 0.8f, shine);
        PaintStamp(canvas, design);
        Part(canvas, design.Rings, 450, 474);
        for (float x = 452; x < 474; x += 5) Part(canvas, design.Rings.Darker(0.4f), x, x + 1.6f);
        Part(canvas, design.Butt.Ground, 474, Length);
    }

    /// <summary>Paints the maker's mark, a golden star between lines.</summary>
    static void PaintStamp(SKCanvas canvas, CueDesign design)
    {
        using var gold = Fill(new SKColor(0x7A, 0x3E, 0x08));
        using var star = new SKPathBuilder();
        // Ten corners, 36° apart, alternate between radius 2.6 and 1.1, which makes five points.
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            float reach = i % 2 == 0 ? 2.6f : 1.1f;
            var at = new SKPoint(400 + reach * cos, reach * sin);
            if (i == 0) star.MoveTo(at);
            else star.LineTo(at);
        }
        star.Close();
        canvas.DrawPath(star, gold);
        foreach (float y in (float[])[-1.6f, 0, 1.6f])
        {
            canvas.DrawRect(360, y - 0.35f, 34, 0.7f, gold);
            canvas.DrawRect(406, y - 0.35f, 34, 0.7f, gold);
        }
        Part(canvas, design.Butt.Ground.Darker(0.35f), 444, 450);
    }

    /// <summary>
    /// Fills the full height of the box whatever the shape of the cue, and relies on the clip set
    /// in Paint to trim it.
    /// </summary>
    static void Part(SKCanvas canvas, SKColor colour, float from, float to)
    {
        using var paint = Fill(colour);
        canvas.DrawRect(from, -Thickness / 2, to - from, Thickness, paint);
    }

    static void PaintRoundness(SKCanvas canvas, CueShape shape)
    {
        // The highlight is painted in slices, because the cue gets thicker towards the butt.
        const float slice = 2;
        for (float x = 0; x < Length; x += slice)
        {
            float half = HalfThickness(shape, x + slice / 2);
            using var round = Fill(Linear(new(0, -half), new(0, half),
                (0, Black(0.35f)), (0.2f, White(0.06f)), (0.32f, White(0.5f)), (0.42f, White(0.08f)), (0.62f, Black(0.08f)),
                (1, Black(0.62f))));
            // Smoothed slice borders would blend with their neighbours and show as fine lines
            // across the cue.
            round.IsAntialias = false;
            canvas.DrawRect(x, -Thickness / 2, slice, Thickness, round);
        }
    }

    static void PaintGlow(SKCanvas canvas, CueDesign design)
    {
        using var glow = Stroke(design.Shaft.Figure.Fade(0.8f), 7).Blurred(3);
        glow.StrokeCap = SKStrokeCap.Round;
        canvas.DrawLine(8, 0, ShaftEnd, 0, glow);
    }

    /// <summary>
    /// Walks along one side from tip to butt, rounds the end and comes back along the other side.
    /// The caller owns the returned builder and disposes it.
    /// </summary>
    static SKPathBuilder Outline(CueShape shape)
    {
        var outline = new SKPathBuilder();
        // Starting at 60% of the half thickness bevels the tip: a plain cue has 1.62 at x = 0 and
        // 2.71 at x = 1.
        outline.MoveTo(0, HalfThickness(shape, 0) * 0.6f);
        for (float x = 1; x <= Length - 2; x += 3) outline.LineTo(x, HalfThickness(shape, x));
        float end = HalfThickness(shape, Length);
        outline.QuadTo(Length, end, Length, 0);
        outline.QuadTo(Length, -end, Length - 2, -end);
        for (float x = Length - 2; x >= 1; x -= 3) outline.LineTo(x, -HalfThickness(shape, x));
        outline.LineTo(0, -HalfThickness(shape, 0) * 0.6f);
        outline.Close();
        return outline;
    }

    /// <summary>
    /// Returns the distance from the middle line to the edge at x. It has to stay below 9, half of
    /// Thickness, because the parts are filled no farther. The Staff reaches about 8.6 near x =
    /// 478.
    /// </summary>
    static float HalfThickness(CueShape shape, float x)
    {
        float plain = 2.7f + 4.3f * x / Length;
        return shape switch
        {
            CueShape.Pencil => x < 60 ? 0.6f + 6.2f * x / 60 : 6.8f,
            CueShape.Blade => x < ShaftEnd ? 3 : 5.4f + 1.2f * MathF.Abs(MathF.Sin(x * 0.05f)),
            CueShape.Wand => plain + 0.5f * MathF.Sin(x * 0.09f) + Knob(x, 300) + Knob(x, 360) + Knob(x, 420) + Knob(x, 480),
            CueShape.Staff => plain - 0.6f + 1.4f * Knob(x, 478) + 0.8f * Knob(x, 268),
            _ => plain,
        };
    }

    /// <summary>
    /// A bell-shaped bulge, 1.7 high at its centre and about 0.6 high 9.5 units away. At 30 units
    /// almost nothing is left, so the knobs of the Wand, 60 apart, stay separate.
    /// </summary>
    static float Knob(float x, float at) => 1.7f * MathF.Exp(-(x - at) * (x - at) / 90);
}
