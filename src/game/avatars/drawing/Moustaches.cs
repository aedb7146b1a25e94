/*
 * Draws a moustache from a table of measurements keyed by style id. Draw builds the outline of one
 * half, has brush.Both paint it on both sides of the face, and lays a highlight on top.
 */
namespace Zorvanta.Game.Avatars;

static class Moustaches
{
    /// <param name="Droop">How far the ends are below the middle. Curled ends are above it.</param>
    sealed record Moustache(float Width, float Thickness, float Droop, float Curls = 0, bool IsTwirled = false, float Gap = 0,
        float Density = 1);

    static readonly Dictionary<string, Moustache> Styles = new()
    {
        ["1"] = new(54, 17, 8),
        ["2"] = new(42, 10, 4),
        ["3"] = new(38, 6, 3),
        ["4"] = new(48, 15, 14),
        ["5"] = new(58, 12, -8, IsTwirled: true),
        ["6"] = new(46, 20, 6),
        ["7"] = new(52, 12, 34),
        ["8"] = new(66, 13, -14, IsTwirled: true),
        ["9"] = new(40, 12, 5, Density: 0.45f),
        ["10"] = new(18, 18, 2),
        ["11"] = new(40, 8, 6, Gap: 7),
        ["12"] = new(48, 16, 8, 6),
        ["13"] = new(56, 18, 46),
        ["14"] = new(44, 6, -6, Gap: 5),
        ["15"] = new(62, 22, 14, 7),
        ["16"] = new(50, 9, 24),
        ["17"] = new(62, 24, 12),
        ["18"] = new(78, 10, -18, IsTwirled: true),
        ["19"] = new(60, 20, 62),
        ["20"] = new(70, 26, 20, 9),
    };

    public static void Draw(Brush brush, string id)
    {
        // An unknown id leaves the face bare instead of falling back to a default style.
        if (!Styles.TryGetValue(id, out var style)) return;
        float w = style.Width, t = style.Thickness, drop = style.Droop;
        // The points follow the upper edge outwards to the tip, then the lower edge back. Style 1
        // peaks at about y -10.5, ends at 54,8 and returns through 35.6,12.9.
        var half = Shapes.Closed($"{style.Gap},{-t * 0.34f} {w * 0.34f},{-t * 0.62f} {w * 0.75f},{-t * 0.2f + drop * 0.4f} "
            + $"{w},{drop}! {w * 0.66f},{t * 0.5f + drop * 0.55f} {w * 0.3f},{t * 0.62f} {style.Gap},{t * 0.42f}");
        if (style.Curls > 0) half = half.Curly(style.Curls);
        half.Moved(0, 64);
        // Density only changes the opacity: 0.45 gives alpha 114, so the skin shows through.
        var color = brush.Hair.Shade(0.5f).WithAlpha((byte)(255 * style.Density));
        brush.Both(() =>
        {
            brush.Fill(half, color);
            if (style.IsTwirled) brush.Stroke(Shapes.Line("-6,4 4,0 10,-10 4,-18 -4,-13").Moved(w, 64 + drop), color, 5);
        });
        // Drawn outside Both, so only the left half shines. It shares the alpha, and thin styles
        // get a thinner line: thickness 6 gives 2.
        brush.Stroke(Shapes.Line($"{-w * 0.7f},{64 + drop * 0.3f} {-w * 0.34f},{64 - t * 0.25f}"), brush.Hair.Light(0.12f)
            .WithAlpha(color.Alpha), Math.Min(4, t / 3));
    }
}
