/*
 * Paints a pair of earrings from a style id, in the colour currently set on the brush. Each style
 * is a small drawing around its own origin, the point where it hangs from the ear, and Draw moves
 * that origin to both ears. An unknown id paints nothing.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Earrings
{
    static readonly Dictionary<string, Action<Brush, SKColor>> Styles = new()
    {
        ["1"] = (brush, color) => brush.Solid(Shapes.Circle(0, 4, 8), color, 3),
        ["2"] = (brush, color) => brush.Stroke(Shapes.Circle(0, 24, 20), color, 6),
        ["3"] = (brush, color) =>
        {
            // The wire goes first so that the drop, which starts at y 16, hides its end at 20.
            brush.Stroke(Shapes.Line("0,0 0,20"), color.Shade(1), 3);
            brush.Solid(Shapes.Closed("0,16! 13,38 0,52 -13,38"), color, 4);
        },
        ["4"] = (brush, color) => brush.Solid(Shapes.Star(0, 14, 17), color, 3),
        ["5"] = (brush, color) =>
        {
            // Beads grow downwards with radii 7, 8.5 and 10, and the middle one is lighter.
            for (int i = 0; i < 3; i++)
                brush.Solid(Shapes.Circle(0, 4 + i * 17, 7 + i * 1.5f), i % 2 == 0 ? color : color.Light(0.4f), 3);
        },
        ["6"] = (brush, color) => brush.Stroke(Shapes.Circle(0, 8, 9), color, 5),
        ["7"] = (brush, color) => brush.Solid(Shapes.Closed("0,-8! 11,6! 0,22! -11,6!"), color, 4),
        ["8"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Line("0,0! 0,24!"), color.Shade(1), 3);
            brush.Solid(Shapes.Heart(0, 32, 15), color, 4);
        },
        ["9"] = (brush, color) =>
        {
            brush.Fill(Shapes.Circle(0, 8, 15), Brush.Ink);
            brush.Stroke(Shapes.Circle(0, 8, 15), color, 6);
        },
        ["10"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Line("0,0! 0,18!"), color.Shade(1), 3);
            brush.Fill(Shapes.Circle(0, 28, 14), color);
            brush.Fill(Shapes.Circle(0, 28, 6), Brush.White);
        },
    };

    public static void Draw(Brush brush, string id)
    {
        if (!Styles.TryGetValue(id, out var draw)) return;
        brush.Both(() =>
        {
            // The move happens inside the mirrored drawing, so x 109 becomes -109 for the second
            // ear. Restoring keeps it from adding up.
            brush.Canvas.Save();
            brush.Canvas.Translate(109, 38);
            draw(brush, brush.Color);
            brush.Canvas.Restore();
        });
    }
}
