/*
 * Draws what is worn on the head. Draw looks the id up in Styles and hands the brush and its
 * colour to the action of the entry, which paints the piece from back to front, so that later
 * parts hide the edges of earlier ones. Covers and BelowBrim tell the calling code about the hair,
 * since Draw itself doesn't cut it. DrawBrim, DrawBowl, DrawTiara and ShadeFace serve several
 * pieces, so a change there shows in more than one. DrawBand is the one piece that needs the
 * hairstyle, whose outline it takes from Hairstyles.
 */
using SkiaSharp;
using Zorvanta.Contract.Avatars;

namespace Zorvanta.Game.Avatars;

static class Headpieces
{
    /// <summary>
    /// Materials that don't follow the chosen colour. Where they make up the main part, the chosen
    /// colour goes to a detail, such as the gems of style 4 or the ribbon of style 15.
    /// </summary>
    static readonly SKColor Gold = new(0xFFF2BE3A), Straw = new(0xFFEBCB8B), Steel = new(0xFFB4BECB);

    /// <param name="Covers">Whether it covers the hair above the brim.</param>
    sealed record Headpiece(Action<Brush, SKColor> Draw, bool Covers = true);

    /// <summary>
    /// Covers belongs to the entry and not to the drawing method: 4 and 30 both use DrawCrown, yet
    /// 30 leaves the hair uncovered. A new entry counts as covering unless it passes false.
    /// </summary>
    static readonly Dictionary<string, Headpiece> Styles = new()
    {
        ["1"] = new((brush, color) => DrawCap(brush, color, false)),
        ["2"] = new((brush, color) => DrawBeanie(brush, color, false, false)),
        ["3"] = new((brush, color) => DrawHat(brush, color, "0,-204 50,-212 84,-196 100,-88! 0,-76!", 152, 22)),
        ["4"] = new((brush, color) => DrawCrown(brush, Gold, color)),
        ["5"] = new((brush, color) => DrawBeret(brush, color)),
        ["6"] = new((brush, color) => brush.Flower(78, -112, 42, color, Gold), false),
        ["7"] = new((brush, color) => DrawHeadBow(brush, color), false),
        ["8"] = new((brush, color) => DrawCap(brush, color, true)),
        ["9"] = new((brush, color) => DrawHat(brush, color, "0,-248! 78,-244! 84,-88! 0,-76!", 140, 18)),
        ["10"] = new((brush, color) => DrawTiara(brush, color), false),
        ["11"] = new((brush, color) => DrawBand(brush, color, 24), false),
        ["12"] = new((brush, color) => DrawHeadphones(brush, color), false),
        ["13"] = new((brush, color) =>
            DrawHat(brush, color.Mix(new SKColor(0xFF9A6238), 0.5f), "0,-196! 40,-222 78,-196 104,-88! 0,-76!", 190, 34)),
        ["14"] = new((brush, color) => DrawHorns(brush, color)),
        ["15"] = new((brush, color) => DrawHat(brush, Straw, "0,-186 70,-178 100,-130 106,-88! 0,-76!", 184, 20, color)),
        ["16"] = new((brush, color) => DrawBandana(brush, color)),
        ["17"] = new((brush, color) => DrawCaptain(brush, color)),
        ["18"] = new((brush, color) => DrawEars(brush, color, "50,-132! 66,-206! 106,-104!", 0.5f), false),
        ["19"] = new((brush, color) =>
        {
            // Seven flowers along an arc. The square of i lowers the outer ones: y is -136 in the
            // middle and -136 + 63 = -73 at x = 93.
            for (int i = -3; i <= 3; i++)
                brush.Flower(i * 31, -136 + i * i * 7, 22, i % 2 == 0 ? color : Clothes.Contrast(color), Gold);
        }, false),
        ["20"] = new((brush, color) => DrawEars(brush, color, "26,-130 20,-220 42,-258 62,-216 58,-126", 0.6f), false),
        ["21"] = new((brush, color) =>
            DrawHat(brush, color, "0,-176 66,-168 98,-120 104,-88! 0,-76!", 200, 36, Clothes.Contrast(color))),
        ["22"] = new((brush, color) => DrawChef(brush, color)),
        ["23"] = new((brush, color) => DrawWizard(brush, color)),
        ["24"] = new((brush, color) => DrawParty(brush, color), false),
        ["25"] = new((brush, color) => DrawTurban(brush, color)),
        ["26"] = new((brush, color) => DrawBeanie(brush, color, true, true)),
        ["27"] = new((brush, color) => DrawVeil(brush, color)),
        ["28"] = new((brush, color) => DrawGraduate(brush, color)),
        ["29"] = new((brush, color) => DrawHelmet(brush, color)),
        ["30"] = new((brush, color) => DrawCrown(brush, color.Mix(Brush.White, 0.4f), new SKColor(0xFFE8455A)), false),
        ["31"] = new((brush, color) => DrawHat(brush, color, "0,-188 56,-184 90,-140 98,-88! 0,-76!", 124, 14)),
        ["32"] = new((brush, color) => DrawSanta(brush, color)),
        ["33"] = new((brush, color) => DrawPirate(brush, color)),
        ["34"] = new((brush, color) => DrawRoman(brush, color)),
        ["35"] = new((brush, color) => DrawPropeller(brush, color)),
        ["36"] = new((brush, color) => DrawHat(brush, color, "0,-172! 88,-168! 102,-88! 0,-76!", 134, 40)),
        ["37"] = new((brush, color) => DrawPlumes(brush, color), false),
        ["38"] = new((brush, color) => DrawJester(brush, color)),
        ["39"] = new((brush, color) => DrawBand(brush, color, 13), false),
        ["40"] = new((brush, color) => DrawBeanie(brush, color, true, false)),
    };

