using SkiaSharp;

namespace Zorvanta.Game.Avatars;

/// <summary>Paints heads. They differ only below the eyes, so that every hairstyle fits.</summary>
static class Heads
{
    // Half the width at the cheeks, the jaw and the chin, and how much longer the face is than normal.
    static readonly Dictionary<string, (float Cheek, float Jaw, float Chin, float Length)> Faces = new()
    {
        ["1"] = (104, 90, 52, 0),
        ["2"] = (99, 76, 34, 6),
        ["3"] = (106, 100, 66, -6),
        ["4"] = (101, 82, 40, 0),
        ["5"] = (103, 94, 58, 2),
        ["6"] = (96, 66, 26, 8),
        ["7"] = (99, 88, 46, 16),
        ["8"] = (110, 102, 56, -8),
        ["9"] = (97, 72, 42, 14),
        ["10"] = (100, 97, 74, 8),
        ["11"] = (104, 80, 32, -4),
        ["12"] = (107, 92, 44, -14),
        ["13"] = (94, 74, 34, 20),
        ["14"] = (102, 104, 70, 0),
        ["15"] = (98, 70, 20, 2),
        ["16"] = (112, 110, 68, -2),
        ["17"] = (96, 84, 58, 20),
        ["18"] = (108, 84, 30, 4),
        ["19"] = (103, 100, 48, 12),
    };

    public static SKPath Outline(string? id)
    {
        var (cheek, jaw, chin, length) = Faces.GetValueOrDefault(id ?? "", Faces["4"]);
        return Shapes.Even($"0,-142 60,-131 96,-76 101,-12 "
            + $"{cheek},38 {jaw},{80 + length * 0.8f} {chin},{116 + length} 0,{127 + length}");
    }

    public static void Draw(Brush brush)
    {
        brush.Solid(brush.Head, brush.Skin, 16);
        // Rosy cheeks.
        brush.Inside(brush.Head, () => brush.Both(() =>
            brush.Fill(Shapes.Oval(66, 46, 22, 14), brush.Skin.Mix(new SKColor(0xFFE8574A), 0.28f).WithAlpha(100))));
    }

    /// <summary>Paints the neck and the visible part of the shoulders.</summary>
    public static void DrawBody(Brush brush)
    {
        var neck = Shapes.Even(brush.IsWoman ? "0,70! 37,70! 37,134 52,178! 0,215!" : "0,70! 49,70! 49,134 68,180! 0,215!");
        var body = neck.And(Clothes.Torso(brush));
        brush.Fill(body, brush.Skin);
        // The shadow of the head on the neck.
        using var shadow = new SKPath(brush.Head);
        shadow.Transform(SKMatrix.CreateTranslation(-4, 24));
        brush.Inside(body, () => brush.Fill(shadow, brush.Skin.Shade(1.3f)));
    }

    public static void DrawEars(Brush brush, string? id)
    {
        // The size of the ears, and how pointed they are.
        var (size, point) = id switch
        {
            "2" => (0.82f, 0),
            "3" => (1.28f, 0),
            "4" => (1.05f, 10),
            "5" => (1.15f, 34),
            "6" => (1.5f, 6),
            _ => (1f, 0),
        };
        var ear = Shapes.Closed(
            $"-14,-16 4,{-25 - point}{(point > 20 ? "!" : "")} 17,-14 14,8 4,24 -14,22").Moved(103, 10, size);
        var inner = Shapes.Line("0,-12 9,-10 6,2 2,10").Moved(103, 10, size);
        brush.Both(() =>
        {
            brush.Fill(ear, brush.Skin.Shade(0.45f));
            brush.Stroke(inner, brush.Skin.Shade(1.7f), 4);
        });
    }
}
