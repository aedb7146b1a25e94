/*
 * Paints the hair in two passes around the head: DrawBack for what lies behind it, DrawFront for
 * what lies over it. Both take the style from the Styles table and fall back to style 33, so an
 * unknown id gets the same hair in both. OutlineOf joins the pieces of a style into one closed
 * outline, which DrawFront fills and OutlineWithHead offers for clipping, so a headband follows
 * the hair as drawn. Earrings change the sides in FindFront but leave the back hair alone. No
 * state is kept between calls; colours, head and avatar come from the brush.
 */
using SkiaSharp;
using Zorvanta.Contract.Avatars;

namespace Zorvanta.Game.Avatars;

/// <summary>
/// Paints hairstyles. Each consists of a crown (the outline above the ears), a hairline, and the hair beside and behind the face.
/// </summary>
static class Hairstyles
{
    // From the left ear over the head to the right ear. Portraits of the face cut off everything farther than 172 from (0, -10),
    // so no gap between two tips may reach into this circle.
    const string
        Close = "-102,-50 -94,-102 -58,-141 0,-153 58,-141 94,-102 102,-50",
        Neat = "-109,-50 -104,-108 -66,-153 0,-168 66,-153 104,-108 109,-50",
        Full = "-117,-40 -116,-110 -76,-165 0,-182 76,-165 116,-110 117,-40",
        Big = "-134,-30 -138,-110 -92,-184 0,-206 92,-184 138,-110 134,-30",
        Huge = "-158,-10 -172,-104 -116,-200 0,-230 116,-200 172,-104 158,-10",
        Quiff = "-106,-50 -108,-110 -88,-158 -40,-196 26,-212 86,-196 96,-150 104,-104 106,-50",
        Swept = "-107,-50 -112,-104 -98,-150 -48,-186 30,-184 84,-152 104,-104 107,-50",
        Flat = "-105,-50 -106,-120 -102,-186! 0,-192 102,-186! 106,-120 105,-50",
        Spikes = "-106,-50 -122,-96! -102,-112 -116,-156! -84,-164 -68,-208! -28,-181 4,-222! "
            + "32,-181 72,-210! 86,-164 118,-156! 102,-112 122,-96! 106,-50",
        Tousled = "-107,-50 -114,-96 -124,-126! -112,-138 -106,-160 -114,-184! -66,-180 -44,-200 -40,-214! "
            + "-8,-196 40,-206 78,-190! 74,-176 104,-160 124,-136! 108,-126 112,-90 107,-50",
        Pointed = "-104,-50 -102,-108 -72,-152 -34,-184 2,-216! 22,-200 62,-164 98,-112 104,-50",
        Comb = "-40,-120 -54,-158! -30,-160 -40,-202! -14,-188 2,-236! 18,-188 42,-202! 32,-160 54,-158! 40,-120",
        Crest = "-36,-122 -40,-160 -30,-214 0,-232 30,-214 40,-160 36,-122";

    // From the right ear to the left ear.
    const string
        Round = "94,-42 78,-84 0,-104 -78,-84 -94,-42",
        High = "95,-50 84,-104 40,-126 0,-122 -40,-126 -84,-104 -95,-50",
        Widow = "94,-46 76,-98 36,-108 0,-86! -36,-108 -76,-98 -94,-46",
        Straight = "97,-40 96,-54! 50,-50 0,-49 -50,-50 -96,-54! -97,-40",
        Cut = "97,-48 94,-76! 0,-82 -94,-76! -97,-48",
        SideRight = "96,-24 86,-60 42,-78 -20,-98 -52,-122! -80,-92 -95,-44",
        SideLeft = "95,-44 80,-92 52,-122! 20,-98 -42,-78 -86,-60 -96,-24",
        LongSide = "95,6 89,-30 56,-56 0,-78 -56,-118! -84,-84 -96,-36",
        Curtain = "97,-20 88,-54 44,-82 0,-126! -44,-82 -88,-54 -97,-20",
        Fringe = "97,-40 92,-62! 70,-46! 54,-64! 34,-42! 14,-62! -8,-42! -28,-62! -50,-44! -68,-62! -90,-50! -97,-40",
        Heart = "96,-30 84,-74 42,-106 0,-92! -42,-106 -84,-74 -96,-30",
        Wave = "96,-32 92,-56 66,-48 38,-70 6,-62 -30,-88 -60,-112! -84,-84 -96,-36";