    /// <summary>
    /// A null id is turned into an empty key because TryGetValue throws on null. Ids without an
    /// entry give false, which agrees with Draw, where they paint nothing.
    /// </summary>
    public static bool Covers(string? id) => Styles.TryGetValue(id ?? "", out var style) && style.Covers;

    /// <summary>The area in which hair is still visible below a hat.</summary>
    public static SKPath BelowBrim => Shapes.Even("0,-106! 98,-100! 114,-52 122,-10 142,50 200,130 260,200 260,360! 0,360!");

    public static void Draw(Brush brush, string id)
    {
        if (Styles.TryGetValue(id, out var style)) style.Draw(brush, brush.Color);
    }

    /// <summary>
    /// The clip to the head keeps the shadow off the background. Callers paint it before the part
    /// that casts it, so that part stays unshaded.
    /// </summary>
    static void ShadeFace(Brush brush, SKPath shadow) =>
        brush.Inside(brush.Head, () => brush.Fill(shadow, Brush.Ink.WithAlpha(50)));

    /// <summary>
    /// Takes half the width of the brim and its depth. With a depth of 22 the oval of the shadow
    /// spans y -96 to -36, and the box cuts off what lies above -80.
    /// </summary>
    static void DrawBrim(Brush brush, SKColor color, float half, float depth)
    {
        // The shadow falls only on the face, not on the crown of the hat.
        ShadeFace(brush, Shapes.Oval(0, -66, half, depth + 8).Within(Shapes.Box(0, 0, 2 * half, 160)));
        // A greater depth raises the tips and lowers the front. Depth 22 puts the tips at y -92.8
        // and the front edge at -54.6; depth 40 gives -100 and -42.
        var brim = Shapes.Even($"0,{-92 - depth * 0.2f} {half * 0.6f},{-96 - depth * 0.1f} {half},{-84 - depth * 0.4f} "
            + $"{half * 0.68f},{-74 + depth * 0.5f} 0,{-70 + depth * 0.7f}");
        brush.Solid(brim, color, 6);
    }

    /// <summary>
    /// The crowns passed in end at y -88 at the sides and -76 in the middle. The brim is painted
    /// last and hides that lower edge, so a new crown should end at the same height.
    /// </summary>
    static void DrawHat(Brush brush, SKColor color, string crown, float brim, float depth, SKColor? band = null)
    {
        var shape = Shapes.Even(crown);
        brush.Solid(shape, color, 14);
        // The box is 240 wide, more than the widest crown, and the clip trims it to the shape of
        // the hat. Without a band colour, a shade of the hat itself is used.
        brush.Inside(shape, () => brush.Fill(Shapes.Box(0, -104, 240, 30), band ?? color.Shade(2)));
        DrawBrim(brush, color.Light(0.05f), brim, depth);
    }

