/*
 * Draws the decoration of the frame in table coordinates, in which the playing field runs from 0
 * to TableShape.Width and TableShape.Height and the rails lie outside it. Paint calls the three
 * steps from the bottom layer to the top: corner plates, band, sights. Bands are either closed
 * outlines around the whole table or a figure that Band repeats along each rail and Figure draws.
 * The figures' step is matched to the spacing of the sights, so changing one means changing the
 * other.
 */
using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>Paints the inlays of the frame: bands, corner plates, and the sights that players use for aiming.</summary>
static class RailPainter
{
    /// <summary>The distance from the cushions' noses to the middle of the rail's flat top.</summary>
    const float Line = 12.6f;

    public static void Paint(SKCanvas canvas, TableDesign design, bool hasPockets)
    {
        // Sights come last, so that no plate or band can cover the marks that players aim by.
        if (design.HasCornerPlates) CornerPlates(canvas, design);
        Band(canvas, design);
        Sights(canvas, design, hasPockets);
    }

    static void Sights(SKCanvas canvas, TableDesign design, bool hasPockets)
    {
        // Eighths of the long side give seven sights per rail, and quarters of the short side
        // three.
        for (int i = 1; i < 8; i++)
        {
            // The fourth of eight parts is the middle of the long rail, where a table with pockets
            // gets no sight.
            if (hasPockets && i == 4) continue;
            Sight(TableShape.Width / 8 * i, -Line, false);
            Sight(TableShape.Width / 8 * i, TableShape.Height + Line, false);
        }
        for (int i = 1; i < 4; i++)
        {
            Sight(-Line, TableShape.Height / 4 * i, true);
            Sight(TableShape.Width + Line, TableShape.Height / 4 * i, true);
        }

        void Sight(float x, float y, bool upright)
        {
            // Half the size of the figure. A diamond is longer along its rail, so upright swaps
            // the two values on the short rails; a round sight has the same value for both.
            float along = design.HasRoundSights ? 1.25f : 2.1f, across = 1.25f;
            float w = upright ? across : along, h = upright ? along : across;
            using var figure = new SKPathBuilder();
            if (design.HasRoundSights) figure.AddCircle(x, y, along);
            else figure.AddPoly([new(x - w, y), new(x, y - h), new(x + w, y), new(x, y + h)]);
            // The stroke is centred on the outline and the pearl is painted over its inner half,
            // which leaves a rim of 0.3.
            using var rim = Stroke(Black(0.45f), 0.6f);
            canvas.DrawPath(figure, rim);
            using var pearl = Fill(Linear(new(x - w, y - h), new(x + w, y + h),
                (0, design.Sights.Lighter(0.35f)), (0.5f, design.Sights), (1, design.Sights.Darker(0.18f))));
            canvas.DrawPath(figure, pearl);
        }
    }

    static void CornerPlates(SKCanvas canvas, TableDesign design)
    {
        for (int i = 0; i < 4; i++)
        {
            // Counts through top left, top right, bottom left and bottom right.
            bool right = i % 2 == 1, bottom = i > 1;
            canvas.Save();
            canvas.Translate(
                right ? TableShape.Outer.Right : TableShape.Outer.Left, bottom ? TableShape.Outer.Bottom : TableShape.Outer.Top);
            // Mirrors the axes after the origin has moved to the corner, so that positive x and y
            // point into the table. One plate drawn for the top left then fits all four corners,
            // with its gradient and rivets mirrored too.
            canvas.Scale(right ? -1 : 1, bottom ? -1 : 1);
            using var plate = new SKPathBuilder();
            plate.MoveTo(-1, -1);
            plate.LineTo(30, -1);
            plate.QuadTo(28, 9, 20, 14);
            plate.LineTo(14, 20);
            plate.QuadTo(9, 28, -1, 30);
            plate.Close();
            using var metal = Fill(Linear(new(0, 0), new(22, 22),
                (0, design.Trim.Darker(0.5f)), (0.3f, design.Trim.Lighter(0.35f)), (0.55f, design.Trim),
                (1, design.Trim.Darker(0.3f))));
            canvas.DrawPath(plate, metal);
            using var edge = Stroke(Black(0.45f), 0.45f);
            canvas.DrawPath(plate, edge);
            using var rivet = Fill(design.Trim.Darker(0.45f));
            canvas.DrawCircle(23.5f, 4.6f, 0.8f, rivet);
            canvas.DrawCircle(4.6f, 23.5f, 0.8f, rivet);
            canvas.Restore();
        }
    }