    // The right side: down on the outside, and up again along the face.
    const string
        Short = "104,-8! 95,-14!",
        Burns = "105,26! 94,26!",
        OverEars = "119,14 112,54! 96,34",
        ToChin = "122,-10 125,30 126,96 98,134! 92,96 97,30",
        ToShoulder = "122,-10 128,40 134,120 116,188! 92,140 96,40",
        ToChest = "122,-10 130,40 146,140 134,250 112,292! 92,220 90,130 97,40",
        Wavy = "134,20 122,60 146,104 128,148 150,196 128,262! 96,214 104,160 88,112 97,40",
        Strand = "102,-14 104,14 100,46 88,70! 93,38 93,2";

    // The right half of the hair behind the head.
    const string
        Nape = "0,-120 96,-60 94,36 72,86 40,106 0,112",
        Bob = "0,-150 112,-90 126,10 124,92 108,134 60,142 0,136",
        RoundBob = "0,-150 116,-100 140,0 138,80 104,130 50,140 0,130",
        Mid = "0,-150 112,-90 126,40 132,130 124,188 70,196 0,190",
        Down = "0,-150 112,-90 130,40 146,160 150,270 136,345! 0,345!",
        Waves = "0,-150 116,-90 140,0 130,60 158,110 142,160 168,220 150,290 160,345! 0,345!";

    /// <summary>
    /// Crown, Sides and Hairline are pieces of one loop, so each must start near where the one
    /// before ends. Sides describes the right side; OutlineOf derives the left. Curls 0 means a
    /// smooth edge, and larger values can also enlarge the curls in DrawShine. Back is null when no
    /// hair shape hangs behind the head.
    /// </summary>
    sealed record Style(
        string Crown, string Hairline, string Sides = Short, string? Back = null, float Curls = 0, Extra Extra = Extra.None,
            bool IsShaved = false);

    /// <summary>
    /// Powers of two, so that values can be combined: Wreath | Bare is 384 and answers to both
    /// flags.
    /// </summary>
    [Flags]
    enum Extra
    {
        /// <summary>
        /// HasFlag(None) is true for every value, so None can't be used as a test.
        /// </summary>
        None = 0,
        Bun = 1,
        TwoBuns = 2,
        Ponytail = 4,
        TwoTails = 8,
        Braid = 16,
        TwoBraids = 32,
        /// <summary>
        /// Replaces the Back shape by separate strands; whether Back is set then decides how long
        /// they are.
        /// </summary>
        Locks = 64,
        /// <summary>
        /// Ends DrawFront early, so Crown, Hairline and Sides have no visible effect in a style
        /// with this flag.
        /// </summary>
        Bare = 128,
        Wreath = 256,
        Band = 512,
    }

