/*
 * Turns rows of text into flag pictures of 60 by 40. The constructor reads the table, AddTo
 * registers a picture for each country, and Create splits a country's row into shapes, which Draw
 * paints one over the other in their order. Draw handles the simple shapes itself and gets the
 * outlines of round, starry and named figures from FigureOf. All shapes of a flag share one paint,
 * so a method that changes its style must set it back.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>Paints flags from a table of shapes. A comment at the top of the table explains its format.</summary>
sealed class FlagPainter
{
    const float Width = 60, Height = 40, Corner = 5;

    readonly Dictionary<string, string> rows = [];

    public FlagPainter(Stream table)
    {
        using var reader = new StreamReader(table);
        while (reader.ReadLine() is { } line)
        {
            // Comments, empty lines and lines without exactly two fields separated by a tab are
            // skipped. A name that occurs twice makes Add throw.
            if (!line.StartsWith('#') && line.Split('\t') is [string name, string shapes]) rows.Add(name, shapes);
        }
    }

    public void AddTo(Atlas flags)
    {
        // Names with a capital first letter are countries. The other rows are figures or shapes
        // that countries refer to.
        foreach (string country in rows.Keys.Where(name => char.IsUpper(name[0])))
            flags.Add(country, () => Create(country));
    }

    Picture Create(string country) => new(Width, Height, canvas =>
    {
        using var outline = new SKRoundRect(new(0, 0, Width, Height), Corner);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.ClipRoundRect(outline, antialias: true);
        string shapes = rows[country];
        // "= XX" paints the flag with the shapes of the row XX. Only one step is followed, so that
        // row must contain the shapes itself.
        if (shapes.StartsWith('=')) shapes = rows[shapes[2..]];
        foreach (string shape in shapes.Split("; ")) Draw(canvas, paint, shape.Split(' '));
        canvas.Restore();
        // The outline sets a white flag off from a light background.
        outline.Deflate(0.5f, 0.5f);
        // The outline was pulled in by half the line's width, so the stroke stays within the
        // picture. The clipping has been undone before, or it would cut into the line.
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1;
        paint.Color = new(0x2E000000);
        canvas.DrawRoundRect(outline, paint);
    });

    /// <summary>
    /// The usual order of words is shape, colour, size and places: "disc #FF0000 8 30,20" paints a
    /// red disc of radius 8 around the flag's centre. Stripes, the jack and polygons have no word
    /// for the size, so they are handled before it is read.
    /// </summary>
    void Draw(SKCanvas canvas, SKPaint paint, string[] words)
    {
        string shape = words[0];
        if (shape is "rows" or "columns")
        {
            DrawStripes(canvas, paint, words[1..], isAcross: shape == "rows");
            return;
        }
        if (shape == "jack")
        {
            DrawJack(canvas, paint, Numbers(words[1])[0]);
            return;
        }
        paint.Color = SKColor.Parse(words[1]);
        if (shape == "poly")
        {
            DrawPolygon(canvas, paint, [.. words[2..].Select(Point)]);
            return;
        }
        float[] size = Numbers(words[2]);
        switch (shape)
        {
            case "triangle":
                // The base is the whole left edge and size[0] is how far the tip reaches: 25 gives
                // the tip (25, 20).
                DrawPolygon(canvas, paint, new(0, 0), new(size[0], Height / 2), new(0, Height));
                break;
            case "saltire":
                DrawSaltire(canvas, paint, Width, Height, size[0]);
                break;
            case "cross":
                // The bars run across the whole flag. Size 8 at 20,20 covers 16 to 24 in both
                // directions.
                var middle = Point(words[3]);
                canvas.DrawRect(middle.X - size[0] / 2, 0, size[0], Height, paint);
                canvas.DrawRect(0, middle.Y - size[0] / 2, Width, size[0], paint);
                break;
            case "box":
                // Here a place is the upper left corner, not the centre, and the size needs both
                // width and height.
                foreach (string place in words[3..]) canvas.DrawRect(Point(place).X, Point(place).Y, size[0], size[1], paint);
                break;
            default:
                using (var figure = FigureOf(shape, size))
                {
                    foreach (string place in words[3..])
                    {
                        canvas.Save();
                        // Moving, then turning, then scaling keeps the figure turning around its
                        // own centre. A third number in the place is the angle: "30,20,15" turns
                        // it by 15 degrees.
                        canvas.Translate(Point(place));
                        if (Numbers(place) is [_, _, float turn]) canvas.RotateDegrees(turn);
                        canvas.Scale(size[0]);
                        canvas.DrawPath(figure, paint);
                        canvas.Restore();
                    }
                }
                break;
        }
    }

    /// <summary>Returns the outline of a shape with a radius of 1.</summary>
    SKPath FigureOf(string shape, float[] size)
    {
        using var path = new SKPathBuilder();
        var circle = new SKRect(-1, -1, 1, 1);
        switch (shape)
        {
            case "disc":
                path.AddOval(circle);
                break;
            case "half":
                path.AddArc(circle, 180, 180);
                break;
            case "ring":
                path.AddOval(circle);
                // The second number of the size is the ring's thickness: 10,2 gives a hole of
                // radius 0.8. The opposite direction of its outline is what leaves the hole empty.
                float hole = 1 - size[1] / size[0];
                path.AddOval(new(-hole, -hole, hole, hole), SKPathDirection.CounterClockwise);
                break;
            case "moon":
                // The angles of both circles at the points where they intersect.
                path.AddArc(circle, 38.5f, 283);
                // Runs back along a circle of radius 0.8 around (0.28, 0), from 309 to 51 degrees.
                // There it meets the start of the first arc and closes a crescent that opens to
                // the right.
                path.ArcTo(new(-0.52f, -0.8f, 1.08f, 0.8f), 309, -258, false);
                break;
            default:
                if (!shape.StartsWith("star", StringComparison.Ordinal))
                {
                    // Any other name must be a row with SVG path data, drawn with a radius of 10
                    // around the origin; the scaling brings it to 1. A name without a row throws.
                    var figure = SKPath.ParseSvgPathData(rows[shape]);
                    figure.Transform(SKMatrix.CreateScale(0.1f, 0.1f));
                    return figure;
                }
                // "star" has 5 points, "star7" has 7.
                int points = shape.Length > 4 ? int.Parse(shape[4..], CultureInfo.InvariantCulture) : 5;
                float dent = points switch { < 6 => 0.38f, 6 => 0.577f, < 12 => 0.5f, _ => 0.62f };
                path.AddPoly([.. Enumerable.Range(0, 2 * points).Select(i =>
                {
                    // Corners alternate between tip and dent, beginning with a tip at the top
                    // because y grows downwards. Five points give ten corners, 36 degrees apart.
                    var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
                    float radius = i % 2 == 0 ? 1 : dent;
                    return new SKPoint(radius * sin, -radius * cos);
                })]);
                break;
        }
        return path.Detach();
    }

    static void DrawStripes(SKCanvas canvas, SKPaint paint, string[] colors, bool isAcross)
    {
        // A colour may carry a weight after an asterisk and counts 1 without it. Rows weighted 1,
        // 2 and 1 start at 0, 10 and 30 of the height of 40.
        float Share(string color) => color.Split('*') is [_, string wide] ? Numbers(wide)[0] : 1;
        float sum = colors.Sum(Share), from = 0;
        foreach (string color in colors)
        {
            paint.Color = SKColor.Parse(color.Split('*')[0]);
            // Each stripe reaches to the far edge, so that no gap appears between two of them.
            if (isAcross) canvas.DrawRect(0, from * Height, Width, Height, paint);
            else canvas.DrawRect(from * Width, 0, Width, Height, paint);
            from += Share(color) / sum;
        }
    }

    /// <summary>
    /// Painted on an area of its own of 30 by 20: scale 2 fills the flag, scale 1 its upper left
    /// quarter. Each red layer is narrower than the white one below it, which leaves the white
    /// borders.
    /// </summary>
    static void DrawJack(SKCanvas canvas, SKPaint paint, float scale)
    {
        const float width = 30, height = 20;
        SKColor blue = new(0xFF012169), red = new(0xFFC8102E);
        canvas.Save();
        canvas.Scale(scale);
        // Needed because the diagonals run beyond the area and DrawColor fills all that isn't
        // clipped.
        canvas.ClipRect(new(0, 0, width, height));
        canvas.DrawColor(blue);
        paint.Color = SKColors.White;
        DrawSaltire(canvas, paint, width, height, 4);
        paint.Color = red;
        DrawSaltire(canvas, paint, width, height, 1.4f);
        paint.Color = SKColors.White;
        canvas.DrawRect(12, 0, 6, height, paint);
        canvas.DrawRect(0, 7, width, 6, paint);
        paint.Color = red;
        canvas.DrawRect(13.2f, 0, 3.6f, height, paint);
        canvas.DrawRect(0, 8.2f, width, 3.6f, paint);
        canvas.Restore();
    }

    static void DrawSaltire(SKCanvas canvas, SKPaint paint, float width, float height, float thickness)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = thickness;
        // Both lines start and end far outside the area, so that their blunt ends don't show in
        // the corners. The caller's clipping cuts them off.
        canvas.DrawLine(-width, -height, 2 * width, 2 * height, paint);
        canvas.DrawLine(-width, 2 * height, 2 * width, -height, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    static void DrawPolygon(SKCanvas canvas, SKPaint paint, params SKPoint[] corners)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(corners);
        using var outline = path.Detach();
        canvas.DrawPath(outline, paint);
    }

    /// <summary>
    /// Further numbers are ignored, so a place may also carry an angle. Fewer than two throw.
    /// </summary>
    static SKPoint Point(string place) => Numbers(place) is [float x, float y, ..] ? new(x, y) : throw new FormatException(place);

    static float[] Numbers(string text) =>
        [.. text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
}
