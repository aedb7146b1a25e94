/*
 * Turns short point texts and plain measures into Skia paths for the avatar painters. A text runs
 * through Parse, for symmetrical shapes through Mirror, and then through Join, which lays one
 * cubic curve between neighbouring points; circles, boxes and stars go straight to a path builder.
 * The extension methods then place, join or cut the results. Moved changes the path it is given,
 * while the others build a new one, so a path that is still needed elsewhere must be copied before
 * it is moved.
 */
using System.Globalization;
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

/// <summary>
/// Creates outlines from a few points, "x,y x,y …", that are joined by a smooth curve. A point with a "!" is a corner. The origin
/// is between the eyes, and y grows downwards. A face is about 200 wide.
/// </summary>
static class Shapes
{
    /// <summary>Creates a closed outline.</summary>
    public static SKPath Closed(string points) => Join(Parse(points), true);

    /// <summary>Creates a symmetrical outline from the points of its right half, from the top down.</summary>
    public static SKPath Even(string points) => Join(Mirror(Parse(points)), true);

    /// <summary>Creates a line with two ends.</summary>
    public static SKPath Line(string points) => Join(Parse(points), false);

    public static SKPath Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    /// <summary>
    /// x and y are the centre, not the upper left corner: Box(0, 240, 276, 300) spans x -138 to 138
    /// and y 90 to 390.
    /// </summary>
    public static SKPath Box(float x, float y, float width, float height, float round = 0)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(SKRect.Create(x - width / 2, y - height / 2, width, height), round, round);
        return path.Detach();
    }

    public static SKPath Star(float x, float y, float radius, int points = 5, float depth = 0.45f)
    {
        var corners = new SKPoint[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            // Angle 0 points straight up, because x takes the sine and y the negative cosine. With
            // 5 points there are 10 corners, 36 degrees apart.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            // Even corners are the tips, odd ones the notches between them, at depth times the
            // radius.
            float length = i % 2 == 0 ? radius : radius * depth;
            corners[i] = new SKPoint(x + sin * length, y - cos * length);
        }
        using var path = new SKPathBuilder();
        path.AddPoly(corners, true);
        return path.Detach();
    }

    /// <summary>
    /// The lower tip is drawn at y 12, so size / 12 puts it exactly size below the given y.
    /// </summary>
    public static SKPath Heart(float x, float y, float size) =>
        Even("0,-5! 6,-11 13,-6 9,4 0,12!").Moved(x, y, size / 12);

    public static SKPath Moved(this SKPath path, float x, float y, float scale = 1, float degrees = 0)
    {
        // Read from the last factor to the first: the path is scaled, then turned about its own
        // origin, then shifted. Shapes that should turn in place are therefore drawn around 0,0
        // first.
        path.Transform(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(degrees))
            .PreConcat(SKMatrix.CreateScale(scale, scale)));
        return path;
    }

    public static SKPath Mirrored(this SKPath path)
    {
        // Works on a copy, so the caller keeps the unmirrored path. The flip also reverses the
        // running direction, which And evens out.
        var mirrored = new SKPath(path);
        mirrored.Transform(SKMatrix.CreateScale(-1, 1));
        return mirrored;
    }

    public static SKPath And(this SKPath path, SKPath other)
    {
        using var both = new SKPathBuilder();
        both.AddPath(path);
        // Overlapping areas are only filled if both outlines run in the same direction.
        if (RunsClockwise(path) == RunsClockwise(other)) both.AddPath(other);
        else both.ReverseAddPath(other);
        return both.Detach();
    }

    public static SKPath Without(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Difference);

    public static SKPath Within(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Intersect);

    /// <summary>Adds round bumps along the outline, such as curls or wool.</summary>
    public static SKPath Curly(this SKPath path, float size)
    {
        using var curls = new SKPathBuilder();
        curls.AddPath(path);
        var direction = RunsClockwise(path) ? SKPathDirection.Clockwise : SKPathDirection.CounterClockwise;
        // Circles of radius size stand about 1.5 times size apart, so neighbours overlap without
        // gaps. They run in the outline's direction, so that overlaps stay filled.
        foreach (var (place, _) in path.Walk(size * 1.5f)) curls.AddCircle(place.X, place.Y, size, direction);
        return curls.Detach();
    }

    /// <summary>Returns evenly spaced points on the outline, each with the direction of the outline there.</summary>
    public static IEnumerable<(SKPoint Place, SKPoint Direction)> Walk(this SKPath path, float step)
    {
        using var measure = new SKPathMeasure(path, false);
        do
        {
            // Rounds to a whole number of steps, so spacing can differ a little from step: length
            // 100 and step 30 give 3 points, 33.3 apart. A contour shorter than half a step still
            // gets one.
            int count = Math.Max(1, (int)MathF.Round(measure.Length / step));
            for (int i = 0; i < count; i++)
            {
                // The end of the contour is not returned, as on a closed outline it would repeat
                // the start.
                if (measure.GetPositionAndTangent(measure.Length * i / count, out var place, out var direction))
                    yield return (place, direction);
            }
        }
        while (measure.NextContour());
    }

    static bool RunsClockwise(SKPath path)
    {
        // Sums the signed area over all points, control points of curves included. As y grows
        // downwards, a positive sum means clockwise on screen: 0,0 then 1,0 then 1,1 gives 1.
        var points = path.Points;
        float area = 0;
        for (int i = 0; i < points.Length; i++)
        {
            var (from, to) = (points[i], points[(i + 1) % points.Length]);
            area += from.X * to.Y - to.X * from.Y;
        }
        return area > 0;
    }

    static List<(SKPoint Place, bool IsCorner)> Parse(string points) =>
        [.. points.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(point =>
        {
            string[] numbers = point.TrimEnd('!').Split(',');
            return (new SKPoint(Number(numbers[0]), Number(numbers[1])), point.EndsWith('!'));
        })];

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Walks back up the left side so that the points stay in order around the outline. Points on
    /// the axis (x 0) are not repeated: the five points of the heart become eight.
    /// </summary>
    static List<(SKPoint Place, bool IsCorner)> Mirror(List<(SKPoint Place, bool IsCorner)> half) =>
        [.. half, .. half.Where(point => point.Place.X != 0).Reverse()
            .Select(point => (new SKPoint(-point.Place.X, point.Place.Y), point.IsCorner))];

    // Joins all points by a curve (Catmull-Rom).
    static SKPath Join(List<(SKPoint Place, bool IsCorner)> points, bool isClosed)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].Place);
        int count = points.Count;
        // A closed outline has one more piece, from the last point back to the first.
        for (int i = 0; i < (isClosed ? count : count - 1); i++)
        {
            var (from, to) = (points[i].Place, points[(i + 1) % count].Place);
            path.CubicTo(from + Tangent(i), to - Tangent((i + 1) % count), to);
        }
        if (isClosed) path.Close();
        return path.Detach();

        SKPoint Tangent(int i)
        {
            // Without a tangent the control point falls on the point itself, so two corners in a
            // row are joined by a straight line. The ends of an open line have only one neighbour
            // and are treated alike.
            if (points[i].IsCorner || !isClosed && (i == 0 || i == count - 1)) return SKPoint.Empty;
            var (before, after) = (points[(i + count - 1) % count].Place, points[(i + 1) % count].Place);
            // The Catmull-Rom slope is half the way between both neighbours, and a Bézier control
            // point lies a third of it away, hence 6. Neighbours at 0,0 and 60,0 give 10,0.
            return new SKPoint((after.X - before.X) / 6, (after.Y - before.Y) / 6);
        }
    }
}