    static void DrawCap(Brush brush, SKColor color, bool isBackwards)
    {
        var crown = Shapes.Even("0,-186 62,-174 100,-128 109,-66! 60,-78 0,-84");
        ShadeFace(brush, Shapes.Oval(0, -64, 112, 24));
        brush.Solid(crown, color, 13);
        brush.Stroke(Shapes.Line("0,-184 -2,-84"), color.Shade(1), 3.5f);
        brush.Both(() => brush.Stroke(Shapes.Line("8,-184 50,-150 66,-80"), color.Shade(1), 3.5f));
        brush.Fill(Shapes.Box(0, -188, 20, 10, 5), color.Shade(1));
        // Seen from behind, the cap has an opening above its strap. The crown has already covered
        // the real hair there, so the opening is filled with the hair colour. The return skips the
        // badge and the peak.
        if (isBackwards)
        {
            var gap = Shapes.Even("0,-122 28,-112 34,-82! 0,-86!");
            brush.Fill(gap, brush.Hair.Shade(1));
            brush.Stroke(Shapes.Line("-52,-83 0,-91 52,-83"), color.Shade(0.8f), 11);
            return;
        }
        brush.Fill(Shapes.Circle(0, -130, 21), Clothes.Contrast(color));
        brush.Fill(Shapes.Circle(0, -130, 10), color);
        brush.Solid(Shapes.Even("0,-94 70,-90 112,-72 116,-52 62,-62 0,-66"), color.Shade(0.7f), 7);
    }

    static void DrawBeanie(Brush brush, SKColor color, bool hasBall, bool isStriped)
    {
        var crown = Shapes.Even("0,-198 60,-184 100,-132 108,-80! 0,-92!");
        var other = Clothes.Contrast(color);
        // Painted before the crown, which hides the lower part of the ball: it reaches down to
        // about -181, while the crown starts at -198.
        if (hasBall) brush.Solid(Shapes.Circle(0, -206, 25).Curly(8), other, 8);
        brush.Solid(crown, color, 13);
        brush.Inside(crown, () =>
        {
            // Gives three stripes, at y -186, -152 and -118, each sagging by 16 towards the sides.
            if (isStriped)
                for (int y = -186; y < -90; y += 34) brush.Stroke(Shapes.Line($"-120,{y + 16} 0,{y} 120,{y + 16}"), other, 14);
            // The loop condition includes !isStriped, so a striped beanie gets no ribs. The
            // factors 0.3 and 1.1 make the ribs spread from the top: x = -80 runs from -24 to -88.
            for (int x = -80; x <= 80 && !isStriped; x += 26)
                brush.Stroke(Shapes.Line($"{x * 0.3f},-198 {x},-140 {x * 1.1f},-80"), color.Shade(0.7f), 3.5f);
        });
        var fold = Shapes.Even("0,-112 80,-104 112,-96 112,-58 70,-66 0,-72");
        ShadeFace(brush, Shapes.Oval(0, -64, 110, 20));
        brush.Solid(fold, isStriped ? other : color.Light(0.12f), 8);
        brush.Inside(fold, () =>
        {
            for (int x = -108; x <= 108; x += 18) brush.Stroke(Shapes.Line($"{x},-110 {x},-50"), Brush.Ink.WithAlpha(34), 4);
        });
    }

    static void DrawBeret(Brush brush, SKColor color)
    {
        brush.Stroke(Shapes.Line("20,-178 26,-198"), color.Shade(1), 8);
        // The outline is given in full because a beret is lopsided: it reaches 150 on the right
        // but 128 on the left.
        brush.Solid(Shapes.Closed("-106,-84 -128,-128 -84,-168 10,-184 104,-172 150,-122 132,-84 60,-82 0,-90"), color, 16);
        brush.Stroke(Shapes.Line("-98,-78 0,-92 98,-78"), color.Shade(1.2f), 13);
    }