    /// <summary>
    /// Key 33 must stay, because the lookups read it as their fallback even when the id is found.
    /// </summary>
    static readonly Dictionary<string, Style> Styles = new()
    {
        ["1"] = new(Neat, Heart, ToShoulder, Mid),
        ["2"] = new(Full, LongSide, Wavy, Waves),
        ["3"] = new(Neat, Straight, ToChin, Bob),
        ["4"] = new(Close, High, Strand, Extra: Extra.Bun),
        ["5"] = new(Neat, Curtain, ToChest, Down),
        ["6"] = new(Full, Round, OverEars, RoundBob, 15),
        ["7"] = new(Big, Round, OverEars, RoundBob, 20),
        ["8"] = new(Neat, Straight, Strand, Extra: Extra.TwoTails),
        ["9"] = new(Full, Wave, Wavy, Waves, Extra: Extra.Band),
        ["10"] = new(Close, Heart, Extra: Extra.TwoBuns),
        ["11"] = new(Neat, SideLeft, ToChin, Bob),
        ["12"] = new(Close, SideRight, Strand, Extra: Extra.Ponytail),
        ["13"] = new(Neat, Fringe, ToShoulder, Mid),
        ["14"] = new(Pointed, Round),
        ["15"] = new(Tousled, Fringe, Burns, Nape),
        ["16"] = new(Huge, Round, Burns, Nape, 22),
        ["17"] = new(Full, SideRight, ToChest, Down),
        ["18"] = new(Full, LongSide, ToShoulder, Mid),
        ["19"] = new(Neat, Curtain, ToChin, Bob),
        ["20"] = new(Close, High, Extra: Extra.Locks, Back: Mid),
        ["21"] = new(Full, Curtain, ToShoulder, Mid, 9),
        ["22"] = new(Quiff, High, Burns),
        ["23"] = new(Comb, "40,-118 20,-100 0,-94 -20,-100 -40,-118", "", IsShaved: true),
        ["24"] = new(Swept, SideRight, Short, IsShaved: true),
        ["25"] = new(Spikes, Fringe),
        ["26"] = new(Swept, SideRight),
        ["27"] = new(Neat, SideLeft, Burns),
        ["28"] = new(Quiff, Round),
        ["29"] = new(Close, Cut),
        ["30"] = new(Tousled, Wave, OverEars, Nape),
        ["31"] = new(Flat, Cut),
        ["32"] = new(Neat, Straight, OverEars, Nape),
        ["33"] = new(Tousled, Round),
        ["34"] = new(Big, Round, Short, Curls: 16),
        ["35"] = new(Huge, Heart, OverEars, Nape, 26),
        ["36"] = new(Neat, Widow),
        ["37"] = new(Close, High, Extra: Extra.Locks),
        ["38"] = new(Neat, Round, Short, Curls: 11),
        ["39"] = new(Close, Round),
        ["40"] = new(Close, Widow, Burns, Extra: Extra.Bun, IsShaved: true),
        ["41"] = new(Full, Curtain, OverEars, Nape),
        ["42"] = new(Full, Wave, Burns, Nape, 8),
        ["43"] = new(Swept, LongSide, Burns),
        ["44"] = new(Close, High, Extra: Extra.Wreath | Extra.Bare),
        ["45"] = new(Close, High, Extra: Extra.Bare, IsShaved: true),
        ["46"] = new(Pointed, Widow, Burns, IsShaved: true),
        ["47"] = new(Neat, SideRight, ToChin, Bob),
        ["48"] = new(Close, Heart, Strand, Extra: Extra.TwoBraids),
        ["49"] = new(Close, Round, Extra: Extra.Braid),
        ["50"] = new(Big, Heart, Wavy, Waves),
        ["51"] = new(Close, Widow, Short, Down, Extra: Extra.None),
        ["52"] = new(Neat, Round, ToChest, Down, 7),
        ["53"] = new(Huge, LongSide, Wavy, Waves, 14),
        ["54"] = new(Spikes, Round, Short, IsShaved: true),
        ["55"] = new(Flat, Round, Short, Curls: 9),
        ["56"] = new(Big, Wave, ToShoulder, Mid),
        ["57"] = new(Close, High, Short, Extra: Extra.Wreath | Extra.Bare, Curls: 12),
        ["58"] = new(Neat, Cut, Short, Curls: 7),
        ["59"] = new(Tousled, SideRight, Burns, IsShaved: true),
        ["60"] = new(Close, High, Extra: Extra.Bare),
        ["61"] = new(Swept, Curtain, ToChin, Bob),
        ["62"] = new(Full, Straight, ToChest, Down, Extra: Extra.Band),
        ["63"] = new(Neat, Wave, Strand, Extra: Extra.Ponytail | Extra.Band),
        ["64"] = new(Quiff, SideLeft, Short, IsShaved: true),
        ["65"] = new(Full, SideRight, OverEars, Nape),
        ["66"] = new(Crest, "36,-120 20,-104 0,-100 -20,-104 -36,-120", "", Curls: 13, IsShaved: true),
        ["67"] = new(Neat, High),
        ["68"] = new(Full, Widow, ToShoulder, Mid),
    };

