/*
 * Draws a nose from a table of measurements keyed by style id. Draw layers the shaded bridge, the
 * nostril wings, the tip, the line below and a highlight in that order, all in tones derived from
 * the skin.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Noses
{
    /// <param name="Width">The width at the nostrils.</param>
    /// <param name="Length">The length from the bridge to the tip.</param>
    /// <param name="Tip">The size of the tip.</param>
    /// <param name="Hook">How far the tip hangs below the nostrils. Negative for a turned-up nose.</param>
    sealed record Nose(float Width, float Length, float Tip, float Hook = 0, bool HasBridge = false);

    static readonly Dictionary<string, Nose> Styles = new()
    {
        ["1"] = new(30, 34, 11),
        ["2"] = new(26, 24, 10, -2),
        ["3"] = new(36, 36, 13),
        ["4"] = new(30, 30, 12),
        ["5"] = new(24, 40, 9, 2, true),
        ["6"] = new(42, 34, 15),
        ["7"] = new(30, 46, 11, 5, true),
        ["8"] = new(22, 20, 9, -3),
        ["9"] = new(36, 44, 12, 2, true),
        ["10"] = new(46, 30, 13),
        ["11"] = new(28, 30, 14, -4),
        ["12"] = new(34, 50, 13, 8, true),
        ["13"] = new(40, 40, 19, 2),
        ["14"] = new(50, 38, 21),
        ["15"] = new(34, 56, 17, 10, true),
        ["16"] = new(26, 36, 10, 6, true),
        ["17"] = new(38, 28, 11, -3),
        ["18"] = new(32, 42, 15, -2),
        ["19"] = new(44, 46, 14, 3, true),
        ["20"] = new(20, 30, 8, 0, true),
        ["21"] = new(48, 34, 17, 4),
        ["22"] = new(28, 26, 13, -5),
        ["23"] = new(34, 38, 11, 4),
        ["24"] = new(44, 40, 24, 0),
        ["25"] = new(30, 34, 22, -2),
    };

    public static void Draw(Brush brush, string id)
    {
        // An unknown id falls back to style 4, a medium nose without a bridge.
        var nose = Styles.GetValueOrDefault(id, Styles["4"]);
        float half = nose.Width * 0.56f, y = 45;
        SKColor shade = brush.Skin.Shade(0.9f), line = brush.Skin.Shade(2);
        if (nose.HasBridge)
        {
            // The shade lies only to the right of the middle, as if light came from the left.
            // Length sets how high it reaches: 46 in style 7 puts the top at y -1.
            brush.Fill(Shapes.Closed($"3,{y - nose.Length}! 9,{y - nose.Length * 0.5f} {half * 0.9f},{y - 2} 2,{y}"), shade);
        }
        // Both wings form one path, so a single fill paints them. The tip comes later and overlaps
        // them.
        var wings = Shapes.Oval(-half * 0.66f, y, half * 0.42f, nose.Tip * 0.6f)
            .And(Shapes.Oval(half * 0.66f, y, half * 0.42f, nose.Tip * 0.6f));
        brush.Fill(wings, shade);
        // The tip is slightly lighter, and a big one reddish.
        var tip = Shapes.Oval(0, y - 2 + nose.Hook, nose.Tip * 1.05f, nose.Tip * 0.92f);
        brush.Fill(tip, nose.Tip > 16 ? brush.Skin.Mix(new SKColor(0xFFE8574A), 0.16f) : brush.Skin.Light(0.05f));
        // Hook moves the tip and the middle of this line, but not its ends at the wings. Style 4
        // (tip 12, no hook) has ends at 49.2 and a middle at about 55.4; a hook of 8 would lower
        // only the middle, to 63.4.
        float under = y + nose.Tip * 0.62f + nose.Hook;
        float wing = half * 0.82f, wingY = y + nose.Tip * 0.35f, nostril = half * 0.36f;
        var below = Shapes.Line($"{-wing},{wingY} {-nostril},{under - 1} 0,{under + 3} {nostril},{under - 1} {wing},{wingY}");
        brush.Stroke(below, line, 5);
        // Small tips get no highlight. The spot sits up and to the left, opposite the shaded side
        // of the bridge, and follows the hook.
        if (nose.Tip > 12)
        {
            brush.Fill(Shapes.Oval(-nose.Tip * 0.35f, y - nose.Tip * 0.45f + nose.Hook, nose.Tip * 0.24f, nose.Tip * 0.17f),
                Brush.White.WithAlpha(110));
        }
    }
}