    static void DrawCrown(Brush brush, SKColor metal, SKColor gem)
    {
        var crown = Shapes.Even("0,-214! 22,-152! 58,-196! 72,-144! 110,-176! 98,-82! 0,-94!");
        brush.Solid(crown, metal, 9);
        brush.Inside(crown, () => brush.Stroke(Shapes.Line("-104,-90 0,-102 104,-90"), metal.Shade(1), 16));
        for (int i = -1; i <= 1; i++) brush.Solid(Shapes.Circle(i * 46, -124 + Math.Abs(i) * 4, 9), gem, 3);
        // The balls sit on the three highest points of the outline, (0,-214) and (58,-196) with
        // its mirror image, so they must move along with it.
        brush.Fill(Shapes.Circle(0, -214, 8).And(Shapes.Circle(58, -196, 7)).And(Shapes.Circle(-58, -196, 7)), metal.Light(0.4f));
    }

    static void DrawTiara(Brush brush, SKColor color)
    {
        var tiara = Shapes.Even("0,-176! 12,-142 34,-152! 40,-132 72,-132! 92,-92! 62,-110 0,-124!");
        brush.Solid(tiara, new SKColor(0xFFE9E4D6), 5);
        brush.Solid(Shapes.Closed("0,-160! 9,-146! 0,-130! -9,-146!"), color, 3);
        brush.Both(() => brush.Fill(Shapes.Circle(38, -128, 6), color));
    }

    static void DrawBand(Brush brush, SKColor color, float width)
    {
        // The line runs far past the head, and the clip to the outline of head and hair cuts it
        // off, so the band fits flat and high hairstyles alike. A missing hair id becomes an empty
        // one, for which Hairstyles uses its fallback style.
        var round = Shapes.Line("-180,-34 -104,-84 0,-108 104,-84 180,-34");
        brush.Inside(Hairstyles.OutlineWithHead(brush, brush.Avatar.GetComponent(AvatarTypes.HAIR).Id ?? ""), () =>
        {
            // A copy is needed because Transform moves the path in place, and round is still
            // stroked at its own position.
            using var shadow = new SKPath(round);
            shadow.Transform(SKMatrix.CreateTranslation(-2, 6));
            brush.Stroke(shadow, Brush.Ink.WithAlpha(60), width);
            brush.Stroke(round, color, width);
            // The band of style 11, 24 wide, gets a stripe of 6; the one of style 39, 13 wide,
            // stays plain.
            if (width > 20) brush.Stroke(round, Clothes.Contrast(color), width / 4);
        });
    }

    static void DrawHeadphones(Brush brush, SKColor color)
    {
        // The wider stroke goes first and shows as a rim of 3 on either side of the narrower one,
        // so both must use the same points.
        brush.Stroke(Shapes.Line("-118,-10 -122,-90 -70,-170 0,-190 70,-170 122,-90 118,-10"), color.Shade(1), 17);
        brush.Stroke(Shapes.Line("-118,-10 -122,-90 -70,-170 0,-190 70,-170 122,-90 118,-10"), color, 11);
        brush.Both(() =>
        {
            brush.Solid(Shapes.Box(116, 10, 36, 78, 17), color, 6);
            brush.Fill(Shapes.Box(100, 10, 16, 66, 8), Brush.Ink);
        });
    }

    static void DrawHorns(Brush brush, SKColor color)
    {
        // The horns come before the bowl, which hides their roots.
        brush.Both(() =>
            brush.Solid(Shapes.Closed("88,-140! 140,-148 156,-216! 172,-150 146,-100 98,-96!"), new SKColor(0xFFF3E6CC), 8));
        DrawBowl(brush, Steel.Mix(color, 0.2f), Gold);
    }

    static void DrawBowl(Brush brush, SKColor metal, SKColor trim)
    {
        var bowl = Shapes.Even("0,-196 64,-180 102,-130 110,-72! 0,-84!");
        brush.Solid(bowl, metal, 14);
        brush.Stroke(Shapes.Line("-106,-76 0,-90 106,-76"), trim, 17);
        brush.Stroke(Shapes.Line("0,-190 0,-92"), trim, 12);
    }