    /// <param name="isUnderHat">Whether to leave out hair that a hat would press down.</param>
    public static void DrawBack(Brush brush, string id, bool isUnderHat)
    {
        var style = Styles.GetValueOrDefault(id, Styles["33"]);
        var shade = brush.Hair.Shade(1.3f);
        bool hasLocks = style.Extra.HasFlag(Extra.Locks);
        if (style.Back is { } back && !hasLocks) brush.Fill(Curl(Shapes.Even(back), style), shade);
        // Buns and ponytail sit where a hat would be, so they are left out under one. The two
        // tails further down are kept in a lower form instead.
        if (style.Extra.HasFlag(Extra.Bun) && !isUnderHat) Ball(0, -178, 46);
        if (style.Extra.HasFlag(Extra.TwoBuns) && !isUnderHat) brush.Both(() => Ball(84, -142, 40));
        if (style.Extra.HasFlag(Extra.Ponytail) && !isUnderHat)
        {
            brush.Solid(Shapes.Closed("30,-150 84,-186 140,-160 168,-80 160,20 128,96! 130,10 118,-70 80,-110"),
                brush.Hair.Shade(0.6f), 12);
        }
        if (style.Extra.HasFlag(Extra.TwoTails))
        {
            string tail = isUnderHat ? "90,0 116,12 142,60 154,124 134,196! 120,130 100,70"
                : "92,-74 130,-110 172,-80 178,10 150,96! 138,30 112,-20";
            brush.Both(() => brush.Solid(Shapes.Closed(tail), brush.Hair.Shade(0.4f), 10));
        }
        if (hasLocks)
        {
            float end = style.Back == null ? 150 : 236;
            // Eleven strands, 22 apart at the top and 27 at the tips, so a width of 28 leaves no
            // gaps between neighbours. The outermost end 40 higher than the middle one. Comparing
            // the remainder with 0 also alternates the colours for negative i, where it is 0 or
            // -1.
            for (int i = -5; i <= 5; i++)
                Lock(i * 22, -60, i * 27, end - Math.Abs(i) * 8, 28, i % 2 == 0 ? shade : brush.Hair.Shade(0.85f));
        }

        void Ball(float x, float y, float size)
        {
            brush.Solid(Shapes.Circle(x, y, size), brush.Hair, 10);
            brush.Stroke(Shapes.Line("-22,-8 -6,-24 16,-22").Moved(x, y, size / 44), brush.Hair.Light(0.16f), 6);
        }

        void Lock(float x, float y, float toX, float toY, float width, SKColor color) =>
            brush.Stroke(Shapes.Line($"{x},{y} {(x + toX) / 2 + 4},{(y + toY) / 2} {toX},{toY}"), color, width);
    }

