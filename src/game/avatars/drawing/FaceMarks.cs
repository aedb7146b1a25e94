/*
 * Paints marks for four areas of the face, each with its own table from style id to a small
 * drawing. The four public methods only choose the table; the shared Draw looks up the id, paints
 * nothing if it is unknown, and passes on the brush's current colour. Drawings use the face's
 * coordinates, with x 0 in the middle. Some are mirrored, and those on the cheeks are mostly
 * clipped to the head as well. A drawing may ignore the colour, as scars and wrinkles do by
 * deriving theirs from the skin.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

/// <summary>Paints what is on the skin or in the mouth, such as make-up, freckles, scars, plasters or a straw.</summary>
static class FaceMarks
{
    static readonly Dictionary<string, Action<Brush, SKColor>> Foreheads = new()
    {
        ["1"] = (brush, color) => brush.Solid(Shapes.Circle(0, -62, 8), color, 2),
        ["2"] = (brush, color) =>
        {
            // Two wrinkles, at y -66 and -81, in a darker skin tone so that they suit each avatar.
            for (int i = 0; i < 2; i++)
                brush.Stroke(Shapes.Line("-34,0 -10,-5 14,0 36,-4").Moved(0, -66 - i * 15), brush.Skin.Shade(1.1f), 4);
        },
        ["3"] = (brush, color) =>
        {
            brush.Fill(Shapes.Closed("0,-84! 12,-66! 0,-48! -12,-66!"), color);
            brush.Both(() => brush.Fill(Shapes.Circle(22, -68, 5), color));
        },
        ["4"] = (brush, color) => brush.Both(() => brush.Stroke(Shapes.Line("9,-44 7,-54"), brush.Skin.Shade(1.2f), 4)),
        ["5"] = (brush, color) => brush.Fill(Shapes.Star(0, -68, 19), color),
    };

    /// <summary>
    /// Most entries use this class's own Both, which clips to the head, because shapes near x 100
    /// could spill over the edge of the face. Entries 6 and 13 paint directly and without
    /// mirroring.
    /// </summary>
    static readonly Dictionary<string, Action<Brush, SKColor>> Cheeks = new()
    {
        ["1"] = (brush, color) => Both(brush, () => brush.Fill(Shapes.Oval(66, 44, 24, 15), color.WithAlpha(90))),
        ["2"] = (brush, color) => Both(brush, () =>
        {
            for (int i = 0; i < 3; i++) brush.Stroke(Shapes.Line("-16,0! 16,-5!").Moved(68, 34 + i * 12), color, 6);
        }),
        ["3"] = (brush, color) => Both(brush, () => brush.Fill(Shapes.Heart(68, 44, 14), color)),
        ["4"] = (brush, color) => Both(brush, () =>
        {
            brush.Fill(Shapes.Closed("40,52 70,20 104,0! 96,34 66,62"), color.WithAlpha(120));
        }),
        ["5"] = (brush, color) => Freckles(brush, 7, 2.8f),
        ["6"] = (brush, color) => brush.Fill(Shapes.Circle(58, 60, 4.6f), Brush.Ink),
        ["7"] = (brush, color) => Both(brush, () => brush.Fill(Shapes.Star(68, 46, 14), color)),
        ["8"] = (brush, color) => Both(brush, () => brush.Stroke(Shapes.Line("46,70 70,50 92,18"), brush.Skin.Shade(1.2f), 4)),
        ["9"] = (brush, color) => Freckles(brush, 4, 3.6f),
        ["10"] = (brush, color) => Both(brush, () => brush.Stroke(Shapes.Line("44,44! 94,34!"), color, 13)),
        ["11"] = (brush, color) => Both(brush, () => brush.Fill(Shapes.Circle(68, 48, 15), color.WithAlpha(200))),
        ["12"] = (brush, color) => Both(brush, () =>
        {
            // The three lines fan out from 60,56 at -16, 0 and 16 degrees.
            for (int i = 0; i < 3; i++) brush.Stroke(Shapes.Line("0,0 34,0").Moved(60, 56, degrees: i * 16 - 16), color, 4);
        }),
        ["13"] = (brush, color) =>
        {
            brush.Fill(Shapes.Closed("-96,10! -40,34! -40,62! -92,52!"), color);
            // The two sides are written out instead of mirrored because they differ in colour:
            // this one takes the contrast to the first.
            brush.Fill(Shapes.Closed("96,10! 40,34! 40,62! 92,52!"), Clothes.Contrast(color));
        },
    };

    /// <summary>
    /// Within this class the name Eyes means this table, not the class that paints the eyes.
    /// Mirrored entries call brush.Both directly, without the clip to the head, so they may reach
    /// beyond the face.
    /// </summary>
    static readonly Dictionary<string, Action<Brush, SKColor>> Eyes = new()
    {
        ["1"] = (brush, color) =>
            brush.Both(() => brush.Fill(Shapes.Closed("18,-2 30,-26 58,-30 82,-8! 70,-18 46,-19 28,-12"), color.WithAlpha(150))),
        ["2"] = (brush, color) => brush.Both(() => brush.Stroke(Shapes.Line("26,24 45,30 64,23"), brush.Skin.Shade(1.1f), 4.5f)),
        ["3"] = (brush, color) =>
        {
            // The strap is painted first so that the patch lies over it.
            brush.Stroke(Shapes.Line("-104,-44! 102,-22!"), color.Shade(0.7f), 8);
            brush.Solid(Shapes.Closed("14,-32 78,-26 80,6 60,30 34,32 16,10"), color, 7);
        },
        ["4"] = (brush, color) => brush.Both(() => brush.Fill(Shapes.Closed("62,-12! 104,-30! 80,10!"), color)),
        ["5"] = (brush, color) =>
        {
            // Two separate pieces, ending at y -26 and starting again at 22, so that the eye
            // between them stays free.
            var scar = Shapes.Line("74,-54 68,-26!").And(Shapes.Line("60,22 56,40 48,58"));
            brush.Stroke(scar, brush.Skin.Shade(1.2f), 8);
            // Narrower than the stroke beneath it, which leaves a dark rim 2 wide on each side of
            // the light scar.
            brush.Stroke(scar, brush.Skin.Light(0.35f), 4);
        },
        ["6"] = (brush, color) => Mask(brush, "0,-14 26,-34 74,-34 108,-50! 98,4 64,28 32,24 0,10", color),
        ["7"] = (brush, color) => brush.Both(() => brush.Fill(Shapes.Oval(46, 24, 20, 7), brush.Skin.Shade(1.3f).WithAlpha(130))),
        ["8"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Circle(46, 2, 31), color, 7);
            // Faint white for the glass, so the eye still shows through.
            brush.Fill(Shapes.Circle(46, 2, 28), Brush.White.WithAlpha(50));
            brush.Stroke(Shapes.Line("76,10 92,70 84,150"), color, 3);
        },
        ["9"] = (brush, color) => Mask(brush, "0,-16 30,-38 100,-30 104,8 68,30 34,24 0,12", color),
        ["10"] = (brush, color) => brush.Both(() => brush.Fill(Shapes.Star(86, -18, 11, 4, 0.35f), color)),
        ["11"] = (brush, color) =>
            brush.Both(() => brush.Fill(Shapes.Closed("0,-7! 7,6 0,13 -7,6").Moved(52, 34, 1.1f), new SKColor(0xFF69B7EA))),
        ["12"] = (brush, color) => brush.Both(() =>
        {
            brush.Fill(Shapes.Closed("46,-66! 55,-46! 46,-24! 37,-46!"), color);
            brush.Fill(Shapes.Closed("46,20! 55,42! 46,72! 37,42!"), color);
        }),
        ["13"] = (brush, color) => brush.Both(() => brush.Stroke(Shapes.Line("20,14 45,32 74,12 90,20"), color, 6)),
        ["14"] = (brush, color) =>
        {
            // Saving and restoring confines the move and the rotation to the plaster; otherwise
            // later drawings would be tilted too.
            brush.Canvas.Save();
            brush.Canvas.Translate(-52, -34);
            brush.Canvas.RotateDegrees(-14);
            brush.Fill(Shapes.Box(0, 0, 50, 19, 9), new SKColor(0xFFEFC9A4));
            brush.Fill(Shapes.Box(0, 0, 18, 19), new SKColor(0xFFDFAE83));
            brush.Canvas.Restore();
        },
        ["15"] = (brush, color) => brush.Outside(Shapes.Oval(45, 0, 25, 17), () =>
        {
            brush.Fill(Shapes.Oval(47, 8, 37, 30), new SKColor(0xFF6B4A8E).WithAlpha(80));
            // Lies over the larger oval. Both are see-through, so the bruise is darkest around the
            // eye and fades outwards, while the eye itself is kept free by the enclosing Outside.
            brush.Fill(Shapes.Oval(46, 8, 29, 22), new SKColor(0xFF5A3474).WithAlpha(110));
        }),
        ["16"] = (brush, color) =>
        {
            brush.Solid(Shapes.Closed("-104,-20! 104,-20! 104,14! 60,22 -60,22 -104,14!"), color, 6);
            brush.Stroke(Shapes.Line("-86,0! 86,0!"), new SKColor(0xFF7DF0E0), 7);
        },
    };

    /// <summary>
    /// These objects are held in the mouth, so they are painted once, mostly to the right, and are
    /// neither mirrored nor clipped to the head.
    /// </summary>
    static readonly Dictionary<string, Action<Brush, SKColor>> Mouths = new()
    {
        ["1"] = (brush, color) =>
        {
            // A rose.
            brush.Stroke(Shapes.Line("-40,84 0,90 58,80"), new SKColor(0xFF3F8A4D), 5);
            brush.Fill(Shapes.Closed("8,88! 20,98 34,94! 24,84"), new SKColor(0xFF4FA35F));
            // The flower comes last to cover the end of the stem at 58,80.
            brush.Flower(64, 78, 19, color, color.Shade(1.4f));
        },
        ["2"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Line("18,90! 62,106!"), Brush.White, 5);
            // The stick ends at 62,106, inside this circle, so the ball hides its end.
            brush.Solid(Shapes.Circle(74, 110, 17), color, 4);
            brush.Fill(Shapes.Circle(69, 104, 4), Brush.White.WithAlpha(170));
        },
        ["3"] = (brush, color) => brush.Solid(Shapes.Circle(8, 90, 25), color.Mix(new SKColor(0xFFFF8FB4), 0.6f), 6),
        ["4"] = (brush, color) =>
        {
            // A pipe.
            var wood = color.Mix(new SKColor(0xFF7A4A28), 0.75f);
            brush.Stroke(Shapes.Line("16,90 44,104 72,116"), Brush.Ink, 8);
            // Painted after the stem, whose end at 72,116 disappears behind the bowl. The opening
            // has to follow, as it lies on the bowl's upper edge.
            brush.Solid(Shapes.Closed("60,80! 100,80! 97,112 80,126 62,112"), wood, 6);
            brush.Fill(Shapes.Oval(80, 80, 20, 6), wood.Shade(2));
            brush.Stroke(Shapes.Line("80,66 88,54 76,42 84,28"), Brush.White.WithAlpha(150), 6);
        },
        ["5"] = (brush, color) =>
        {
            // Joining bar and disc into one path lets Solid shade them as a single object, with no
            // seam between them.
            brush.Solid(Shapes.Box(34, 92, 42, 13, 4).And(Shapes.Circle(58, 94, 15)), color, 4);
            brush.Fill(Shapes.Circle(58, 94, 5), Brush.Ink);
        },
        ["6"] = (brush, color) => brush.Stroke(Shapes.Line("16,92! 66,104!"), new SKColor(0xFFD9B27A), 4.5f),
        ["7"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Line("14,90! 52,124! 74,118!"), color, 8);
            // A white stripe along the lower part of the straw's first section, as wide as the
            // straw itself.
            brush.Stroke(Shapes.Line("26,100! 42,115!"), Brush.White, 8);
        },
        ["8"] = (brush, color) => brush.Stroke(Shapes.Circle(12, 104, 6), color.Mix(new SKColor(0xFFC9CDD3), 0.4f), 4),
    };

    public static void DrawForehead(Brush brush, string id) => Draw(Foreheads, brush, id);

    public static void DrawCheeks(Brush brush, string id) => Draw(Cheeks, brush, id);

    public static void DrawAroundEyes(Brush brush, string id) => Draw(Eyes, brush, id);

    public static void DrawAroundMouth(Brush brush, string id) => Draw(Mouths, brush, id);

    /// <summary>
    /// Relies on brush.Color having been set for this component before the call.
    /// </summary>
    static void Draw(Dictionary<string, Action<Brush, SKColor>> styles, Brush brush, string id)
    {
        if (styles.TryGetValue(id, out var draw)) draw(brush, brush.Color);
    }

    /// <summary>
    /// The clip is set before mirroring, so both sides are cut by the same head outline.
    /// </summary>
    static void Both(Brush brush, Action draw) => brush.Inside(brush.Head, () => brush.Both(draw));

    /// <summary>
    /// The remainders scatter the spots without random numbers, so a portrait looks the same each
    /// time. The first three lie at 48,34 then 71,51 then 52,43; x stays within 48 to 89 and y
    /// within 34 to 58. The other cheek gets the mirrored pattern.
    /// </summary>
    static void Freckles(Brush brush, int count, float size) => Both(brush, () =>
    {
        for (int i = 0; i < count; i++)
            brush.Fill(Shapes.Circle(48 + i * 23 % 42, 34 + i * 17 % 25, size), brush.Skin.Shade(1.5f).WithAlpha(190));
    });

    /// <summary>
    /// Takes the right half of the mask, from the middle outwards and back. The holes are centred
    /// at x 45 on both sides, and as they are cut from the path, the light outline runs around them
    /// too.
    /// </summary>
    static void Mask(Brush brush, string half, SKColor color)
    {
        var holes = Shapes.Oval(45, 0, 27, 20);
        var mask = Shapes.Even(half).Without(holes).Without(holes.Mirrored());
        brush.Solid(mask, color, 6);
        brush.Stroke(mask, color.Light(0.35f), 3);
    }
}
