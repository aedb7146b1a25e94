/*
 * Fills one stretch of a cue with its ground colour and draws a pattern over it, in coordinates
 * that start at 0 at the end nearer the tip. Paint sets the clip and the shared paints, and its
 * switch picks the pattern. Patterns of repeated figures often take their positions from Places,
 * which changes only the spacing, or call Fit, which stretches the canvas. Scattered patterns draw
 * from one random generator. Poly, Flame and PaintRunes build the more complex figures.
 */
using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>Paints the pattern on one part of a cue.</summary>
static class CuePatternPainter
{
    const float Half = CuePainter.Thickness / 2;

    /// <summary>
    /// Takes the bounds in the caller's coordinates and leaves the canvas transform and clip as it
    /// found them. Plain has no case in the switch, so it shows only the ground colour.
    /// </summary>
    public static void Paint(SKCanvas canvas, CueFinish finish, float from, float to)
    {
        canvas.Save();
        // Figures may overshoot the part, since this cuts them off. It is set before Fit can
        // stretch the canvas, so the bounds stay exact.
        canvas.ClipRect(new SKRect(from, -Half, to, Half));
        using var ground = Fill(finish.Ground);
        using var figure = Fill(finish.Figure);
        using var accent = Fill(finish.Accent);
        canvas.DrawRect(from, -Half, to - from, 2 * Half, ground);
        canvas.Translate(from, 0);
        float length = to - from;
        // The fixed seed gives the same pattern at each repaint. The result depends on the order
        // of the calls, so one more call early in a pattern changes the random figures drawn after
        // it.
        var random = new Random(7);
        switch (finish.Pattern)
        {
            case CuePattern.Grain:
                for (int i = 0; i < 46; i++)
                {
                    canvas.DrawRect(
                        random.NextSingle() * length, (random.NextSingle() - 0.5f) * 2 * Half,
                        20 + 50 * random.NextSingle(), 0.5f, i % 3 == 0 ? accent : figure);
                }
                break;
            case CuePattern.Points:
                for (int i = -1; i <= 1; i++)
                {
                    // The accent triangle goes first, and the smaller figure triangle over it
                    // leaves a border. The middle point reaches farthest: in a part 100 long its
                    // tips lie at 2 and 14, and those of the outer points at 20 and 32.
                    Poly(canvas, accent, new(length, i * 4.6f - 2.5f), new(length, i * 4.6f + 2.5f),
                        new(length * (i == 0 ? 0.02f : 0.2f), i * 4.6f));
                    Poly(canvas, figure, new(length, i * 4.6f - 1.6f), new(length, i * 4.6f + 1.6f),
                        new(length * (i == 0 ? 0.14f : 0.32f), i * 4.6f));
                }
                break;
            case CuePattern.Rhombi:
                foreach (var (x, _) in Places(length, 18))
                {
                    Poly(canvas, figure, new(x - 8, 0), new(x, -4.6f), new(x + 8, 0), new(x, 4.6f));
                    Poly(canvas, accent, new(x - 3.4f, 0), new(x, -2), new(x + 3.4f, 0), new(x, 2));
                }
                break;
            case CuePattern.Harlequin:
                // The condition calls Fit before each round, but only the first call stretches. A
                // length of 77 becomes 6 × 14 = 84 at a scale of 0.917, and after that the scale
                // is 1.
                for (int i = 0; i <= Fit(14) * 2; i++)
                {
                    for (int row = -2; row <= 2; row++)
                    {
                        // Three colours alternate. The third is the ground colour.
                        int turn = ((i + row) / 2 + row + 6) % 3;
                        // Diamonds sit only where i + row is even, and turn 0 leaves the ground
                        // visible. Along row 0, i = 0, 2, 4 give the turns 0, 1, 2. The 6 in turn
                        // keeps the dividend positive for negative rows.
                        if ((i + row) % 2 != 0 || turn == 0) continue;
                        Poly(canvas, turn == 1 ? figure : accent,
                            new(i * 7 - 7, row * 3.5f), new(i * 7, row * 3.5f - 3.5f),
                            new(i * 7 + 7, row * 3.5f), new(i * 7, row * 3.5f + 3.5f));
                    }
                }
                break;
            case CuePattern.Rings:
                foreach (var (x, step) in Places(length, 15))
                {
                    canvas.DrawRect(x - 2.8f, -Half, 5.6f, 2 * Half, figure);
                    // The last figure has no neighbour to the right, so no accent band follows it.
                    if (x + step < length) canvas.DrawRect(x + step / 2 - 1, -Half, 2, 2 * Half, accent);
                }
                break;
            case CuePattern.Twist:
                // Starts before the part, because the stripes lean: the one at x = -7 still shows
                // between 0 and 11.
                for (float x = -20; x < length; x += 13)
                    Poly(canvas, figure, new(x, Half), new(x + 6, Half), new(x + 18, -Half), new(x + 12, -Half));
                break;
            case CuePattern.Zebra:
                for (float x = 0; x < length; x += 9)
                {
                    // The sine varies the slant from stripe to stripe by up to 4 units either way,
                    // and the random number varies the width between 2.4 and 4.
                    float lean = 4 * MathF.Sin(x), wide = 2.4f + 1.6f * random.NextSingle();
                    Poly(canvas, figure, new(x, -Half), new(x + wide, -Half), new(x + lean + 1, Half), new(x + lean, Half));
                    Poly(canvas, figure, new(x + 4 + lean, Half), new(x + 4 + lean + wide, Half), new(x + 5, -1));
                }
                break;
            case CuePattern.Spots:
                // Broken rings around a dark spot.
                using (var ring = Stroke(finish.Figure, 1.1f))
                {
                    for (float x = 4; x < length; x += 8.5f)
                    {
                        for (int row = -1; row <= 1; row++)
                        {
                            // Neighbouring columns are shifted in opposite directions: x = 4 gives
                            // +1.3, 12.5 gives -1.3, and 21 gives +1.3 again.
                            float y = row * 5 + (x % 17 < 8.5f ? 1.3f : -1.3f), r = 1.7f + 0.7f * random.NextSingle();
                            canvas.DrawCircle(x, y, r, accent);
                            for (int part = 0; part < 3; part++)
                            {
                                // Each arc starts in the first half of its own third of the
                                // circle. Three arcs of 85° cover at most 255°, so the ring stays
                                // broken whatever the random angles are.
                                float start = 120 * part + 60 * random.NextSingle();
                                canvas.DrawArc(new(x - r, y - r, x + r, y + r), start, 85, false, ring);
                            }
                        }
                    }
                }
                break;
            case CuePattern.Camouflage:
                for (int i = 0; i < length / 3; i++)
                {
                    canvas.DrawOval(
                        random.NextSingle() * length, (random.NextSingle() - 0.5f) * 2 * Half,
                        4 + 5 * random.NextSingle(), 1.5f + 2 * random.NextSingle(), i % 2 == 0 ? figure : accent);
                }
                break;
            case CuePattern.Flames:
                for (int row = -2; row <= 2; row++)
                {
                    // The tongues take up between 45% and 95% of the part. The shorter, narrower
                    // one in the accent colour goes on top as the core of the flame.
                    float reach = length * (0.45f + 0.5f * random.NextSingle());
                    Flame(canvas, figure, row * 3.4f, reach, 2.6f, length);
                    Flame(canvas, accent, row * 3.4f, reach * 0.6f, 1.4f, length);
                }
                break;
            case CuePattern.Skulls:
                using (var bone = Stroke(finish.Figure, 1.3f))
                {
                    foreach (var (x, step) in Places(length, 24))
                    {
                        canvas.DrawLine(x - 8, -5.2f, x + 6, 5.2f, bone);
                        canvas.DrawLine(x - 8, 5.2f, x + 6, -5.2f, bone);
                        // A disc in the ground colour cuts the crossed bones off around the skull,
                        // and the smaller disc over it leaves a rim of 0.6.
                        canvas.DrawCircle(x, 0, 5, ground);
                        canvas.DrawCircle(x, 0, 4.4f, figure);
                        // The skull lies along the cue, with its jaw towards the tip.
                        canvas.DrawRect(x - 6.6f, -2.3f, 4, 4.6f, figure);
                        canvas.DrawCircle(x + 0.4f, -1.8f, 1.3f, ground);
                        canvas.DrawCircle(x + 0.4f, 1.8f, 1.3f, ground);
                        Poly(canvas, ground, new(x - 1.4f, 0), new(x - 2.7f, -0.7f), new(x - 2.7f, 0.7f));
                        for (int gap = -1; gap <= 1; gap++) canvas.DrawRect(x - 6.6f, gap * 1.2f - 0.15f, 2.4f, 0.3f, ground);
                        // The band is centred 1 unit before the midpoint between two skulls,
                        // because the bones reach from x - 8 to x + 6 and so have their middle at
                        // x - 1.
                        if (x + step < length) canvas.DrawRect(x + step / 2 - 1.8f, -Half, 1.6f, 2 * Half, accent);
                    }
                }
                break;
            case CuePattern.Blossom:
                foreach (var (x, step) in Places(length, 13))
                {
                    // x / step is 0.5, 1.5, 2.5 and so on, so the test alternates from one blossom
                    // to the next and stays well away from its boundary.
                    float y = x / step % 2 < 1 ? -1.3f : 1.3f;
                    for (int petal = 0; petal < 5; petal++)
                    {
                        // 1.2566 is a fifth of a full turn in radians.
                        var (sin, cos) = MathF.SinCos(petal * 1.2566f);
                        canvas.DrawCircle(x + 2 * cos, y + 2 * sin, 1.6f, figure);
                    }
                    canvas.DrawCircle(x, y, 1, accent);
                    if (x + step < length) canvas.DrawCircle(x + step / 2, -2 * y, 0.8f, figure);
                }
                break;
            case CuePattern.Crystal:
                // Counting down lets Fit run once, in the initialiser, before the first figure is
                // drawn.
                for (int i = Fit(11); i > 0; i--)
                {
                    float x = i * 11 - 11;
                    Poly(canvas, figure, new(x, -Half), new(x + 11, -Half), new(x + 6, 0));
                    Poly(canvas, accent, new(x + 2, -1), new(x + 10, -0.4f), new(x + 6, Half));
                }
                break;
            case CuePattern.Bark:
                for (int i = 0; i < length / 2.4f; i++)
                {
                    canvas.DrawOval(
                        random.NextSingle() * length, (random.NextSingle() - 0.5f) * 2 * Half,
                        6 + 9 * random.NextSingle(), 0.5f + 0.4f * random.NextSingle(), i % 3 == 0 ? accent : figure);
                }
                break;
            case CuePattern.Moons:
                foreach (var (x, step) in Places(length, 17))
                {
                    canvas.DrawCircle(x - 0.8f, 0, 3.8f, figure);
                    // Covers part of the disc with the ground colour. What remains is a crescent,
                    // 2.8 wide at its middle, on the side of the tip.
                    canvas.DrawCircle(x + 1.4f, 0, 3.2f, ground);
                    if (x + step < length) canvas.DrawCircle(x + step / 2, x / step % 2 < 1 ? -2 : 2, 0.9f, accent);
                }
                break;
            case CuePattern.Wound:
                foreach (var (x, _) in Places(length, 2.4f)) canvas.DrawRect(x - 0.4f, -Half, 0.8f, 2 * Half, figure);
                break;
            case CuePattern.Runes:
                PaintGrain(0.5f);
                PaintRunes(canvas, finish, length);
                break;
            case CuePattern.Marquetry:
                // Three strips make one figure of 33, and again only the first call of Fit
                // stretches. The strips start at -11, because they lean 7 units and would
                // otherwise leave a bare corner at the start.
                for (int i = 0; i <= Fit(33) * 3 + 1; i++)
                {
                    float x = i * 11 - 11;
                    var wood = (i % 3) switch { 0 => figure, 1 => accent, _ => ground };
                    Poly(canvas, wood, new(x, 0), new(x + 11, 0), new(x + 18, -Half), new(x + 7, -Half));
                    // The lower half takes the colours one step further on, so a strip never meets
                    // its own colour role across the middle line.
                    wood = (i % 3) switch { 0 => accent, 1 => ground, _ => figure };
                    Poly(canvas, wood, new(x, 0), new(x + 11, 0), new(x + 18, Half), new(x + 7, Half));
                }
                using (var seam = Fill(Black(0.35f)))
                {
                    // Here length is already the value changed by Fit, which matches the stretched
                    // canvas.
                    canvas.DrawRect(0, -0.25f, length, 0.5f, seam);
                    for (int i = 0; i < 60; i++)
                        canvas.DrawRect(random.NextSingle() * length, (random.NextSingle() - 0.5f) * 2 * Half, 5, 0.25f, seam);
                }
                break;
        }
        canvas.Restore();

        // Stretches the pattern slightly, so that it ends with a whole figure. Returns the number of figures.
        int Fit(float figureLength)
        {
            int count = CountOf(length, figureLength);
            // The scale undoes the change of length, so the part still ends at its old bound. A
            // length of 53 with figures of 14 gives 4 figures, a new length of 56 and a scale of
            // 0.946. Whatever is drawn or measured before this call uses the old units.
            canvas.Scale(length / (count * figureLength), 1);
            length = count * figureLength;
            return count;
        }

        void PaintGrain(float thickness)
        {
            using var grain = Fill(finish.Ground.Darker(0.3f));
            for (int i = 0; i < length / 2; i++)
            {
                canvas.DrawRect(
                    random.NextSingle() * length, (random.NextSingle() - 0.5f) * 2 * Half,
                    6 + 14 * random.NextSingle(), thickness, grain);
            }
        }
    }