    public static void DrawFront(Brush brush, string id)
    {
        var style = FindFront(brush, id);
        if (style.IsShaved) DrawStubble(brush);
        // Has to come before the return for bare heads, or the ring of hair in styles 44 and 57
        // would be lost.
        if (style.Extra.HasFlag(Extra.Wreath)) DrawWreath(brush, style);
        if (style.Extra.HasFlag(Extra.Bare))
        {
            brush.Stroke(Shapes.Line("-52,-104 -30,-120 -6,-124"), Brush.White.WithAlpha(120), 8);
            return;
        }
        var hair = OutlineOf(style);
        // Transform changes a path in place, so the shadow needs its own copy; hair itself is
        // still filled and used as a clip below. Clipping the shadow to the head keeps it on the
        // skin.
        using var shadow = new SKPath(hair);
        shadow.Transform(SKMatrix.CreateTranslation(-3, 9));
        brush.Inside(brush.Head, () => brush.Fill(shadow, brush.Skin.Shade(0.9f)));
        brush.Solid(hair, brush.Hair, 11);
        brush.Inside(hair, () => DrawShine(brush, style));
        // FindFront has already put Short in place of wider sides, so with earrings the hanging
        // locks are left out unless the style has Strand or no sides.
        if (style.Extra.HasFlag(Extra.Locks)) DrawLocks(brush, isBehindEars: style.Sides == Short && WearsEarrings(brush));
        if (style.Extra.HasFlag(Extra.TwoBraids)) brush.Both(() => DrawBraid(brush, 104, 20));
        if (style.Extra.HasFlag(Extra.Braid)) DrawBraid(brush, 98, -4);
        if (style.Extra.HasFlag(Extra.Band))
        {
            brush.Inside(hair, () =>
                brush.Stroke(Shapes.Line("-130,-60 -86,-122 0,-146 86,-122 130,-60"), new SKColor(0xFFE8625A), 15));
        }
    }

    /// <summary>Returns the outline of the head with its hair, for headbands.</summary>
    public static SKPath OutlineWithHead(Brush brush, string id)
    {
        // DrawFront paints no outline for a bare style, so adding it here would let a headband
        // stick out beyond the head.
        var style = FindFront(brush, id);
        return style.Extra.HasFlag(Extra.Bare) ? brush.Head : brush.Head.Op(OutlineOf(style), SKPathOp.Union);
    }

    /// <summary>
    /// Returns the style of the hair in front. With earrings, hair that would cover the ears is put behind them.
    /// </summary>
    static Style FindFront(Brush brush, string id)
    {
        var style = Styles.GetValueOrDefault(id, Styles["33"]);
        // The with expression makes a changed copy, so the shared entry in Styles keeps its own
        // sides. Style 3, for example, turns from ToChin to Short. Empty sides stay empty: the
        // comb of style 23 ends high on the head, and Short would drag its outline down to the
        // ears.
        return WearsEarrings(brush) && style.Sides is not ("" or Strand) ? style with { Sides = Short } : style;
    }

    static bool WearsEarrings(Brush brush) => brush.Avatar.GetComponent(AvatarTypes.EARRINGS).IsActived;

    static SKPath OutlineOf(Style style)
    {
        // Mirrors the right side by putting a minus before each point, which works because the x
        // values in Sides are written without a sign. The order is reversed so that the loop runs
        // on from the left end of the hairline to the start of the crown: "104,-8! 95,-14!"
        // becomes "-95,-14! -104,-8!". RemoveEmptyEntries matters for empty sides, where Split
        // would otherwise yield one empty point and leave a lone minus in the outline.
        string left = string.Join(' ', style.Sides.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse()
            .Select(point => "-" + point));
        return Curl(Shapes.Closed($"{style.Crown} {style.Sides} {style.Hairline} {left}"), style);
    }

    static SKPath Curl(SKPath shape, Style style) => style.Curls > 0 ? shape.Curly(style.Curls) : shape;