    static void DrawBandana(Brush brush, SKColor color)
    {
        brush.Solid(Shapes.Closed("100,-84! 152,-98 166,-66! 140,-64! 154,-30! 118,-44 96,-66!"), color.Shade(0.6f), 5);
        var cloth = Shapes.Even("0,-166 60,-154 98,-112 108,-64! 60,-80 0,-88");
        brush.Solid(cloth, color, 12);
        brush.Inside(cloth, () =>
        {
            // Four rows of seven dots, with odd rows shifted by 16, half the column step. For i =
            // 8, column 1 of row 1 gives x = -64 + 16 = -48 and y = -133.
            for (int i = 0; i < 28; i++)
                brush.Fill(Shapes.Circle((i % 7 - 3) * 32 + i / 7 % 2 * 16, -158 + i / 7 * 25, 5), Brush.White.WithAlpha(220));
        });
        brush.Stroke(Shapes.Line("-106,-68 -60,-82 0,-90 60,-82 106,-68"), color.Shade(0.9f), 10);
    }

    static void DrawCaptain(Brush brush, SKColor color)
    {
        brush.Solid(Shapes.Even("0,-196 90,-186 134,-150 104,-104! 0,-110!"), Brush.White, 14);
        brush.Solid(Shapes.Even("0,-122 100,-112! 104,-74! 0,-86!"), color.Shade(1), 7);
        brush.Fill(Shapes.Star(0, -122, 22), Gold);
        brush.Solid(Shapes.Even("0,-90 70,-84 102,-70 66,-54 0,-50"), Brush.Ink, 5);
        brush.Stroke(Shapes.Line("-98,-80 0,-92 98,-80"), Gold, 6);
    }

    static void DrawEars(Brush brush, SKColor color, string ear, float inner)
    {
        brush.Stroke(Shapes.Line("-106,-54 -80,-118 0,-150 80,-118 106,-54"), Brush.Ink, 9);
        var shape = Shapes.Closed(ear);
        var bounds = shape.Bounds;
        // Moved scales about the origin, so the ear is first brought there by its middle. Scaling
        // it in place would also pull it towards the face. The second move puts it back, 7 lower.
        var inside = Shapes.Closed(ear).Moved(-bounds.MidX, -bounds.MidY).Moved(bounds.MidX, bounds.MidY + 7, inner);
        brush.Both(() =>
        {
            brush.Solid(shape, color, 8);
            brush.Fill(inside, new SKColor(0xFFFFB3BE));
        });
    }

    static void DrawHeadBow(Brush brush, SKColor color)
    {
        brush.Canvas.Save();
        // The order matters: after the translation, the rotation turns the bow about its own
        // middle instead of swinging it around the origin of the portrait. Restore keeps both from
        // affecting later drawing.
        brush.Canvas.Translate(58, -146);
        brush.Canvas.RotateDegrees(18);
        Neckpieces.DrawBow(brush, color, 0, 1.5f);
        brush.Canvas.Restore();
    }

    static void DrawChef(Brush brush, SKColor color)
    {
        brush.Solid(Shapes.Closed("-88,-110 -124,-168 -84,-214 -34,-218 0,-240 44,-222 96,-212 124,-166 88,-110"), Brush.White,
            15);
        brush.Both(() => brush.Stroke(Shapes.Line("34,-170 30,-110"), new SKColor(0xFFD5D0CB), 4));
        brush.Solid(Shapes.Even("0,-126 92,-118! 104,-72! 0,-84!"), Brush.White, 8);
        // The one place where the chosen colour appears; the rest of the hat is white.
        brush.Stroke(Shapes.Line("-102,-78 0,-91 102,-78"), color, 9);
    }

