/*
 * Draws one large figure, chosen by the motif of the table design, over the bed of the table.
 * Paint prepares a thin stroke and a fill in the same motif colour, clips to the bed and moves the
 * origin to the middle, so the drawing methods work around (0, 0) and may run past the edge. Crown
 * builds on Border, and Chart on Compass. Methods that turn or move the canvas restore it, so that
 * the steps after them start from the middle again.
 */
using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>Paints the large figure woven into a cloth. It is faint enough not to disturb the game.</summary>
static class ClothMotifPainter
{
    const float Full = 2 * MathF.PI;

    public static void Paint(SKCanvas canvas, TableDesign design)
    {
        if (design.Motif == ClothMotif.None) return;
        using var line = Stroke(design.MotifColour, 0.8f);
        using var fill = Fill(design.MotifColour);
        canvas.Save();
        // The clip is read in the caller's coordinates, so it has to come before the origin moves.
        canvas.ClipRect(TableShape.Bed);
        canvas.Translate(TableShape.Width / 2, TableShape.Height / 2);
        switch (design.Motif)
        {
            case ClothMotif.Border: Border(canvas, line); break;
            case ClothMotif.Crown: Crown(canvas, line, fill); break;
            case ClothMotif.Damask: Damask(canvas, line, fill); break;
            case ClothMotif.Sunset: Sunset(canvas, design, line); break;
            case ClothMotif.Wreath: Wreath(canvas, line, fill); break;
            case ClothMotif.Chart: Chart(canvas, line, fill); break;
            case ClothMotif.Sun: Sun(canvas, line, fill); break;
            case ClothMotif.Rosette: Rosette(canvas, line); break;
            case ClothMotif.Street: Street(canvas, fill); break;
            case ClothMotif.Disc: Disc(canvas, line, fill); break;
            case ClothMotif.Snowflake: Snowflakes(canvas, line); break;
            case ClothMotif.Constellations: Constellations(canvas, line, fill); break;
        }
        canvas.Restore();
    }

    static void Border(SKCanvas canvas, SKPaint line)
    {
        // Draws two nested frames. The second lies 3.5 farther in, and the radius of its corners
        // is 1 smaller.
        foreach (var (inset, hollow) in ((float, float)[])[(10, 13), (13.5f, 12)])
        {
            float right = TableShape.Width / 2 - inset, bottom = TableShape.Height / 2 - inset;
            using var frame = new SKPathBuilder();
            frame.MoveTo(hollow - right, -bottom);
            frame.LineTo(right - hollow, -bottom);
            // The circle is centred on the corner of the frame, and the negative sweep runs
            // through the inside, from (right - hollow, -bottom) to (right, hollow - bottom),
            // which makes the corner concave. Each arc begins where the line before it ends, and
            // false lets it continue the same outline.
            frame.ArcTo(new(right - hollow, -bottom - hollow, right + hollow, hollow - bottom), 180, -90, false);
            frame.LineTo(right, bottom - hollow);
            frame.ArcTo(new(right - hollow, bottom - hollow, right + hollow, bottom + hollow), 270, -90, false);
            frame.LineTo(hollow - right, bottom);
            frame.ArcTo(new(-right - hollow, bottom - hollow, hollow - right, bottom + hollow), 0, -90, false);
            frame.LineTo(-right, hollow - bottom);
            frame.ArcTo(new(-right - hollow, -bottom - hollow, hollow - right, hollow - bottom), 90, -90, false);
            frame.Close();
            canvas.DrawPath(frame, line);
        }
    }

    static void Crown(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        Border(canvas, line);
        canvas.DrawCircle(0, 0, 33, line);
        canvas.DrawCircle(0, 0, 30.5f, line);
        using var crown = new SKPathBuilder();
        crown.AddPoly([new(-17, 8), new(-20, -9), new(-9.5f, 0), new(0, -15), new(9.5f, 0), new(20, -9), new(17, 8)]);
        canvas.DrawPath(crown, fill);
        // The band leaves a gap of 2 below the crown, whose base is at y = 8.
        canvas.DrawRect(-17, 10, 34, 3.4f, fill);
        // Each ball is centred 2.5 above a point of the crown, so with a radius of 2.3 it stays
        // just clear of it.
        foreach (var at in (SKPoint[])[new(-20, -11.5f), new(0, -17.5f), new(20, -11.5f)]) canvas.DrawCircle(at, 2.3f, fill);
    }