    /// <summary>Returns the middles of as many whole figures as fit, and the distance between them.</summary>
    static IEnumerable<(float X, float Step)> Places(float length, float figureLength)
    {
        // The count is rounded to the nearest whole number, so the figures move slightly apart or
        // together but keep their size. For 77 and 18 there are 4 figures, 19.25 apart, with the
        // first at 9.625.
        int count = CountOf(length, figureLength);
        float step = length / count;
        return Enumerable.Range(0, count).Select(i => ((i + 0.5f) * step, step));
    }

    /// <summary>
    /// The minimum of 1 keeps Places and Fit from dividing by zero in a short part. MathF.Round
    /// takes halves to the even number, so 5.5 gives 6 and 4.5 gives 4.
    /// </summary>
    static int CountOf(float length, float figureLength) => Math.Max(1, (int)MathF.Round(length / figureLength));

    /// <summary>Paints glowing runes that look carved into the wood.</summary>
    static void PaintRunes(SKCanvas canvas, CueFinish finish, float length)
    {
        // The strokes of each rune, on a grid of 4 × 6.
        SKPoint[][] runes =
        [
            [new(0, 0), new(0, 6), new(0, 0), new(4, 2), new(0, 4)],
            [new(0, 6), new(2, 0), new(4, 6), new(1, 3), new(3, 3)],
            [new(0, 0), new(4, 3), new(0, 6), new(0, 0)],
            [new(2, 0), new(2, 6), new(0, 2), new(2, 0), new(4, 2)],
            [new(0, 0), new(4, 6), new(4, 0), new(0, 6)],
        ];
        using var glow = Stroke(finish.Figure.Fade(0.7f), 2.2f).Blurred(1.2f);
        using var cut = Stroke(finish.Accent, 0.85f);
        foreach (var (i, (x, _)) in Places(length, 9).Index())
        {
            using var rune = new SKPathBuilder();
            // Steps of 3 through the five runes give the order 0, 3, 1, 4, 2, so each appears
            // before one repeats. Subtracting 2 and 3 centres the grid on the figure's place, and
            // false leaves the strokes open at their ends.
            rune.AddPoly([.. runes[i * 3 % runes.Length].Select(at => new SKPoint(x - 2 + at.X, at.Y - 3))], false);
            canvas.DrawPath(rune, glow);
            canvas.DrawPath(rune, cut);
        }
    }

    /// <summary>
    /// The tongue stands on the end of the part at x = length and reaches back towards 0. Its sides
    /// have different control points and meet off the middle, at y + 0.4 × half, which bends it.
    /// </summary>
    static void Flame(SKCanvas canvas, SKPaint paint, float y, float reach, float half, float length)
    {
        using var tongue = new SKPathBuilder();
        tongue.MoveTo(length, y - half);
        tongue.QuadTo(length - reach * 0.5f, y - half * 1.6f, length - reach, y + half * 0.4f);
        tongue.QuadTo(length - reach * 0.45f, y + half * 0.2f, length, y + half);
        tongue.Close();
        canvas.DrawPath(tongue, paint);
    }

    /// <summary>
    /// AddPoly closes the outline by default, so callers give each corner once.
    /// </summary>
    static void Poly(SKCanvas canvas, SKPaint paint, params SKPoint[] points)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(points);
        canvas.DrawPath(outline, paint);
    }
}