    static void DrawWizard(Brush brush, SKColor color)
    {
        var cone = Shapes.Closed("-98,-84! -60,-160 -18,-222 46,-262! 42,-214 66,-160 98,-84! 0,-92");
        brush.Solid(cone, color, 14);
        brush.Inside(cone, () =>
        {
            // The remainders scatter the stars without random numbers, so the hat looks the same
            // each time it is drawn. For i = 3, 159 % 130 gives x = 29 - 62 = -33, and 111 % 110
            // gives y = -113. The clip cuts stars that cross the edge of the cone.
            for (int i = 0; i < 7; i++) brush.Fill(Shapes.Star(i * 53 % 130 - 62, -112 - i * 37 % 110, 10), Gold);
        });
        DrawBrim(brush, color.Shade(0.6f), 156, 22);
    }

    static void DrawParty(Brush brush, SKColor color)
    {
        var cone = Shapes.Closed("-52,-134! 8,-236! 60,-130! 4,-122");
        brush.Solid(cone, color, 9);
        brush.Inside(cone, () =>
        {
            // Five stripes from y -250 to -114, each 20 higher on the right than on the left. They
            // overshoot the cone, and the clip trims them.
            for (int y = -250; y < -110; y += 34)
                brush.Stroke(Shapes.Line($"-70,{y + 20}! 70,{y}!"), Clothes.Contrast(color), 11);
        });
        brush.Solid(Shapes.Circle(8, -236, 15).Curly(5), Gold, 4);
    }

    static void DrawTurban(Brush brush, SKColor color)
    {
        var cloth = Shapes.Even("0,-212 74,-200 120,-150 118,-84 100,-62! 44,-104 0,-126!");
        brush.Solid(cloth, color, 14);
        brush.Inside(cloth, () =>
        {
            // Each pass adds one fold from the left and one from the right, 26 higher at the outer
            // end than the pair before. The jewel is painted afterwards.
            for (int i = 0; i < 4; i++)
            {
                brush.Stroke(Shapes.Line($"{-130 + i * 8},{-84 - i * 26} -30,{-136 - i * 22} 60,{-190 - i * 10}"),
                    color.Shade(0.9f), 4);
                brush.Stroke(Shapes.Line($"{130 - i * 8},{-84 - i * 26} 60,{-130 - i * 20} 0,{-150 - i * 14}"), color.Shade(0.9f),
                    4);
            }
        });
        brush.Solid(Shapes.Closed("0,-164! 13,-142 0,-122 -13,-142"), Gold, 4);
    }

    static void DrawVeil(Brush brush, SKColor color)
    {
        // The points run down the outer edge to the shoulders and back up along the face, which
        // leaves the face free.
        var veil = Shapes.Even("0,-170 70,-156 118,-96 128,0 134,120 150,226 90,238! 84,150 98,60 100,-30 74,-84 0,-104");
        brush.Solid(veil, color, 13);
        brush.Stroke(Shapes.Line("-102,-20 -76,-82 0,-102 76,-82 102,-20"), color.Light(0.25f), 8);
    }

    static void DrawGraduate(Brush brush, SKColor color)
    {
        var cloth = Brush.Ink.Mix(color, 0.3f);
        brush.Solid(Shapes.Even("0,-150 96,-140! 106,-70! 0,-84!"), cloth, 10);
        brush.Fill(Shapes.Even("0,-214! 160,-160! 0,-112!"), cloth.Light(0.12f));
        // The cord starts at the middle of the board and ends inside the tassel, whose top at y
        // -86 overlaps it.
        brush.Stroke(Shapes.Line("0,-162 92,-146 110,-82"), Gold, 5);
        brush.Fill(Shapes.Closed("102,-86! 118,-86! 122,-50! 98,-50!"), Gold);
    }

    static void DrawHelmet(Brush brush, SKColor color)
    {
        var shell = Shapes.Even("0,-206 76,-190 124,-130 132,-40 122,40 102,50! 100,-40 78,-88 0,-98");
        brush.Solid(shell, color, 16);
        // The stripe reaches from y -215 to -65, beyond the shell at both ends, so the clip gives
        // it the curve of the helmet.
        brush.Inside(shell, () => brush.Fill(Shapes.Box(0, -140, 40, 150), Clothes.Contrast(color)));
        brush.Stroke(Shapes.Line("-106,-30 -82,-92 0,-106 82,-92 106,-30"), color.Shade(1.4f), 9);
    }

