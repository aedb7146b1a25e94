/*
 * Paints one large figure in the middle of the bed, chosen by the design's motif. Paint prepares
 * the colours, clips to the bed and moves the origin to the table's centre; the method for the
 * motif relies on this and draws around (0, 0). Wreath, Compass and Sun draw each part pointing to
 * negative y and repeat it by rotating the canvas, with Save and Restore around each turn so that
 * the angles don't add up.
 */
using SkiaSharp;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Billiards;

/// <summary>The large figure woven into a cloth: quiet enough to play on.</summary>
static class ClothMotifPainter
{
    const float Full = 2 * MathF.PI;

    public static void Paint(SKCanvas canvas, TableDesign design)
    {
        if (design.Motif == ClothMotif.None) return;
        using var line = Stroke(design.MotifColour, 0.8f);
        using var fill = Fill(design.MotifColour);
        canvas.Save();
        // Clip before moving the origin, because the bed is given in the table's own coordinates.
        // The clip also cuts off the grid lines, which are drawn longer than needed.
        canvas.ClipRect(TableShape.Bed);
        canvas.Translate(TableShape.Width / 2, TableShape.Height / 2);
        switch (design.Motif)
        {
            case ClothMotif.Grid: Grid(canvas, line); break;
            case ClothMotif.Wreath: Wreath(canvas, line, fill); break;
            case ClothMotif.Compass: Compass(canvas, line, fill); break;
            case ClothMotif.Sun: Sun(canvas, line, fill); break;
            case ClothMotif.Rosette: Rosette(canvas, line); break;
            case ClothMotif.Arrows: Arrows(canvas, fill); break;
        }
        canvas.Restore();
    }

    static void Grid(SKCanvas canvas, SKPaint line)
    {
        // Cells are squares of an eighth of the height. Four steps reach from the centre to the
        // upper and lower edge; eight steps sideways cover a table up to twice as wide as high.
        float step = TableShape.Height / 8;
        for (int i = -8; i <= 8; i++) canvas.DrawLine(i * step, -TableShape.Height, i * step, TableShape.Height, line);
        for (int i = -4; i <= 4; i++) canvas.DrawLine(-TableShape.Width, i * step, TableShape.Width, i * step, line);
    }

    /// <summary>A wreath of leaves round a star.</summary>
    static void Wreath(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        canvas.DrawCircle(0, 0, 40, line);
        for (int i = 0; i < 32; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 11.25f);
            canvas.Translate(0, -40);
            // The leaf's base sits on the circle of radius 40. Even leaves lean 40 degrees from
            // the outward direction, odd ones 140, so they point inside the circle.
            canvas.RotateDegrees(i % 2 == 0 ? 40 : 140);
            using var leaf = new SKPathBuilder();
            leaf.MoveTo(0, 0);
            leaf.QuadTo(5, -5.5f, 0, -12);
            leaf.QuadTo(-5, -5.5f, 0, 0);
            canvas.DrawPath(leaf, fill);
            canvas.Restore();
        }
        for (int i = 0; i < 8; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 45);
            using var ray = new SKPathBuilder();
            // Even rays, on the axes, are 27 long and the diagonal ones 17. The path must end at
            // the same point to close the outline.
            ray.MoveTo(0, i % 2 == 0 ? -27 : -17);
            ray.QuadTo(1.2f, -6, 4, -4);
            ray.LineTo(0, 0);
            ray.LineTo(-4, -4);
            ray.QuadTo(-1.2f, -6, 0, i % 2 == 0 ? -27 : -17);
            canvas.DrawPath(ray, line);
            canvas.Restore();
        }
    }

    static void Compass(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        foreach (float r in (float[])[46, 43.5f, 24]) canvas.DrawCircle(0, 0, r, line);
        for (int i = 0; i < 16; i++)
        {
            // Multiples of 4 are even too, so they are tested first. This gives four points of 52
            // on the axes, four of 38 on the diagonals and eight of 22 between them.
            float length = i % 4 == 0 ? 52 : i % 2 == 0 ? 38 : 22, width = i % 4 == 0 ? 7 : 5;
            canvas.Save();
            canvas.RotateDegrees(i * 22.5f);
            using var right = new SKPathBuilder();
            // Each point is split along its middle: the right half is filled and the left only
            // outlined.
            right.AddPoly([new(0, 0), new(width, -width * 1.2f), new(0, -length)]);
            canvas.DrawPath(right, fill);
            using var left = new SKPathBuilder();
            left.AddPoly([new(0, 0), new(-width, -width * 1.2f), new(0, -length)]);
            canvas.DrawPath(left, line);
            canvas.Restore();
        }
    }

    static void Sun(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        canvas.DrawCircle(0, 0, 13, fill);
        foreach (float r in (float[])[17, 19.5f, 40]) canvas.DrawCircle(0, 0, r, line);
        for (int i = 0; i < 24; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 15);
            using var ray = new SKPathBuilder();
            // Rays start at 21, just outside the ring of 19.5, and end at 30 or 37, inside the
            // ring of 40. The teeth stand outside that ring, from 42 to 49.
            ray.AddPoly([new(-2.4f, -21), new(2.4f, -21), new(0, i % 2 == 0 ? -37 : -30)]);
            canvas.DrawPath(ray, fill);
            using var tooth = new SKPathBuilder();
            tooth.AddPoly([new(-5, -42), new(5, -42), new(0, -49)]);
            canvas.DrawPath(tooth, line);
            canvas.Restore();
        }
    }

    static void Rosette(SKCanvas canvas, SKPaint line)
    {
        foreach (float r in (float[])[51, 48]) canvas.DrawCircle(0, 0, r, line);
        for (int i = 0; i < 12; i++)
        {
            float angle = i * Full / 12;
            // The radius equals the distance from the centre, so the circles all pass through the
            // middle and reach out to 48, where they touch the inner ring. Change these numbers
            // together.
            canvas.DrawCircle(24 * MathF.Cos(angle), 24 * MathF.Sin(angle), 24, line);
        }
        for (int i = 0; i < 8; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 45);
            canvas.DrawRect(-10, -10, 20, 20, line);
            canvas.Restore();
        }
    }

    static void Arrows(SKCanvas canvas, SKPaint fill)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = 0; i < 3; i++)
            {
                // The side mirrors the arrows: they start at 30, 47 and 64 on the right and at
                // -30, -47 and -64 on the left, pointing outwards.
                float x = side * (30 + i * 17);
                using var arrow = new SKPathBuilder();
                // The tip lies at 29 and the notch at 20. With a step of 17 the next notch is at
                // 37, which leaves an even gap of 8 between arrows.
                arrow.AddPoly([new(x, -22), new(x + side * 9, -22), new(x + side * 29, 0), new(x + side * 9, 22), new(x, 22), new(x + side * 20, 0)]);
                canvas.DrawPath(arrow, fill);
            }
        }
    }
}
