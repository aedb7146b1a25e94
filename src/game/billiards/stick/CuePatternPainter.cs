/*
 * Paints a stretch of a cue in the three colors of its finish. Paint limits drawing to that
 * stretch, covers it with the ground color, and then lays one pattern over it in the figure and
 * accent colors. Patterns count x from the start of the stretch and y from the cue's axis, and
 * many run past the edges, relying on the clip. Flame and Poly draw the shapes that aren't plain
 * rectangles or ovals.
 */
using SkiaSharp;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Billiards;

/// <summary>Decorates one part of a cue, from one place along it to another.</summary>
static class CuePatternPainter
{
    const float Half = CuePainter.Thickness / 2;

    public static void Paint(SKCanvas canvas, CueFinish finish, float from, float to)
    {
        // Paired with Restore at the end, so that the clip and the shift don't affect what the
        // caller draws next.
        canvas.Save();
        canvas.ClipRect(new SKRect(from, -Half, to, Half));
        using var ground = Fill(finish.Ground);
        using var figure = Fill(finish.Figure);
        using var accent = Fill(finish.Accent);
        canvas.DrawRect(from, -Half, to - from, 2 * Half, ground);
        // The clip and the ground above use the cue's own coordinates. From here on, x runs from 0
        // to length.
        canvas.Translate(from, 0);
        float length = to - from;
        // The fixed seed gives the same picture each time a finish is painted at the same length.
        // An added or removed random call shifts the values of those after it.
        var random = new Random(7);
        // A pattern without a case here leaves the plain ground.
        switch (finish.Pattern)
        {
            case CuePattern.Grain:
                // The number of strokes doesn't depend on the length, so a short part looks
                // denser. A third of them, rounded up to 16, take the accent.
                for (int i = 0; i < 46; i++)
                {
                    canvas.DrawRect(
                        random.NextSingle() * length, (random.NextSingle() - 0.5f) * 2 * Half,
                        20 + 50 * random.NextSingle(), 0.5f, i % 3 == 0 ? accent : figure);
                }
                break;
            case CuePattern.Points:
                // Three spikes with their bases at the far end. The figure lies over a larger
                // accent, which leaves a rim. At a length of 100 the middle tips are at 2 and 14,
                // the outer ones at 20 and 32.
                for (int i = -1; i <= 1; i++)
                {
                    Poly(canvas, accent, new(length, i * 4.6f - 2.5f), new(length, i * 4.6f + 2.5f), new(length * (i == 0 ? 0.02f : 0.2f), i * 4.6f));
                    Poly(canvas, figure, new(length, i * 4.6f - 1.6f), new(length, i * 4.6f + 1.6f), new(length * (i == 0 ? 0.14f : 0.32f), i * 4.6f));
                }
                break;
            case CuePattern.Rhombi:
                // Each rhombus is 16 long in a step of 18, which leaves a gap of 2.
                for (float x = 9; x < length; x += 18)
                {
                    Poly(canvas, figure, new(x - 8, 0), new(x, -4.6f), new(x + 8, 0), new(x, 4.6f));
                    Poly(canvas, accent, new(x - 3.4f, 0), new(x, -2), new(x + 3.4f, 0), new(x, 2));
                }
                break;
            case CuePattern.Harlequin:
                for (int i = 0; i * 7 < length; i++)
                {
                    for (int row = -2; row <= 2; row++)
                    {
                        // Keeps every second cell, like a chessboard. Even columns keep rows -2, 0
                        // and 2, odd ones -1 and 1, so the color changes from column to column.
                        if ((i + row) % 2 != 0) continue;
                        Poly(canvas, row % 2 == 0 ? figure : accent,
                            new(i * 7 - 7, row * 3.5f), new(i * 7, row * 3.5f - 3.5f),
                            new(i * 7 + 7, row * 3.5f), new(i * 7, row * 3.5f + 3.5f));
                    }
                }
                break;
            case CuePattern.Rings:
                for (float x = 5; x < length; x += 16)
                {
                    canvas.DrawRect(x, -Half, 5, 2 * Half, figure);
                    canvas.DrawRect(x + 7, -Half, 2, 2 * Half, accent);
                }
                break;
            case CuePattern.Twist:
                // Starts before the part because the bands lean 12 to the right: the one from -7
                // ends at 11 and fills the beginning.
                for (float x = -20; x < length; x += 13)
                    Poly(canvas, figure, new(x, Half), new(x + 6, Half), new(x + 18, -Half), new(x + 12, -Half));
                break;
            case CuePattern.Zebra:
                for (float x = 0; x < length; x += 9)
                {
                    // The lean follows from x and stays within 4 to either side; only the width is
                    // random.
                    float lean = 4 * MathF.Sin(x), wide = 2.4f + 1.6f * random.NextSingle();
                    Poly(canvas, figure, new(x, -Half), new(x + wide, -Half), new(x + lean + 1, Half), new(x + lean, Half));
                    Poly(canvas, figure, new(x + 4 + lean, Half), new(x + 4 + lean + wide, Half), new(x + 5, -1));
                }
                break;
            case CuePattern.Spots:
                for (float x = 3; x < length; x += 6.5f)
                {
                    for (int row = -1; row <= 1; row++)
                    {
                        // Moves every second column the other way: x = 3 gives 1.2, x = 9.5 gives
                        // -1.2, and x = 16 gives 1.2 again.
                        float y = row * 4.7f + (x % 13 < 6.5f ? 1.2f : -1.2f), r = 1.5f + 0.7f * random.NextSingle();
                        canvas.DrawCircle(x, y, r, figure);
                        canvas.DrawCircle(x + 0.3f, y, r * 0.45f, accent);
                    }
                }
                break;
            case CuePattern.Camouflage:
                // The number of blots grows with the length, for example 30 at a length of 90, so
                // the density stays about the same.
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
                    // With a length of 100 and a reach of 80, the outer tongue ends at 20 and the
                    // inner one, with a reach of 48, at 52.
                    float reach = length * (0.45f + 0.5f * random.NextSingle());
                    Flame(canvas, figure, row * 3.4f, reach, 2.6f, length);
                    Flame(canvas, accent, row * 3.4f, reach * 0.6f, 1.4f, length);
                }
                break;
            case CuePattern.Skulls:
                for (float x = 10; x < length; x += 20)
                {
                    canvas.DrawCircle(x, 0, 4.4f, figure);
                    canvas.DrawRect(x - 6.4f, -2.2f, 4, 4.4f, figure);
                    // The eyes use the ground color to look like holes, so they must come after
                    // the head.
                    canvas.DrawCircle(x + 0.2f, -1.8f, 1.25f, ground);
                    canvas.DrawCircle(x + 0.2f, 1.8f, 1.25f, ground);
                    canvas.DrawRect(x + 8, -Half, 1.6f, 2 * Half, accent);
                }
                break;
            case CuePattern.Blossom:
                for (float x = 7; x < length; x += 13)
                {
                    float y = x % 26 < 13 ? -2.2f : 2.4f;
                    for (int petal = 0; petal < 5; petal++)
                    {
                        // The angle is about a fifth of a full turn, which spreads the five petals
                        // evenly.
                        var (sin, cos) = MathF.SinCos(petal * 1.2566f);
                        canvas.DrawCircle(x + 2.3f * cos, y + 2.3f * sin, 1.8f, figure);
                    }
                    canvas.DrawCircle(x, y, 1.1f, accent);
                }
                break;
            case CuePattern.Crystal:
                // Starts at -6 so that a triangle already cut by the edge fills the beginning.
                for (float x = -6; x < length; x += 11)
                {
                    Poly(canvas, figure, new(x, -Half), new(x + 11, -Half), new(x + 6, 0));
                    Poly(canvas, accent, new(x + 6, 0), new(x + 11, Half), new(x + 13, -1));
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
                for (float x = 8; x < length; x += 17)
                {
                    canvas.DrawCircle(x, 0, 3.8f, figure);
                    // Covers the right side of the disc with the ground color, which leaves a
                    // crescent. The order of these two circles matters.
                    canvas.DrawCircle(x + 2.2f, 0, 3.2f, ground);
                    canvas.DrawCircle(x + 9, x % 34 < 17 ? -2.4f : 2.4f, 0.9f, accent);
                }
                break;
            case CuePattern.Wound:
                // Threads of 0.8 in a step of 2.4 leave 1.6 of the ground between them.
                for (float x = 0; x < length; x += 2.4f) canvas.DrawRect(x, -Half, 0.8f, 2 * Half, figure);
                break;
        }
        canvas.Restore();
    }

    /// <summary>
    /// Draws a tongue rooted at the far end, 2 * half wide there, whose tip lies reach before it
    /// and slightly off its middle line.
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
    /// The points are joined in the order given, so they must go around the shape.
    /// </summary>
    static void Poly(SKCanvas canvas, SKPaint paint, params SKPoint[] points)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(points);
        canvas.DrawPath(outline, paint);
    }
}