    static void DrawSanta(Brush brush, SKColor color)
    {
        brush.Solid(Shapes.Closed("-100,-96! -78,-168 -14,-216 70,-216 140,-160 158,-84! 120,-118 90,-136 100,-90! 0,-104"),
            color, 13);
        brush.Solid(Shapes.Circle(156, -78, 24).Curly(6), Brush.White, 6);
        brush.Solid(Shapes.Even("0,-110 80,-102 114,-88 108,-60 60,-68 0,-74").Curly(7), Brush.White, 7);
    }

    static void DrawPirate(Brush brush, SKColor color)
    {
        var hat = Shapes.Even("0,-216 60,-196 150,-134 164,-86! 90,-96 0,-78");
        brush.Solid(hat, Brush.Ink.Mix(color, 0.25f), 12);
        brush.Stroke(Shapes.Line("-160,-90 -146,-130 -60,-192 0,-212 60,-192 146,-130 160,-90"), Gold, 6);
        // Circle and box are joined into one white shape, head and jaw, before the eyes are
        // painted on it.
        brush.Fill(Shapes.Circle(0, -146, 22).And(Shapes.Box(0, -128, 22, 22, 4)), Brush.White);
        brush.Both(() => brush.Fill(Shapes.Circle(8, -146, 6), Brush.Ink));
    }

    static void DrawRoman(Brush brush, SKColor color)
    {
        // The crest reaches down to y -146, and the bowl, which starts at -196, is painted over
        // its foot.
        brush.Solid(Shapes.Even("0,-246 30,-240 44,-190 36,-150 0,-146").Curly(7), color, 8);
        DrawBowl(brush, Gold, Gold.Shade(0.9f));
        brush.Both(() => brush.Solid(Shapes.Closed("88,-84! 112,-80! 112,60 84,96! 80,30 92,-20"), Gold, 7));
    }

    static void DrawPropeller(Brush brush, SKColor color)
    {
        var crown = Shapes.Even("0,-182 62,-170 98,-126 106,-68! 0,-84!");
        var other = Clothes.Contrast(color);
        brush.Stroke(Shapes.Line("0,-180! 0,-212!"), Brush.Ink, 5);
        brush.Solid(Shapes.Oval(-40, -212, 40, 10), Gold, 4);
        brush.Solid(Shapes.Oval(40, -212, 40, 10), new SKColor(0xFFE8625A), 4);
        brush.Solid(crown, color, 12);
        brush.Inside(crown, () =>
        {
            // Both runs inside the clip, so the mirrored panel is trimmed by the crown as well.
            brush.Both(() => brush.Fill(Shapes.Closed("0,-184! 44,-168! 62,-60! 22,-60!"), other));
        });
        brush.Stroke(Shapes.Line("-102,-70 0,-88 102,-70"), color.Shade(1), 11);
    }

    static void DrawPlumes(Brush brush, SKColor color)
    {
        for (int i = -1; i <= 1; i++)
        {
            // The plume is drawn with its root at the origin, so the turn of -24, 0 or 24 degrees
            // fans the plumes out from their roots. The roots lie 18 apart at y -118, and the
            // tiara is painted over them afterwards.
            var plume = Shapes.Closed("0,0! 24,-40 26,-92 10,-126 -14,-118 -24,-70 -16,-24").Curly(4)
                .Moved(i * 18, -118, 1, i * 24);
            brush.Solid(plume, i == 0 ? color : color.Light(0.3f), 6);
        }
        DrawTiara(brush, color);
    }

    static void DrawJester(Brush brush, SKColor color)
    {
        var other = Clothes.Contrast(color);
        var half = Shapes.Closed("0,-172! 60,-214 130,-204 160,-130! 124,-150 106,-70! 0,-86!");
        // The left half is a mirror image in the contrasting colour and is painted first, so the
        // right half lies on top where they meet in the middle.
        brush.Solid(half.Mirrored(), other, 9);
        brush.Solid(half, color, 9);
        brush.Both(() => brush.Solid(Shapes.Circle(160, -122, 13), Gold, 4));
        brush.Stroke(Shapes.Line("-104,-74 0,-90 104,-74"), Gold, 12);
    }
}