    static void Damask(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        const float width = 32, height = 42;
        for (int column = -9; column <= 9; column++)
        {
            for (int row = -2; row <= 2; row++)
            {
                canvas.Save();
                // Columns stand half a width apart, and the odd ones are moved down by half a
                // height, so that the pointed ovals interlock. A negative odd column has the
                // remainder -1, not 0, and is therefore moved too.
                canvas.Translate(column * width / 2, row * height + (column % 2 == 0 ? 0 : height / 2));
                using var ogee = new SKPathBuilder();
                ogee.MoveTo(0, -height / 2);
                // Four curves make the outline. It is widest at the middle, 16 to each side, and
                // narrows to a point 21 above and below.
                ogee.CubicTo(2, -height / 4, width / 2, -height / 5, width / 2, 0);
                ogee.CubicTo(width / 2, height / 5, 2, height / 4, 0, height / 2);
                ogee.CubicTo(-2, height / 4, -width / 2, height / 5, -width / 2, 0);
                ogee.CubicTo(-width / 2, -height / 5, -2, -height / 4, 0, -height / 2);
                canvas.DrawPath(ogee, line);
                for (int petal = -1; petal <= 1; petal++)
                {
                    canvas.Save();
                    // The three leaves turn about their common foot at (0, 5), by -42°, 0° and
                    // 42°. The upright one is longer.
                    canvas.RotateDegrees(petal * 42, 0, 5);
                    using var leaf = new SKPathBuilder();
                    leaf.MoveTo(0, 5);
                    leaf.QuadTo(6, -4, 0, petal == 0 ? -13 : -9);
                    leaf.QuadTo(-6, -4, 0, 5);
                    canvas.DrawPath(leaf, fill);
                    canvas.Restore();
                }
                canvas.DrawRect(-4.5f, 6, 9, 1.4f, fill);
                canvas.DrawCircle(0, 10, 1.6f, fill);
                canvas.Restore();
            }
        }
    }

    static void Sunset(SKCanvas canvas, TableDesign design, SKPaint line)
    {
        // The ground lines end 6 units beyond half the table's size, so that their ends do not
        // show on the cloth.
        float right = TableShape.Width / 2 + 6, bottom = TableShape.Height / 2 + 6;
        const float horizon = 6, radius = 41;
        using var sun = Fill(Linear(new(0, -radius), new(0, horizon),
            (0, Hex(0xFFC24A).Fade(0.5f)), (0.6f, design.Sights.Fade(0.5f)), (1, design.Sights.Fade(0.2f))));
        canvas.Save();
        // Cuts the sun off flat at the horizon. It also trims the last stripe, whose own clip
        // would reach down to y = 7.
        canvas.ClipRect(new(-radius, -radius, radius, horizon));
        // The whole disc is drawn once for each stripe of 6 units, and the inner clip lets only
        // that stripe through. The gap at its top grows from 0.6 to 4.1 over the eight stripes, so
        // the bands get thinner downwards.
        for (float y = -radius, gap = 0.6f; y < horizon; y += 6, gap += 0.5f)
        {
            canvas.Save();
            canvas.ClipRect(new(-radius, y + gap, radius, y + 6));
            canvas.DrawCircle(0, 0, radius, sun);
            canvas.Restore();
        }
        canvas.Restore();
        // In perspective, the lines on the ground get wider apart towards the viewer.
        for (float y = horizon, step = 2.2f; y < bottom; y += step, step *= 1.42f) canvas.DrawLine(-right, y, right, y, line);
        // Each line is four times as far from the middle at the bottom as at the horizon, so they
        // all point back to one vanishing point above the horizon.
        for (int i = -16; i <= 16; i++) canvas.DrawLine(i * 9, horizon, i * 36, bottom, line);
    }

