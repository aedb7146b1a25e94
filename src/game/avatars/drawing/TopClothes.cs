/*
 * Paints the upper garment for an id, in the brush's colour, onto the torso outline from Clothes.
 * Draw looks up the style and takes one of three ways: an empty gap means a whole outfit for
 * DrawWhole, Overall goes to DrawOverall, and the rest are open jackets. A jacket is the torso
 * with the gap cut out, so the shirt beneath stays visible; patterns are painted inside that
 * shape, and DrawFront adds collars, buttons and the like on top. Paint order matters throughout,
 * since later layers hide the edges of earlier ones.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

/// <summary>Paints open jackets that are worn over a shirt, and whole suits and gowns.</summary>
static class TopClothes
{
    /// <summary>
    /// Right halves of the opening down the front, from top to bottom; at the hem they make it 36,
    /// 104 and 164 wide. Each must begin with "0,120! " and end with " 0,345!", because Draw
    /// removes exactly these texts to get the edge line.
    /// </summary>
    const string
        Narrow = "0,120! 58,140! 62,166 40,230 18,345! 0,345!",
        Medium = "0,120! 62,140! 70,180 60,250 52,345! 0,345!",
        Open = "0,120! 66,140! 84,190 86,260 82,345! 0,345!";

    /// <summary>
    /// An empty Gap marks a whole outfit. Back only matters for open jackets.
    /// </summary>
    sealed record Jacket(string Gap, Front Front, Back Back = Back.Sleeves);

    /// <summary>
    /// Suit, Tuxedo, Gown, Armour, Space, Kimono and Track are known to DrawWhole only and need an
    /// empty gap. Stripes and Sequins are painted in Draw, and Plain adds nothing.
    /// </summary>
    enum Front
    {
        Plain,
        Lapels,
        Shawl,
        Buttons,
        Zip,
        Hood,
        Fur,
        Jeans,
        Stripes,
        Suit,
        Tuxedo,
        Gown,
        Armour,
        Space,
        Kimono,
        Overall,
        Track,
        Sequins,
        Cape,
    }

    enum Back
    {
        Sleeves,
        Sleeveless,
    }

    /// <summary>
    /// Some ids share a style, such as 11 and 16, so they differ only by the brush's colour. A new
    /// entry must pair its gap with a front that the matching method handles, or details or the
    /// whole outfit stay unpainted.
    /// </summary>
    static readonly Dictionary<string, Jacket> Styles = new()
    {
        ["1"] = new(Medium, Front.Lapels),
        ["2"] = new(Open, Front.Fur),
        ["3"] = new(Medium, Front.Jeans),
        ["4"] = new(Open, Front.Hood),
        ["5"] = new(Medium, Front.Buttons, Back.Sleeveless),
        ["6"] = new(Narrow, Front.Zip),
        ["7"] = new(Open, Front.Plain),
        ["8"] = new(Narrow, Front.Shawl),
        ["9"] = new(Medium, Front.Stripes),
        ["10"] = new(Open, Front.Cape),
        ["11"] = new(Narrow, Front.Lapels),
        ["12"] = new(Medium, Front.Zip, Back.Sleeveless),
        ["13"] = new(Narrow, Front.Buttons, Back.Sleeveless),
        ["14"] = new(Open, Front.Fur),
        ["15"] = new(Medium, Front.Jeans),
        ["16"] = new(Narrow, Front.Lapels),
        ["17"] = new(Open, Front.Buttons),
        ["18"] = new(Narrow, Front.Sequins),
        ["19"] = new(Open, Front.Hood),
        ["20"] = new(Open, Front.Cape),
        ["21"] = new(Narrow, Front.Shawl),
        ["22"] = new(Medium, Front.Zip),
        ["23"] = new(Medium, Front.Buttons, Back.Sleeveless),
        ["24"] = new(Open, Front.Stripes),
        ["25"] = new(Open, Front.Plain),
        ["26"] = new("", Front.Suit),
        ["27"] = new("", Front.Tuxedo),
        ["28"] = new("", Front.Armour),
        ["29"] = new("", Front.Gown),
        ["31"] = new("", Front.Space),
        ["32"] = new("", Front.Kimono),
        ["33"] = new("", Front.Kimono),
        ["34"] = new("", Front.Space),
        ["35"] = new("", Front.Track),
        ["36"] = new("", Front.Track),
        ["30"] = new(Open, Front.Overall),
    };

    public static void Draw(Brush brush, string id)
    {
        // An unknown id paints nothing.
        if (!Styles.TryGetValue(id, out var jacket)) return;
        var torso = Clothes.Torso(brush);
        if (jacket.Gap.Length == 0)
        {
            DrawWhole(brush, jacket.Front, torso);
            return;
        }
        // Overall is tested after the empty gap, so its entry needs some gap text to get here,
        // though the shape itself is not used.
        if (jacket.Front == Front.Overall)
        {
            DrawOverall(brush, torso);
            return;
        }
        var shape = torso.Without(Shapes.Even(jacket.Gap));
        // Cuts off the arms: what remains is at most 276 wide, or 214 for a woman, with rounded
        // shoulders.
        if (jacket.Back == Back.Sleeveless) shape = shape.Within(Shapes.Box(0, 240, brush.IsWoman ? 214 : 276, 300, 40));
        SKColor color = brush.Color, edge = color.Shade(1.3f), other = Clothes.Contrast(color);
        // A copy, because Transform changes the path in place and the shape itself is still
        // needed.
        using var shadow = new SKPath(shape);
        shadow.Transform(SKMatrix.CreateTranslation(-5, 5));
        // Painted before the jacket and shifted by 5 to the left and down, so only a thin rim
        // shows. It stays inside the torso and does not fall on the background.
        brush.Inside(torso, () => brush.Fill(shadow, Brush.Ink.WithAlpha(50)));
        brush.Solid(shape, color, 12);
        brush.Inside(shape, () =>
        {
            if (jacket.Back == Back.Sleeves)
            {
                // The lines between sleeve and body, further in for a woman's narrower torso.
                // Without sleeves there is nothing to separate.
                brush.Both(() =>
                    brush.Stroke(Shapes.Line(brush.IsWoman ? "114,258 118,300 122,345" : "146,264 150,300 154,345"), edge, 5));
            }
            if (jacket.Front == Front.Stripes)
                for (int y = 200; y < 345; y += 52) brush.Fill(Shapes.Box(0, y, 420, 20), other);
            if (jacket.Front == Front.Sequins)
            {
                for (int i = 0; i < 90; i++)
                {
                    // Spread by remainders, so the pattern is the same each time: x from -170 to
                    // 169, y from 170 to 344, radius 3 to 5. Number 1 lies at -133,223. Every
                    // third one is white.
                    brush.Fill(Shapes.Circle(i * 37 % 340 - 170, 170 + i * 53 % 175, 3 + i % 3),
                        i % 3 == 0 ? Brush.White : color.Light(0.4f));
                }
            }
            // The first and last points of the gap lie on the middle axis. Without them only the
            // jacket's edge is left; otherwise lines would run across the shirt at the top and the
            // hem.
            brush.Both(() => brush.Stroke(Shapes.Line(jacket.Gap.Replace("0,120! ", "").Replace(" 0,345!", "")), edge, 5));
        });
        // Called outside the clipped part, so collars and hoods may reach over the jacket's edge
        // into the gap.
        DrawFront(brush, jacket.Front, color, other);
    }

    static void DrawFront(Brush brush, Front front, SKColor color, SKColor other)
    {
        // Fronts without a case here need no further details.
        switch (front)
        {
            case Front.Lapels:
                Lapels(brush, color.Light(0.09f));
                break;
            case Front.Shawl:
                brush.Both(() => brush.Fill(Shapes.Closed("46,146! 78,158 76,230 22,320! 30,250 54,190"), color.Shade(1.4f)));
                break;
            case Front.Buttons:
                // Four buttons, at y 236, 270, 304 and 338, on one side only.
                for (int y = 236; y < 345; y += 34) brush.Fill(Shapes.Circle(74, y, 5.5f), other);
                break;
            case Front.Zip:
                brush.Both(() =>
                {
                    brush.Solid(Shapes.Closed("44,128! 66,142! 74,190 54,178 42,150!"), color.Light(0.1f), 5);
                    brush.Stroke(Shapes.Line("92,276! 124,250!"), new SKColor(0xFFD5D8DC), 4.5f);
                });
                break;
            case Front.Hood:
                brush.Both(() =>
                {
                    brush.Solid(Shapes.Closed("44,118! 74,126 98,160 90,196 62,190 50,160"), color.Light(0.08f), 8);
                    // The cord comes after the hood, so its upper end lies on top of it.
                    brush.Stroke(Shapes.Line("74,190 78,226 76,256"), other, 5);
                });
                break;
            case Front.Fur:
                // Curly sets bumps of radius 9 about every 13.5 along the trim, which makes it
                // look like fur.
                brush.Both(() =>
                    brush.Solid(Shapes.Closed("42,126 72,134 98,172 106,240 94,345! 78,345! 78,250 66,190")
                        .Curly(9), new SKColor(0xFFEBDCC3), 8));
                break;
            case Front.Jeans:
                brush.Both(() =>
                {
                    brush.Solid(Shapes.Closed("42,132! 74,146! 92,196! 58,186!"), color.Light(0.14f), 5);
                    // The pocket seam is an open line whose last point repeats the first, so it
                    // looks closed.
                    brush.Stroke(Shapes.Line("84,238! 132,238! 130,272! 108,284! 86,272! 84,238!"), new SKColor(0xFFE0A95A),
                        3.2f);
                });
                break;
            case Front.Cape:
                brush.Both(() => brush.Solid(Shapes.Closed("44,124! 92,140 140,180! 100,206 66,184"), color.Light(0.12f), 8));
                // The chain spans both sides and is therefore drawn once, outside Both, over the
                // finished collar.
                brush.Stroke(Shapes.Line("-72,186 0,206 72,186"), new SKColor(0xFFF2BE3A), 6);
                break;
        }
    }

    /// <summary>
    /// Shared by open jackets and by the suit and tuxedo.
    /// </summary>
    static void Lapels(Brush brush, SKColor color) => brush.Both(() =>
    {
        var lapel = Shapes.Closed("46,142! 76,152! 104,204! 84,212! 92,226! 34,312! 44,230 54,180");
        brush.Fill(lapel, color);
        // Repeats the outer points of the lapel, notch included, but leaves out the inner side, so
        // no line is drawn there. Change both texts together.
        brush.Stroke(Shapes.Line("76,152! 104,204! 84,212! 92,226! 34,312!"), color.Shade(1.4f), 3.5f);
    });

    static void DrawWhole(Brush brush, Front front, SKPath torso)
    {
        SKColor color = brush.Color, other = Clothes.Contrast(color), gold = new(0xFFF2BE3A);
        // The neckline that suit, tuxedo, armour and track suit cut from the torso.
        var neck = Shapes.Even("0,130! 50,138! 58,160 24,180 0,184");
        switch (front)
        {
            case Front.Suit or Front.Tuxedo:
                bool isBlack = front == Front.Tuxedo;
                // Built from the inside out: shirt, collar, tie, jacket, lapels, and last the bow
                // or the pocket handkerchief.
                brush.Fill(torso.Without(neck), Brush.White);
                Clothes.DrawCollar(brush, Brush.White);
                if (!isBlack)
                {
                    // Comes before the jacket, whose opening narrows to a point at y 330 and so
                    // covers the sides of the tie's lower end.
                    brush.Solid(Shapes.Closed("-11,182! 11,182! 8,198! 18,300! 0,322! -18,300! -8,198!"),
                        color.Mix(new SKColor(0xFFD4483B), 0.75f), 5);
                }
                var jacket = torso.Without(Shapes.Even("0,120! 58,140! 62,170 0,330!"));
                // The tuxedo's cloth has a fixed colour, so the brush's colour shows only in its
                // bow. The suit wears a darker tone of it.
                var cloth = isBlack ? new SKColor(0xFF2B2F3A) : color.Shade(0.5f);
                brush.Solid(jacket, cloth, 12);
                Lapels(brush, isBlack ? cloth.Light(0.16f) : cloth.Light(0.08f));
                if (isBlack) Neckpieces.DrawBow(brush, color, 188, 1);
                else brush.Fill(Shapes.Closed("108,226! 142,220! 138,234! 124,244! 110,238!"), Brush.White);
                break;
            case Front.Gown:
                // Cuts away everything above the bodice, shoulders and upper arms included, so the
                // skin shows there.
                var gown = torso.Without(Shapes.Even("0,130! 220,130! 220,206! 120,214! 80,186 36,200 0,232!"));
                brush.Solid(gown, color, 12);
                brush.Inside(gown, () =>
                {
                    for (int i = 0; i < 40; i++)
                        brush.Fill(Shapes.Star(i * 43 % 260 - 130, 210 + i * 61 % 140, 6, 4, 0.3f), color.Light(0.6f));
                });
                // The straps start at the bodice's highest points, near 80,186, and run up over
                // the bare shoulders to the neck.
                brush.Both(() => brush.Stroke(Shapes.Line("78,188 58,160 44,140"), color, 10));
                break;
            case Front.Armour:
                var steel = new SKColor(0xFFB4BECB);
                brush.Solid(torso.Without(neck), steel, 14);
                brush.Both(() =>
                {
                    brush.Solid(Shapes.Closed("70,176 130,170 190,206 200,262 150,270 108,236"), steel.Light(0.22f), 12);
                    // Follows the lower edge of the shoulder plate, with the same three points.
                    brush.Stroke(Shapes.Line("108,236 150,270 200,262"), gold, 7);
                });
                // Only this emblem carries the brush's colour; steel and gold are fixed.
                brush.Solid(Shapes.Even("0,226! 34,234! 30,290 0,318!"), color, 7);
                // Traces the neckline cut above, so it must change with neck.
                brush.Stroke(Shapes.Line("-52,142 -56,160 -24,180 0,184 24,180 56,160 52,142"), gold, 8);
                break;
            case Front.Space:
                var suit = brush.IsWoman ? color.Mix(Brush.White, 0.75f) : new SKColor(0xFFE8ECF0);
                brush.Solid(torso, suit, 14);
                // Collar ring, dark inside and neck are stacked from large to small, each leaving
                // a rim of the one before. The neck comes last so that it seems to rise out of the
                // suit.
                brush.Solid(Shapes.Even("0,128 66,128 92,152 88,182 0,204"), suit.Shade(0.8f), 8);
                brush.Fill(Shapes.Even("0,138 56,134 70,152 60,170 0,186"), Brush.Ink.Mix(color, 0.4f));
                brush.Fill(Shapes.Even("0,100 36,100! 40,142 46,160 0,176"), brush.Skin.Shade(1));
                brush.Solid(Shapes.Box(0, 268, 106, 70, 12), color, 7);
                for (int i = -1; i <= 1; i++)
                {
                    brush.Fill(Shapes.Circle(i * 30, 256, 8),
                        i == 0 ? gold : i < 0 ? new SKColor(0xFFE8625A) : new SKColor(0xFF6FD489));
                }
                brush.Fill(Shapes.Box(0, 286, 76, 10, 5), Brush.Ink);
                break;
            case Front.Kimono:
                brush.Solid(torso.Without(Shapes.Even("0,130! 54,138! 50,172 0,240!")), color, 13);
                brush.Inside(torso, () =>
                {
                    // The condition on IsWoman ends the loop before its first round, so other
                    // kimonos stay plain. The 14 flowers lie at fixed places, the first at
                    // -105,200.
                    for (int i = 0; brush.IsWoman && i < 14; i++)
                        brush.Flower((i * 97 + 40) % 290 - 145, 200 + i * 47 % 140, 15, color.Light(0.6f), color.Light(0.3f));
                    brush.Stroke(Shapes.Line("-54,138! -50,172 -4,240!"), other.Shade(0.5f), 22);
                    // This side crosses the middle and is painted last, so it lies over the other.
                    // The same line is drawn 34 wide and then 22 wide, which leaves a border of 6
                    // on either side.
                    brush.Stroke(Shapes.Line("54,138! 50,172 -30,290! -74,345!"), color.Shade(0.9f), 34);
                    brush.Stroke(Shapes.Line("54,138! 50,172 -30,290! -74,345!"), other, 22);
                });
                break;
            case Front.Track:
                brush.Solid(torso.Without(neck), color, 12);
                brush.Inside(torso, () => brush.Both(() =>
                {
                    // Two parallel stripes from the shoulder down the sleeve, cut off at the
                    // torso's outline.
                    brush.Stroke(Shapes.Line("66,168 120,196 160,224 176,345"), other, 9);
                    brush.Stroke(Shapes.Line("60,184 110,212 144,238 156,345"), other, 9);
                }));
                // The collar reaches over the neck opening, so the neckline is cut out of it
                // again.
                brush.Solid(Shapes.Even("0,166! 42,136! 60,138! 66,176 6,212! 0,212!").Without(neck), color.Shade(0.8f), 4);
                brush.Stroke(Shapes.Line("0,188! 0,345!"), other, 5);
                brush.Fill(Shapes.Box(0, 222, 11, 22, 4), other);
                break;
        }
    }

    static void DrawOverall(Brush brush, SKPath torso)
    {
        var bib = torso.Within(Shapes.Box(0, 300, 168, 130, 18));
        // The straps come before the bib, which covers their lower ends; the buttons are painted
        // last, on top of both.
        brush.Both(() => brush.Stroke(Shapes.Line("62,250! 88,172!"), brush.Color.Shade(0.4f), 24));
        brush.Solid(bib, brush.Color, 10);
        brush.Fill(Shapes.Box(0, 296, 76, 50, 8), brush.Color.Shade(0.8f));
        brush.Both(() => brush.Fill(Shapes.Circle(64, 250, 9), new SKColor(0xFFF2BE3A)));
    }
}
