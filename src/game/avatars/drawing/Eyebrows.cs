/*
 * Paints both eyebrows from a style id, as one filled shape and its mirror image. Draw computes
 * the outline from the style's measures, then roughens it or cuts a notch where the style asks for
 * that. The colour comes from the hair, not from the component's colour.
 */
namespace Zorvanta.Game.Avatars;

static class Eyebrows
{
    /// <param name="Arch">How much higher the middle is than the ends.</param>
    /// <param name="Tilt">How much higher the outer end is.</param>
    /// <param name="Taper">The thickness of the outer end, from 0 (a point) to 1.</param>
    sealed record Brow(float Length, float Thickness, float Arch, float Tilt = 0, float Taper = 0.4f, float Height = 0,
        float Notch = 0, bool IsBushy = false);

    /// <summary>
    /// Entry 21 must stay, since Draw looks it up on every call as the fallback for unknown ids. A
    /// negative Tilt lowers the outer end, as in 32.
    /// </summary>
    static readonly Dictionary<string, Brow> Styles = new()
    {
        ["1"] = new(54, 10, 8),
        ["2"] = new(50, 14, 5),
        ["3"] = new(56, 8, 12),
        ["4"] = new(48, 7, 4),
        ["5"] = new(52, 6, 14, -2, 0.2f),
        ["6"] = new(58, 17, 5, 2, 0.6f),
        ["7"] = new(50, 9, 14, 0, 0.3f, 5),
        ["8"] = new(52, 10, 4, 8),
        ["9"] = new(50, 10, 5, -9),
        ["10"] = new(40, 12, 4, 0, 0.8f),
        ["11"] = new(56, 12, 10, 5, 0.2f),
        ["12"] = new(58, 7, 10, 6, 0.1f),
        ["13"] = new(46, 9, 16, -4, 0.4f, 8),
        ["14"] = new(60, 19, 6, 0, 0.7f, IsBushy: true),
        ["15"] = new(56, 15, 3, 10, 0.5f),
        ["16"] = new(56, 13, 7, 2, 0.6f, Notch: 12),
        ["17"] = new(62, 16, 8, 8, 0.2f),
        ["18"] = new(54, 11, 2),
        ["19"] = new(34, 9, 6, 0, 0.9f, 4),
        ["20"] = new(60, 9, 18, 4, 0.1f, 2),
        ["21"] = new(52, 11, 7),
        ["22"] = new(54, 22, 4, -4, 0.8f, IsBushy: true),
        ["23"] = new(54, 9, 10, 2, 0.3f),
        ["24"] = new(66, 15, 4, 4, 0.8f),
        ["25"] = new(50, 18, 10, -3, 0.5f),
        ["26"] = new(54, 14, 2, 14, 0.4f),
        ["27"] = new(54, 13, 5, 2, 0.6f),
        ["28"] = new(30, 12, 3, 0, 1, 5),
        ["29"] = new(60, 14, 12, 6, 0.3f, Notch: 15),
        ["30"] = new(58, 24, 8, 4, 0.5f, IsBushy: true),
        ["31"] = new(58, 5, 16, 2, 0.5f, 3),
        ["32"] = new(52, 10, 8, -14, 0.5f, 2),
        ["33"] = new(56, 12, 16, 10, 0, 4),
    };

    public static void Draw(Brush brush, string id, float apart)
    {
        var brow = Styles.GetValueOrDefault(id, Styles["21"]);
        // The outline runs along the upper edge from the inner to the outer end and back along the
        // lower edge. Style 1 has half 27, thick 5 and end 2: the upper edge is -27,-3.5 then
        // 2,-13 then 27,-2, and the lower one returns through 27,2 and 2,-3 to -27,5. Taper 0
        // makes both outer points meet.
        float half = brow.Length / 2, thick = brow.Thickness / 2, end = thick * brow.Taper;
        var shape = Shapes.Closed($"{-half},{brow.Tilt / 2 - thick * 0.7f} 2,{-brow.Arch - thick} {half},{-brow.Tilt / 2 - end} "
            + $"{half},{-brow.Tilt / 2 + end} 2,{-brow.Arch + thick} {-half},{brow.Tilt / 2 + thick}");
        // Roughening comes before the notch, so the notch keeps straight edges.
        if (brow.IsBushy) shape = shape.Curly(3.6f);
        if (brow.Notch > 0)
            shape = shape.Without(Shapes.Closed("-2,-30! 3,-30! 1,30! -4,30!").Moved(brow.Notch, 0));
        shape.Moved(47 + apart, -38 - brow.Height);
        // Darker than the hair, so that they are visible on the skin.
        var color = brush.Hair.Brightness() > 0.62f ? brush.Hair.Shade(1.4f) : brush.Hair.Shade(0.6f);
        // Hair brighter than 0.62 is shaded by 1.4 instead of 0.6, as a light brow would otherwise
        // fade into the skin.
        brush.Both(() => brush.Fill(shape, color));
    }
}
