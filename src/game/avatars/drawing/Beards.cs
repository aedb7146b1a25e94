/*
 * Paints a beard from a style id: the id selects a half outline plus length, density, curls and
 * fork, and the public Draw turns these into one path. The path is built in a fixed order, outline
 * first, then fork, then curls, and the private Draw paints it with the mouth area left out. Thin
 * beards become a see-through tint of the skin, while dense ones get shading and light strands.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Beards
{
    // The right half of each beard, from the middle below the mouth outwards and down to the chin.
    const string
        Jaw = "0,104 34,106 52,86 74,64 96,12! 108,6! 112,52 104,96 70,130",
        LongJaw = "0,104 34,106 52,86 74,64 96,12! 108,6! 112,52 104,96 90,140 52,190",
        Full = "0,62! 30,60 62,66 84,44 97,-4! 109,-10! 114,50 106,98 74,136",
        LongFull = "0,62! 30,60 62,66 84,44 97,-4! 109,-10! 114,50 106,98 98,142 62,196",
        Chin = "0,104 22,104 34,96 50,100 54,122 34,136",
        LongChin = "0,104 22,104 34,96 50,100 54,122 44,140 24,176",
        Goatee = "0,60! 32,62 46,80 46,110 36,134",
        LongGoatee = "0,60! 32,62 46,80 46,110 44,140 26,180",
        Strip = "0,104 9,104 10,122 8,130",
        Line = "0,118 40,114 70,86 92,40 98,0! 106,0! 106,50 94,94 56,132",
        Burns = "60,60 84,40 98,-10! 110,-14! 112,46 98,94 78,96 64,84";

    /// <param name="Length">The y coordinate of the beard's lower end in the middle. The chin is at 127.</param>
    /// <param name="Density">How densely the hair covers the skin, up to 1.</param>
    sealed record Beard(string Shape, float Length, float Density = 1, float Curls = 0, bool IsForked = false);

    /// <summary>
    /// Burns entries have Length 0 because their outline never reaches the middle: no lower end is
    /// added to it, and the strand that depends on Length stays off.
    /// </summary>
    static readonly Dictionary<string, Beard> Styles = new()
    {
        ["1"] = new(Full, 138, 0.45f),
        ["2"] = new(Goatee, 142),
        ["3"] = new(Full, 146),
        ["4"] = new(Chin, 146),
        ["5"] = new(Jaw, 150),
        ["6"] = new(Full, 166),
        ["7"] = new(Goatee, 170),
        ["8"] = new(Full, 132, 0.28f),
        ["9"] = new(LongFull, 200),
        ["10"] = new(Chin, 136, 0.6f),
        ["11"] = new(Line, 134),
        ["12"] = new(Full, 150, 1, 8),
        ["13"] = new(Strip, 138),
        ["14"] = new(Full, 176, 1, 11),
        ["15"] = new(LongChin, 184),
        ["16"] = new(Burns, 0),
        ["17"] = new(Jaw, 172),
        ["18"] = new(LongFull, 236),
        ["19"] = new(Goatee, 150, 0.55f),
        ["20"] = new(Jaw, 142, 0.55f),
        ["21"] = new(LongFull, 186, IsForked: true),
        ["22"] = new(Strip, 160),
        ["23"] = new(LongGoatee, 206),
        ["24"] = new(Jaw, 160, 1, 9),
        ["25"] = new(Line, 130, 0.55f),
        ["26"] = new(LongFull, 270),
        ["27"] = new(Burns, 0, 1, 8),
        ["28"] = new(LongFull, 224, 1, 14),
        ["29"] = new(LongJaw, 210),
        ["30"] = new(Goatee, 156, 1, 8),
        ["31"] = new(LongChin, 230, IsForked: true),
        ["32"] = new(Chin, 132, 0.4f),
        ["33"] = new(LongFull, 250, IsForked: true),
        ["34"] = new(Jaw, 134, 0.35f),
    };

    public static void Draw(Brush brush, string id)
    {
        if (!Styles.TryGetValue(id, out var beard)) return;
        // The other outlines stop short of the middle, so the point 0,Length closes them at the
        // bottom; Goatee with 142 ends at 0,142.
        var shape = beard.Shape == Burns ? Shapes.Closed(Burns) : Shapes.Even($"{beard.Shape} 0,{beard.Length}");
        if (beard.Shape == Burns) shape = shape.And(shape.Mirrored());
        // The notch is cut before curling, so its edges curl too. With Length 186 it starts at
        // 0,130 and widens to 22 on each side at y 206, below the beard's end.
        if (beard.IsForked) shape = shape.Without(Shapes.Even($"0,{beard.Length - 56}! 22,{beard.Length + 20}!"));
        if (beard.Curls > 0) shape = shape.Curly(beard.Curls);
        brush.Outside(Shapes.Oval(0, 88, 37, 19), () => Draw(brush, beard, shape));
    }

    static void Draw(Brush brush, Beard beard, SKPath shape)
    {
        if (beard.Density < 1)
        {
            // These outlines reach below the chin at 127, so the clip to the head keeps the tint
            // on the skin. Density 0.45 gives alpha 114.
            brush.Inside(brush.Head, () =>
                brush.Fill(shape, brush.Skin.Mix(brush.Hair, 0.75f).WithAlpha((byte)(255 * beard.Density))));
            return;
        }
        var color = brush.Hair.Shade(0.35f);
        brush.Solid(shape, color, 9);
        brush.Inside(shape, () =>
        {
            // Only beards longer than 150 have room for this strand, which starts at y 128 and
            // stops 18 above the lower end.
            if (beard.Length > 150)
                brush.Stroke(Shapes.Line($"-24,128 -20,{beard.Length - 18}"), color.Light(0.12f), 5);
            brush.Stroke(Shapes.Line("-92,56 -78,96 -50,122"), color.Light(0.12f), 6);
        });
    }
}