    static void Wreath(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        canvas.DrawCircle(0, 0, 40, line);
        for (int i = 0; i < 32; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 11.25f);
            canvas.Translate(0, -40);
            // The canvas is already turned so that up points away from the middle. With 40° a leaf
            // points outwards from the ring and with 140° inwards, and both kinds lean the same
            // way round.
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
            // Rays with an even i point straight up, down, left and right and reach 27. The
            // diagonal ones reach 17. The last curve has to return to the same tip, so its end
            // repeats this choice.
            ray.MoveTo(0, i % 2 == 0 ? -27 : -17);
            ray.QuadTo(1.2f, -6, 4, -4);
            ray.LineTo(0, 0);
            ray.LineTo(-4, -4);
            ray.QuadTo(-1.2f, -6, 0, i % 2 == 0 ? -27 : -17);
            canvas.DrawPath(ray, line);
            canvas.Restore();
        }
    }

    static void Chart(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        canvas.Save();
        // Only the compass is moved to the left. The restore puts the origin back for the route,
        // the island and the waves.
        canvas.Translate(-58, 0);
        Compass(canvas, line, fill);
        canvas.Restore();
        using var way = new SKPathBuilder();
        way.MoveTo(0, 26);
        way.CubicTo(22, 52, 44, 34, 46, 10);
        way.CubicTo(48, -16, 70, -38, 88, -14);
        // A separate paint in the motif colour, because the dashes need a wider stroke than line
        // has, and line is used again below.
        using var dashes = Stroke(fill.Color, 2.2f);
        dashes.PathEffect = SKPathEffect.CreateDash([6, 4.5f], 0);
        canvas.DrawPath(way, dashes);
        using var cross = Stroke(Hex(0x8A1F14).Fade(0.5f), 4.4f);
        // The two strokes cross at (93, -2), a little below the end of the route at (88, -14).
        canvas.DrawLine(85, -11, 101, 7, cross);
        canvas.DrawLine(101, -11, 85, 7, cross);
        // An island surrounded by waves.
        using var island = new SKPathBuilder();
        island.MoveTo(70, 30);
        island.CubicTo(78, 18, 96, 24, 104, 30);
        island.CubicTo(112, 42, 88, 50, 78, 46);
        island.CubicTo(66, 46, 62, 38, 70, 30);
        canvas.DrawPath(island, line);
        // A positive sweep from 0° runs through the bottom, so these are the lower halves of
        // ovals. Each is 9 wide and begins where the one before it ends, which makes a scalloped
        // line from x = 4 to 40.
        for (int i = 0; i < 4; i++) canvas.DrawArc(new(4 + i * 9, -48, 13 + i * 9, -42), 0, 180, false, line);
    }

    static void Compass(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        foreach (float r in (float[])[46, 43.5f, 24]) canvas.DrawCircle(0, 0, r, line);
        for (int i = 0; i < 16; i++)
        {
            // The points come in three ranks: i = 0, 4, 8, 12 are 52 long, i = 2, 6, 10, 14 are
            // 38, and the odd ones are 22. Only the longest pass the outer circle of radius 46.
            float length = i % 4 == 0 ? 52 : i % 2 == 0 ? 38 : 22, width = i % 4 == 0 ? 7 : 5;
            canvas.Save();
            canvas.RotateDegrees(i * 22.5f);
            // Each point is split along its length. One half is filled and the other only
            // outlined, so it looks like a raised edge with a shaded side.
            using var right = new SKPathBuilder();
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
        // Multiplying x by side mirrors the ornamental strip, so both ends of the cloth get the
        // same one.
        for (int side = -1; side <= 1; side += 2)
        {
            for (float y = -66; y < 66; y += 12)
            {
                using var teeth = new SKPathBuilder();
                // Eleven pairs of teeth fill the strip from y = -66 to 66. The tips of a pair face
                // each other at 101 and 95, which leaves a zigzag band between the rows.
                teeth.AddPoly([new(side * 112, y), new(side * 101, y + 6), new(side * 112, y + 12)]);
                teeth.AddPoly([new(side * 84, y), new(side * 95, y + 6), new(side * 84, y + 12)]);
                canvas.DrawPath(teeth, fill);
            }
            foreach (float x in (float[])[80, 115]) canvas.DrawLine(side * x, -70, side * x, 70, line);
        }
        canvas.DrawCircle(0, 0, 13, fill);
        foreach (float r in (float[])[17, 19.5f, 40]) canvas.DrawCircle(0, 0, r, line);
        for (int i = 0; i < 24; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 15);
            using var ray = new SKPathBuilder();
            // The filled rays fit between the circles of radius 19.5 and 40, with tips at 37 and
            // 30 in turn. The outlined teeth stand outside, from 42 to 49.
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
        float right = TableShape.Width / 2, bottom = TableShape.Height / 2;
        foreach (var corner in (SKPoint[])[new(-right, -bottom), new(right, -bottom), new(-right, bottom), new(right, bottom)])
        {
            // The circles are centred on the corners of the table, and the clip set in Paint
            // removes what lies outside the bed.
            foreach (float r in (float[])[16, 26, 29]) canvas.DrawCircle(corner, r, line);
            for (int i = 0; i < 16; i++)
            {
                var (sin, cos) = MathF.SinCos(i * Full / 16);
                // With radius 5 at a distance of 21, the small circles just touch the rings of
                // radius 16 and 26.
                canvas.DrawCircle(corner.X + 21 * cos, corner.Y + 21 * sin, 5, line);
            }
        }
        foreach (float r in (float[])[51, 48]) canvas.DrawCircle(0, 0, r, line);
        for (int i = 0; i < 12; i++)
        {
            float angle = i * Full / 12;
            // Radius and distance are both 24, so each circle passes through the middle and
            // touches the ring of radius 48. The overlaps form the petals.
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

    static void Street(SKCanvas canvas, SKPaint fill)
    {
        // Three dashes of 14, with gaps of 8, form the centre line.
        for (int i = -1; i <= 1; i++) canvas.DrawRect(i * 22 - 7, -2, 14, 4, fill);
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = 0; i < 2; i++)
            {
                float x = side * (46 + i * 17);
                using var arrow = new SKPathBuilder();
                // Multiplying the offsets by side mirrors the arrow, so both pairs point away from
                // the middle. The last corner, at x + side * 20, is the notch that makes it a
                // chevron.
                arrow.AddPoly(
                [
                    new(x, -22), new(x + side * 9, -22), new(x + side * 29, 0),
                    new(x + side * 9, 22), new(x, 22), new(x + side * 20, 0),
                ]);
                canvas.DrawPath(arrow, fill);
            }
            // A pedestrian crossing at each end.
            for (float y = -60; y < 60; y += 13.5f) canvas.DrawRect(side * 108 - 9, y, 18, 7, fill);
        }
    }

    static void Disc(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        canvas.DrawCircle(-54, 0, 40, fill);
        using var stripe = Stroke(fill.Color, 3);
        // Begins at the right edge of the disc, -54 + 40 = -14, passes through the outlined circle
        // and ends 6 units beyond half the width of the table.
        canvas.DrawLine(-14, 0, TableShape.Width / 2 + 6, 0, stripe);
        canvas.DrawCircle(54, 0, 40, line);
    }

    static void Snowflakes(SKCanvas canvas, SKPaint line)
    {
        Snowflake(0, 0, 1);
        foreach (var (x, y, size) in ((float, float, float)[])
            [(-78, -30, 0.42f), (-92, 34, 0.28f), (-56, 38, 0.2f), (84, 26, 0.46f), (66, -40, 0.24f), (102, -28, 0.3f)])
        {
            Snowflake(x, y, size);
        }

        void Snowflake(float x, float y, float size)
        {
            canvas.Save();
            canvas.Translate(x, y);
            // The stroke shrinks with the square root of the size, so that small flakes do not get
            // too thin: at size 0.2 it is about 0.98 wide, where plain scaling would give 0.44.
            using var arm = Stroke(line.Color, 2.2f * MathF.Sqrt(size));
            arm.StrokeCap = SKStrokeCap.Round;
            for (int i = 0; i < 6; i++)
            {
                canvas.DrawLine(0, 0, 0, -48 * size, arm);
                foreach (var (at, length) in ((float, float)[])[(14, 9), (25, 14), (37, 8)])
                {
                    // A pair of twigs leaves the arm at the distance at and slants outwards. At
                    // size 1, at = 25 and length = 14 end at (±14, -34.8).
                    canvas.DrawLine(0, -at * size, length * size, -(at + length * 0.7f) * size, arm);
                    canvas.DrawLine(0, -at * size, -length * size, -(at + length * 0.7f) * size, arm);
                }
                // The turns add up, so each arm is drawn straight up on a canvas turned 60°
                // further. The restore after the loop ends both the turn and the move.
                canvas.RotateDegrees(60);
            }
            canvas.Restore();
        }
    }

    static void Constellations(SKCanvas canvas, SKPaint line, SKPaint fill)
    {
        // The points are joined in the order given. The first figure comes back to (-52, -26) at
        // its end, which closes a loop although the lines are drawn as an open path.
        SKPoint[][] figures =
        [
            [
                new(-108, -34), new(-88, -42), new(-70, -32), new(-52, -26),
                new(-48, -4), new(-22, -2), new(-18, -26), new(-52, -26),
            ],
            [new(24, 44), new(36, 22), new(32, 2), new(50, -6), new(72, -2), new(62, 20), new(78, 42)],
            [new(-96, 40), new(-74, 26), new(-56, 44), new(-34, 30), new(-16, 46)],
        ];
        foreach (var figure in figures)
        {
            using var ways = new SKPathBuilder();
            ways.AddPoly(figure, false);
            canvas.DrawPath(ways, line);
            foreach (var star in figure)
            {
                using var rays = new SKPathBuilder();
                for (int i = 0; i < 8; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * Full / 8);
                    // Eight corners, 45° apart, alternate between radius 4.2 and 1.2, which makes
                    // a star with four points. Sine goes to x and cosine to y, so the first corner
                    // is at (0, 4.2) and the long points lie along the axes.
                    var at = star + new SKPoint(sin * (i % 2 == 0 ? 4.2f : 1.2f), cos * (i % 2 == 0 ? 4.2f : 1.2f));
                    if (i == 0) rays.MoveTo(at);
                    else rays.LineTo(at);
                }
                rays.Close();
                canvas.DrawPath(rays, fill);
            }
        }
        // A planet with its rings.
        canvas.Save();
        canvas.Translate(98, -34);
        canvas.DrawCircle(0, 0, 11, fill);
        // Tilts the two rings. The disc looks the same at any angle, so it can be drawn before the
        // turn.
        canvas.RotateDegrees(-22);
        canvas.DrawOval(0, 0, 21, 5.5f, line);
        canvas.DrawOval(0, 0, 24, 7, line);
        canvas.Restore();
    }
}