    static void Band(SKCanvas canvas, TableDesign design)
    {
        if (design.Band == RailBand.None) return;
        switch (design.Band)
        {
            case RailBand.DoubleLine:
                // The lines run 3.2 to either side of the sights' centres, which clears the
                // sights' 1.25 half width.
                Frame(Line - 3.2f, design.Trim, 0.4f);
                Frame(Line + 3.2f, design.Trim, 0.4f);
                return;
            case RailBand.Tube:
                // Three strokes on the same path, from wide to narrow: a blurred glow, the
                // coloured tube and a white core. In another order the glow would cover the core.
                Frame(Line + 3.6f, design.Trim.Fade(0.55f), 2.6f, 1.5f);
                Frame(Line + 3.6f, design.Trim, 0.9f);
                Frame(Line + 3.6f, White(0.85f), 0.35f);
                return;
        }
        // The other bands repeat a figure along each rail.
        const float step = 7.9375f;
        // Goes clockwise from the top rail. Each turn is about the middle of the table; then the
        // origin moves to the start of the rail, with x along it and positive y towards the cloth.
        for (int side = 0; side < 4; side++)
        {
            bool isLong = side % 2 == 0;
            float length = isLong ? TableShape.Width : TableShape.Height;
            canvas.Save();
            canvas.Translate(TableShape.Width / 2, TableShape.Height / 2);
            canvas.RotateDegrees(side * 90);
            canvas.Translate(-length / 2, -(isLong ? TableShape.Height : TableShape.Width) / 2 - Line);
            // Rounding keeps a small division error from losing the last figure. A rail of 254
            // gets 254 / 7.9375 = 32 figures, so four of them span 31.75, an eighth of the rail.
            int count = (int)MathF.Round(length / step);
            for (int i = 0; i < count; i++)
            {
                Figure(canvas, design, i, step);
                canvas.Translate(step, 0);
            }
            canvas.Restore();
        }

        void Frame(float out_, SKColor colour, float width, float blur = 0)
        {
            using var paint = Stroke(colour, width);
            if (blur > 0) paint.Blurred(blur);
            // Keeps the corners of all outlines concentric: at a distance of Border the radius is
            // CornerRadius, and it shrinks by one for each unit further in, down to 0.
            float radius = Math.Max(0, TableShape.CornerRadius - (TableShape.Border - out_));
            canvas.DrawRoundRect(SKRect.Inflate(TableShape.Cloth, out_, out_), radius, radius, paint);
        }
    }

    /// <summary>
    /// Paints one figure of a band, from x = 0 to <paramref name="step"/> around y = 0. There is a sight after every fourth
    /// figure.
    /// </summary>
    static void Figure(SKCanvas canvas, TableDesign design, int index, float step)
    {
        using var line = Stroke(design.Trim.Fade(0.8f), 0.5f);
        using var fill = Fill(design.Trim.Fade(0.8f));
        using var path = new SKPathBuilder();
        float turn = index % 2 == 0 ? 1 : -1;
        // Sights sit on the border between figures 3 and 4, 7 and 8, and so on, so the remainders
        // 0 and 3 are their neighbours.
        bool besideSight = index % 4 is 0 or 3;
        switch (design.Band)
        {
            case RailBand.Vine:
                path.MoveTo(0, 0);
                // The curve ends at y = 0 to join the next figure, which bows the other way. Its
                // peak is three quarters of 4, so the leaf below starts on the stem at step / 2
                // and 3.
                path.CubicTo(step * 0.3f, turn * 4, step * 0.7f, turn * 4, step, 0);
                canvas.DrawPath(path, line);
                // Without the reset, the fill would also cover the area under the stem.
                path.Reset();
                path.MoveTo(step / 2, turn * 3);
                path.QuadTo(step / 2 - 2.2f, turn * 0.8f, step / 2, turn * -1.8f);
                path.QuadTo(step / 2 + 2.2f, turn * 0.8f, step / 2, turn * 3);
                canvas.DrawPath(path, fill);
                break;
            case RailBand.Zigzag:
                for (int row = -1; row <= 1; row += 2)
                {
                    path.AddPoly([new(0, row * 4.4f), new(step / 2, row * 2.6f), new(step, row * 4.4f)]);
                }
                canvas.DrawPath(path, fill);
                break;
            case RailBand.Lattice:
                path.AddPoly([new(0, 3.6f), new(step / 2, -3.6f), new(step, 3.6f)], false);
                path.AddPoly([new(0, -3.6f), new(step / 2, 3.6f), new(step, -3.6f)], false);
                path.AddPoly([new(0, -3.6f), new(step, -3.6f)], false);
                path.AddPoly([new(0, 3.6f), new(step, 3.6f)], false);
                canvas.DrawPath(path, line);
                break;
            // Next to a sight no case matches and nothing is drawn, which leaves only the middle
            // two of every four figures striped.
            case RailBand.Hazard when !besideSight:
                for (int i = 0; i < 2; i++)
                {
                    float x = i * step / 2;
                    path.AddPoly([new(x, 2.2f), new(x + 2.2f, -2.2f), new(x + 4.2f, -2.2f), new(x + 2, 2.2f)]);
                }
                canvas.DrawPath(path, fill);
                break;
            case RailBand.Rope:
                for (int i = 0; i < 5; i++)
                {
                    // Strands are 1.5 wide and 1.59 apart, so they almost touch. They stay between
                    // 3.7 and 4.9 on the cushion side, clear of the sights.
                    float x = i * step / 5;
                    path.MoveTo(x, 4.9f);
                    path.QuadTo(x + 1.5f, 4.7f, x + 1.5f, 3.7f);
                }
                using (var twist = Stroke(design.Trim.Fade(0.9f), 0.8f)) canvas.DrawPath(path, twist);
                break;
        }
    }
}
