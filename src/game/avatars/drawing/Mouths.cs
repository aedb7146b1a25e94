/*
 * Draws a mouth from a table of measurements keyed by style id. Draw moves the canvas to the
 * mouth, then paints the lips, if the style has them, and either an opening or a single line. For
 * an open mouth, DrawInside adds the tongue and teeth, clipped to the opening. The upper edge is
 * built once as a string of points and reused for the outline, the closed line and the teeth, so
 * these stay aligned.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Mouths
{
    static readonly SKColor Inside = new(0xFF6E2430), Tongue = new(0xFFE2727A);

    /// <param name="Smile">How much higher the corners are than the middle.</param>
    /// <param name="Open">How far the mouth is open. 0 is a line.</param>
    /// <param name="Lips">The thickness of painted lips, or 0 for none.</param>
    /// <param name="Skew">How much higher the right corner is.</param>
    sealed record Mouth(
        float Width, float Smile, float Open = 0, float Lips = 0, float Skew = 0, Teeth Teeth = Teeth.Upper,
            bool HasTongue = false);

    /// <summary>
    /// Read only by DrawInside, so it has no effect on a style whose Open is 0.
    /// </summary>
    enum Teeth
    {
        None,
        Upper,
        All,
        Gap,
        Fangs,
        Gold,
        Two,
    }

    static readonly Dictionary<string, Mouth> Styles = new()
    {
        ["1"] = new(56, 12),
        ["2"] = new(48, 4),
        ["3"] = new(60, 14, 18),
        ["4"] = new(44, 0),
        ["5"] = new(52, 10, Skew: 9),
        ["6"] = new(66, 18, 26, HasTongue: true),
        ["7"] = new(40, 8),
        ["8"] = new(64, 13, 15, Teeth: Teeth.All),
        ["9"] = new(46, -8),
        ["10"] = new(46, 5, Lips: 9),
        ["11"] = new(52, 9, Lips: 7),
        ["12"] = new(42, 3, Lips: 12),
        ["13"] = new(56, 12, 14, 6),
        ["14"] = new(50, 7, Lips: 11, Skew: 6),
        ["15"] = new(58, 13, 20, 8, HasTongue: true),
        ["16"] = new(36, 1, Lips: 13),
        ["17"] = new(54, 10, 9, 9),
        ["18"] = new(60, 8, Lips: 8),
        ["19"] = new(58, 6, Skew: -9),
        ["20"] = new(54, 15, 20, Teeth: Teeth.Gap, HasTongue: true),
        ["21"] = new(70, 16, 20, Teeth: Teeth.All),
        ["22"] = new(26, 2, 24, Teeth: Teeth.None),
        ["23"] = new(48, 10, Lips: 5),
        ["24"] = new(60, 12, 22, Teeth: Teeth.Two, HasTongue: true),
        ["25"] = new(62, 14, 17, Teeth: Teeth.Gold),
        ["26"] = new(68, 16, Skew: 4),
        ["27"] = new(36, -3, Skew: 4),
        ["28"] = new(60, 13, 22, Teeth: Teeth.Fangs),
        ["29"] = new(44, 11, 13, Skew: 7),
        ["30"] = new(52, 9, 10),
        ["31"] = new(56, 12, 30, HasTongue: true),
        ["32"] = new(50, -12, 12),
        ["33"] = new(64, 2),
        ["34"] = new(38, 8, 26, HasTongue: true, Teeth: Teeth.None),
        ["35"] = new(74, 20, 30, HasTongue: true),
        ["36"] = new(56, 0, 12, Teeth: Teeth.All),
        ["37"] = new(50, 9, Lips: 9, Skew: -7),
        ["38"] = new(54, 13, 8, 5),
        ["39"] = new(44, 6, Lips: 15),
    };

    public static void Draw(Brush brush, string id)
    {
        // An unknown id gets the plain closed smile of style 1, so a face is not left without a
        // mouth.
        var mouth = Styles.GetValueOrDefault(id, Styles["1"]);
        // Y grows downwards, so a smile puts the corners at negative values. Style 3 (60, 14, 18)
        // gives w 30, left and right -7 and low 25. Style 5 has a skew of 9, which lifts the right
        // corner from -5 to -14.
        float w = mouth.Width / 2, left = -mouth.Smile / 2, right = left - mouth.Skew, low = mouth.Smile / 2 + mouth.Open;
        // On dark skin, the line is darkened more, because the skin is as dark as the inside of the mouth.
        var line = brush.Skin.Shade(1).Mix(Inside, 0.72f).Shade(brush.Skin.Brightness() < 0.35f ? 2.5f : 0);
        // Runs from the left corner to the right one. The middle sags to 0.42 of the smile, a
        // factor repeated wherever something must sit on this line, so change them together.
        string top = $"{-w},{left}! {-w * 0.45f},{mouth.Smile * 0.28f} 0,{mouth.Smile * 0.42f} "
            + $"{w * 0.45f},{mouth.Smile * 0.28f - mouth.Skew * 0.4f} {w},{right}!";
        // Everything up to Restore uses coordinates relative to the mouth. Leaving before Restore
        // would shift whatever is painted next.
        brush.Canvas.Save();
        brush.Canvas.Translate(0, 82);
        // The lips go first, because the opening or the closed line is painted over them.
        if (mouth.Lips > 0) DrawLips(brush, mouth, w, left, right, low);
        if (mouth.Open > 0)
        {
            // The upper edge ends at the right corner, so the added points return along the lower
            // edge from right to left and close the shape.
            var open = Shapes.Closed($"{top} {w * 0.62f},{low * 0.72f} 0,{low + 3} {-w * 0.62f},{low * 0.72f}");
            brush.Fill(open, Inside);
            brush.Inside(open, () => DrawInside(brush, mouth, top, low));
            // Painted lips already frame the opening, so only a bare mouth gets an outline.
            if (mouth.Lips == 0) brush.Stroke(open, line, 3.5f);
        }
        else
        {
            // Between painted lips the line is a thinner, darker shade of the lip color. A bare
            // mouth gets the thick skin-based line.
            brush.Stroke(Shapes.Line(top), mouth.Lips > 0 ? brush.Color.Shade(2.2f) : line, mouth.Lips > 0 ? 3.5f : 6);
            // A short crease 13 below the middle of the line suggests the lower lip, which painted
            // lips would cover.
            if (mouth.Lips == 0)
                brush.Stroke(Shapes.Line("-8,13 8,13").Moved(0, mouth.Smile * 0.42f), brush.Skin.Shade(1.1f), 4);
        }
        brush.Canvas.Restore();
    }

    static void DrawLips(Brush brush, Mouth mouth, float w, float left, float right, float low)
    {
        float middle = mouth.Smile * 0.42f, full = mouth.Lips;
        // The upper edge has two peaks with a dip between them. Style 10 (smile 5, lips 9) peaks
        // at about -6.9, dips to -3.5 in the middle and reaches 12.9 at the bottom.
        var lips = Shapes.Closed($"{-w - 3},{left}! {-w * 0.28f},{middle - full} 0,{middle - full * 0.62f} "
            + $"{w * 0.28f},{middle - full - mouth.Skew * 0.3f} {w + 3},{right}! "
            + $"{w * 0.5f},{low + full * 0.7f} 0,{low + full * 1.15f} {-w * 0.5f},{low + full * 0.7f}");
        brush.Fill(lips, brush.Color);
        brush.Stroke(Shapes.Line($"-9,{low + full * 0.6f} 4,{low + full * 0.66f}"), brush.Color.Light(0.45f), 3.4f);
    }

    static void DrawInside(Brush brush, Mouth mouth, string top, float low)
    {
        // The center lies just below the lower edge, so the clip leaves only the upper part of the
        // tongue visible.
        if (mouth.HasTongue) brush.Fill(Shapes.Oval(0, low + 2, mouth.Width * 0.27f, Math.Max(7, mouth.Open * 0.42f)), Tongue);
        // The row is a stroke centered on the upper edge, and the clip removes its upper half,
        // hence the doubling. Style 30 opens 10, so the stroke is 12 wide and 6 of it shows. For
        // All, the extra 20 makes the white fill the whole opening.
        float teeth = mouth.Teeth == Teeth.All ? mouth.Open * 2 + 20 : Math.Min(9, mouth.Open * 0.6f) * 2;
        switch (mouth.Teeth)
        {
            case Teeth.None: break;
            case Teeth.Two:
                brush.Fill(Shapes.Box(-6.5f, mouth.Smile * 0.42f + 5, 12, 18, 3), Brush.White);
                brush.Fill(Shapes.Box(6.5f, mouth.Smile * 0.42f + 5, 12, 18, 3), Brush.White);
                break;
            case Teeth.Fangs:
                // The row is a fifth thinner than usual, so the fangs stand out below it.
                brush.Stroke(Shapes.Line(top), Brush.White, teeth * 0.8f);
                brush.Both(() => brush.Fill(Shapes.Closed("11,4! 22,2! 17,20!"), Brush.White));
                break;
            default:
                brush.Stroke(Shapes.Line(top), Brush.White, teeth);
                // The gap is painted over the finished row in the color of the mouth, so it must
                // come after the stroke.
                if (mouth.Teeth == Teeth.Gap) brush.Fill(Shapes.Box(0, mouth.Smile * 0.42f + 3, 6, 22), Inside);
                if (mouth.Teeth == Teeth.Gold)
                    brush.Fill(Shapes.Box(15, mouth.Smile * 0.4f + 1, 11, 16, 3), new SKColor(0xFFF2BE3A));
                if (mouth.Teeth == Teeth.All)
                {
                    // The line where the two rows meet bends with the mouth: for style 8, low is
                    // 21.5, so it runs from 7.75 at the ends to about 15.3 in the middle.
                    float half = mouth.Width / 2, bite = low * 0.5f - 3;
                    brush.Stroke(Shapes.Line($"{-half},{bite} 0,{low * 0.62f + 2} {half},{bite}"), new SKColor(0xFFC9C1BA), 2.5f);
                }
                break;
        }
    }
}