    static void DrawShine(Brush brush, Style style)
    {
        var light = brush.Hair.Light(0.14f);
        if (style.Curls > 0)
        {
            // Sixteen curls in four rows of four, with odd rows shifted by 22, about half the
            // column step of 46. For i = 5, row 1 and column 1 give x = -41.4 + 22 = -19.4 and y =
            // -144. The clip in DrawFront removes curls that miss the hair.
            for (int i = 0; i < 16; i++)
            {
                float x = (i % 4 - 1.9f) * 46 + i / 4 % 2 * 22, y = -178 + i / 4 * 34;
                // The lower limit keeps the curls from getting too small: Curls 7 would give a
                // scale of 0.5 and is raised to 0.7.
                brush.Stroke(Shapes.Line("-9,4 -4,-6 6,-6 9,2").Moved(x, y, Math.Max(0.7f, style.Curls / 14)), light, 4.5f);
            }
            return;
        }
        brush.Stroke(Shapes.Line("-88,-92 -68,-124 -30,-144"), light, 9);
        brush.Stroke(Shapes.Line("-12,-149 4,-150"), light, 9);
        brush.Stroke(Shapes.Line("98,-30 86,-86 52,-122"), brush.Hair.Shade(0.5f), 4);
        brush.Both(() => brush.Stroke(Shapes.Line("112,60 116,120 108,190"), brush.Hair.Shade(0.7f), 4));
    }

    /// <summary>
    /// Big is wider than the head and gets cut off by it, so the points after it, the hairline, are
    /// what shapes the stubble.
    /// </summary>
    static void DrawStubble(Brush brush) => brush.Inside(brush.Head, () => brush.Fill(
        Shapes.Closed($"{Big} 104,6! 96,6! 94,-40 82,-96 0,-116 -82,-96 -94,-40 -96,6! -104,6!"),
            brush.Skin.Mix(brush.Hair, 0.5f)));

    static void DrawWreath(Brush brush, Style style) => brush.Both(() =>
        brush.Solid(Curl(Shapes.Closed("80,-98 100,-90 113,-48 112,-6 98,4! 93,-24 89,-58"), style), brush.Hair, 8));

    static void DrawLocks(Brush brush, bool isBehindEars)
    {
        // Locks that hang from the crown on both sides.
        if (!isBehindEars)
        {
            brush.Both(() =>
            {
                // Counts down so that the innermost lock, i = 0, is painted last and lies on top.
                // It also hangs lowest, to 128 against 100 for i = 2.
                for (int i = 2; i >= 0; i--)
                {
                    float x = i * 13;
                    var line = Shapes.Line(
                        $"{38 + x},{-136 + x} {92 + x},{-72 + i * 6} {101 + x},30 {102 + x * 1.2f},{128 - i * 14}");
                    // Stroking the same line twice, 21 wide and then 16, leaves a rim of 2.5 on
                    // either side that separates the locks.
                    brush.Stroke(line, brush.Hair.Shade(0.8f), 21);
                    brush.Stroke(line, i % 2 == 0 ? brush.Hair : brush.Hair.Light(0.08f), 16);
                }
            });
        }
        // Nine short locks fan out from the crown. The middle one ends at y -108 and the outer
        // ones at -60, so the tips curve down towards the sides.
        for (int i = -4; i <= 4; i++)
        {
            float x = i * 21;
            var line = Shapes.Line($"{x * 0.4f},-150 {x},-128 {x * 1.15f},{-108 + Math.Abs(i) * 12}");
            brush.Stroke(line, brush.Hair.Shade(0.8f), 21);
            brush.Stroke(line, i % 2 == 0 ? brush.Hair : brush.Hair.Light(0.08f), 16);
        }
    }

    static void DrawBraid(Brush brush, float x, float y)
    {
        // The ovals are 36 high but 26 apart, so they overlap without gaps. The last is centred at
        // (x + 18, y + 156); the tie and the tuft below are placed for exactly seven, so a change
        // in the count must move them too.
        for (int i = 0; i < 7; i++)
            brush.Solid(Shapes.Oval(x + i * 3, y + i * 26, 19 - i, 18), i % 2 == 0 ? brush.Hair : brush.Hair.Light(0.07f), 6);
        brush.Fill(Shapes.Box(x + 21, y + 176, 20, 11, 4), new SKColor(0xFFE8625A));
        brush.Fill(Shapes.Closed("-9,0 9,0 14,22 0,30 -14,22").Moved(x + 22, y + 182), brush.Hair);
    }
}
