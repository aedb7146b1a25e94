/*
 * Turns a garment id into a neckline, a pattern and a detail, and paints them over a torso that
 * depends on the avatar's sex. Draw cuts the neckline, and the arms if sleeveless, out of the
 * torso, fills the rest, and then paints pattern, sleeve lines and neck band clipped to that
 * shape. The detail comes last and without the clip, so collars and rolls can cover the neckline.
 * The garment's own colour is read from the brush, which must be set beforehand, and the second
 * colour is derived from it by Contrast. Torso, Contrast and DrawCollar can also be used on their
 * own.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

/// <summary>Paints shirts, dresses and pullovers: the torso without the neckline, and a pattern.</summary>
static class Clothes
{
    /// <summary>
    /// Right halves of the areas cut from the torso. They start above its top edge at y 150, so no
    /// sliver remains at the throat. Heart and Bare run out to x 220, past the widest torso at 198,
    /// and so remove the shoulders as well. High ends at y 40, above the torso, and cuts nothing
    /// away.
    /// </summary>
    const string
        Round = "0,130 48,136 60,158 34,180 0,187",
        Wide = "0,130 66,136 82,164 48,196 0,206",
        Vee = "0,130! 56,138! 58,160 30,196 0,226!",
        Deep = "0,130! 74,138! 78,166 40,222 0,250!",
        Slit = "0,130! 52,138! 54,160 0,194!",
        Square = "0,130! 70,130! 68,196! 0,202!",
        Heart = "0,130! 220,130! 220,214! 150,214 96,216! 76,196 40,198 0,222!",
        Bare = "0,130! 220,130! 220,216! 110,212 0,206",
        High = "0,30! 30,30! 30,40!";

    /// <summary>
    /// A garment given only a neckline gets a plain surface with a hem, so a bare edge has to be
    /// asked for with Detail.None.
    /// </summary>
    sealed record Garment(string Neck, Pattern Pattern = Pattern.Plain, Detail Detail = Detail.Hem, bool IsSleeveless = false);

    /// <summary>
    /// Plain has no case in DrawPattern and so paints nothing. It also decides the colour of the
    /// neck band in Draw.
    /// </summary>
    enum Pattern
    {
        Plain,
        Hoops,
        ThinHoops,
        Stripes,
        Pinstripes,
        Sash,
        Halves,
        Quarters,
        Chest,
        Chevron,
        Cross,
        Dots,
        Checks,
        Yoke,
        Flowers,
        Diamonds,
        Centre,
    }

    /// <summary>
    /// Hem exists only as the neck band painted in Draw. Crest, Star, HeartSign, Ball and Pocket
    /// get that band and also their own drawing in DrawDetail. The remaining values other than None
    /// get only the drawing.
    /// </summary>
    enum Detail
    {
        None,
        Hem,
        Collar,
        Polo,
        Roll,
        Star,
        HeartSign,
        Ball,
        Pocket,
        Laces,
        Crest,
        Ruffle,
    }

    /// <summary>
    /// The ids have a gap from 57 to 60; such an id paints no garment at all, since Draw returns
    /// when the lookup fails.
    /// </summary>
    static readonly Dictionary<string, Garment> Styles = new()
    {
        ["1"] = new(Round),
        ["2"] = new(Vee),
        ["3"] = new(Slit, Detail: Detail.Polo),
        ["4"] = new(High, Detail: Detail.Roll),
        ["5"] = new(Round, Pattern.Hoops),
        ["6"] = new(Slit, Pattern.Plain, Detail.Collar),
        ["7"] = new(Round, Detail: Detail.Star),
        ["8"] = new(Wide, IsSleeveless: true),
        ["9"] = new(Slit, Pattern.Checks, Detail.Collar),
        ["10"] = new(Round, Pattern.Yoke),
        ["11"] = new(Vee, Pattern.Diamonds),
        ["12"] = new(Slit, Pattern.Pinstripes, Detail.Collar),
        ["13"] = new(High, Pattern.ThinHoops, Detail.Roll),
        ["14"] = new(Round, Pattern.ThinHoops, Detail.Pocket),
        ["15"] = new(Wide),
        ["16"] = new(Vee),
        ["17"] = new(Square, Detail: Detail.Hem),
        ["18"] = new(Round, Detail: Detail.HeartSign),
        ["19"] = new(Heart, Detail: Detail.None),
        ["20"] = new(Deep, Pattern.Dots),
        ["21"] = new(Bare, Detail: Detail.Ruffle),
        ["22"] = new(High, Detail: Detail.Roll),
        ["23"] = new(Slit, Detail: Detail.Collar),
        ["24"] = new(Wide, Pattern.ThinHoops),
        ["25"] = new(Square, Pattern.Flowers, IsSleeveless: true),
        ["26"] = new(Wide, IsSleeveless: true),
        ["27"] = new(Bare, Pattern.Hoops, Detail.None),
        ["28"] = new(Deep, Detail: Detail.Laces),
        ["29"] = new(Heart, Pattern.Dots, Detail.None),
        ["30"] = new(Vee, Pattern.Stripes, Detail.Crest),
        ["31"] = new(Round, Pattern.Sash, Detail.Crest),
        ["32"] = new(Round, Pattern.Halves, Detail.Crest),
        ["33"] = new(Slit, Pattern.Hoops, Detail.Polo),
        ["34"] = new(Vee, Pattern.Chevron, Detail.Hem),
        ["35"] = new(Round, Pattern.Quarters, Detail.Crest),
        ["36"] = new(Round, Pattern.Cross, Detail.Hem),
        ["37"] = new(Vee, Pattern.Chest, Detail.Crest),
        ["38"] = new(Slit, Pattern.Centre, Detail.Polo),
        ["39"] = new(Round, Pattern.Pinstripes, Detail.Ball),
        ["40"] = new(Vee, Pattern.Diamonds),
        ["41"] = new(High, Pattern.Hoops, Detail.Roll),
        ["42"] = new(Deep, Pattern.Flowers),
        ["43"] = new(Vee, Pattern.Stripes, Detail.Crest),
        ["44"] = new(Wide, Pattern.Sash, Detail.Crest),
        ["45"] = new(Wide, Pattern.Halves, Detail.Crest),
        ["46"] = new(Slit, Pattern.Hoops, Detail.Polo),
        ["47"] = new(Vee, Pattern.Chevron, Detail.Hem),
        ["48"] = new(Wide, Pattern.Quarters, Detail.Crest),
        ["49"] = new(Wide, Pattern.Cross, Detail.Hem),
        ["50"] = new(Vee, Pattern.Chest, Detail.Crest),
        ["51"] = new(Slit, Pattern.Centre, Detail.Polo),
        ["52"] = new(Wide, Pattern.Pinstripes, Detail.Ball),
        ["53"] = new(Vee, IsSleeveless: true),
        ["54"] = new(Slit, Detail: Detail.Polo),
        ["55"] = new(Square, Pattern.Dots, Detail.Ruffle),
        ["56"] = new(Heart, Pattern.Flowers, Detail.Ruffle),
        ["61"] = new(Round, Pattern.Yoke),
        ["62"] = new(Round, Pattern.Chest, Detail.Hem),
    };

    /// <summary>
    /// Both outlines end at y 345, which the pattern loops use as their limit. At that height the
    /// half width is 162 for women and 198 for men, so a wider torso would also need wider
    /// patterns.
    /// </summary>
    public static SKPath Torso(Brush brush) => Shapes.Even(brush.IsWoman
        ? "0,150 36,152! 50,172 96,188 134,208 154,250 162,345! 0,345!"
        : "0,150 46,152! 64,172 124,188 170,214 190,262 198,345! 0,345!");

    /// <param name="isUnderJacket">Whether to leave out details that a jacket would partly cover.</param>
    public static void Draw(Brush brush, string id, bool isUnderJacket)
    {
        if (!Styles.TryGetValue(id, out var garment)) return;
        var neck = Shapes.Even(garment.Neck);
        var shape = Torso(brush).Without(neck);
        // The arm area runs from its inner edge out to x 260, beyond the torso, so everything
        // outside that edge disappears. At the bottom a woman's torso shrinks from 162 to 122 on
        // each side, a man's from 198 to 156.
        if (garment.IsSleeveless)
        {
            var arm = Shapes.Closed(brush.IsWoman
                ? "72,120! 74,186 84,226 112,258 122,345! 260,345! 260,120!"
                : "92,120! 94,186 108,236 146,268 156,345! 260,345! 260,120!");
            shape = shape.Without(arm).Without(arm.Mirrored());
        }
        // Taken from the garment's colour, so patterns and signs stay visible whatever colour the
        // avatar wears.
        var other = Contrast(brush.Color);
        brush.Solid(shape, brush.Color, 12);
        brush.Inside(shape, () =>
        {
            // The pattern goes first, so that the sleeve lines and the neck band lie on top of it.
            // The clip to the shape lets it use areas larger than the torso.
            DrawPattern(brush, garment.Pattern, other);
            // Sleeves.
            brush.Both(() =>
                brush.Stroke(Shapes.Line(brush.IsWoman ? "112,262 116,300 120,345" : "142,268 146,300 150,345"),
                    brush.Color.Shade(1.5f).WithAlpha(150), 5));
            // The stroke is centred on the edge of the neckline, and the neckline is not part of
            // the clip. So only the outer half of the 13 shows, a band about 6.5 wide. On a
            // patterned garment it takes the contrast colour.
            if (garment.Detail is Detail.Hem or Detail.Crest or Detail.Star or Detail.HeartSign or Detail.Ball or Detail.Pocket)
                brush.Stroke(neck, garment.Pattern == Pattern.Plain ? brush.Color.Shade(0.9f) : other, 13);
        });
        // Crest and pocket sit to the side of the chest, near x 62 to 66, where a jacket would cut
        // through them. Their neck band is still painted above.
        if (!isUnderJacket || garment.Detail is not (Detail.Crest or Detail.Pocket)) DrawDetail(brush, garment.Detail, other);
    }

    /// <summary>Returns a colour that is clearly visible on this one.</summary>
    public static SKColor Contrast(SKColor color) =>
        color.Brightness() > 0.6f ? color.Shade(2.6f) : color.Mix(Brush.White, 0.84f);

    /// <summary>
    /// Uses only the colour passed in, not the brush's own. The flap is described for the right
    /// side and painted twice.
    /// </summary>
    public static void DrawCollar(Brush brush, SKColor color)
    {
        var flap = Shapes.Closed("4,178! 46,144! 66,158! 52,214! 6,186!");
        brush.Both(() =>
        {
            brush.Fill(flap, color);
            // Only the outer and lower edges get a line; the edge towards the throat stays open.
            brush.Stroke(Shapes.Line("66,158! 52,214! 6,186!"), color.Shade(0.9f), 3.5f);
        });
    }

    /// <summary>
    /// Relies on the caller's clip to the garment, since most shapes here reach past the torso.
    /// </summary>
    static void DrawPattern(Brush brush, Pattern pattern, SKColor other)
    {
        switch (pattern)
        {
            case Pattern.Hoops:
                // Gives hoops at 206, 262 and 318; the next step, 374, lies below the torso.
                for (int y = 206; y < 345; y += 56) brush.Fill(Shapes.Box(0, y, 400, 27), other);
                break;
            case Pattern.ThinHoops:
                // Six thin hoops, from 190 to 320 in steps of 26.
                for (int y = 190; y < 345; y += 26) brush.Fill(Shapes.Box(0, y, 400, 9), other);
                break;
            case Pattern.Stripes:
                for (int x = -180; x <= 180; x += 60) brush.Fill(Shapes.Box(x, 245, 30, 220), other);
                break;
            case Pattern.Pinstripes:
                for (int x = -192; x <= 192; x += 24) brush.Fill(Shapes.Box(x, 245, 4, 220), other);
                break;
            case Pattern.Sash:
                brush.Fill(Shapes.Closed("-130,150! -70,150! 130,345! 50,345!"), other);
                break;
            case Pattern.Halves:
                brush.Fill(Shapes.Box(100, 245, 200, 220), other);
                break;
            case Pattern.Quarters:
                brush.Fill(Shapes.Box(100, 200, 200, 110), other);
                brush.Fill(Shapes.Box(-100, 310, 200, 110), other);
                break;
            case Pattern.Chest:
                brush.Fill(Shapes.Box(0, 262, 400, 44), other);
                break;
            case Pattern.Chevron:
                brush.Stroke(Shapes.Line("-200,190! 0,290! 200,190!"), other, 26);
                break;
            case Pattern.Cross:
                brush.Fill(Shapes.Box(0, 245, 36, 220), other);
                brush.Fill(Shapes.Box(0, 262, 400, 36), other);
                break;
            case Pattern.Centre:
                brush.Fill(Shapes.Box(0, 245, 74, 220), other);
                break;
            case Pattern.Yoke:
                brush.Fill(Shapes.Even("0,130! 210,130! 210,262! 120,262! 100,190! 60,160! 0,160!"), other);
                break;
            case Pattern.Dots:
                ForEachPlace(38, (x, y) => brush.Fill(Shapes.Circle(x, y, 7), other));
                break;
            case Pattern.Flowers:
                ForEachPlace(52, (x, y) => brush.Flower(x, y, 14, other, new SKColor(0xFFF2BE3A)));
                break;
            case Pattern.Diamonds:
                ForEachPlace(62, (x, y) =>
                    brush.Fill(Shapes.Closed("0,-26! 17,0! 0,26! -17,0!").Moved(x, y), other.WithAlpha(210)));
                break;
            case Pattern.Checks:
                // The bands are see-through, so the squares where the upright and level ones cross
                // come out stronger, which makes the check.
                for (int x = -180; x <= 180; x += 40) brush.Fill(Shapes.Box(x, 245, 16, 220), other.WithAlpha(110));
                for (int y = 170; y < 345; y += 40) brush.Fill(Shapes.Box(0, y, 400, 16), other.WithAlpha(110));
                break;
        }
    }

    /// <summary>
    /// Places a motif in staggered rows across the torso. Rows are 0.8 steps apart and odd rows
    /// shift by half a step. With step 38 the rows are 30.4 apart and seven fit below the limit of
    /// 190, the last at y 358.4; with step 62 only four fit. Each row has eleven places, so a
    /// smaller step also narrows the row: 38 reaches from -190 to 190 in even rows.
    /// </summary>
    static void ForEachPlace(int step, Action<float, float> draw)
    {
        for (int row = 0; row * step * 0.8f < 190; row++)
            for (int column = -5; column <= 5; column++) draw((column + row % 2 * 0.5f) * step, 176 + row * step * 0.8f);
    }

    /// <summary>
    /// Runs outside the garment's clip, so a detail may cover skin and neckline. None and Hem have
    /// no case and add nothing.
    /// </summary>
    static void DrawDetail(Brush brush, Detail detail, SKColor other)
    {
        switch (detail)
        {
            case Detail.Collar:
                DrawCollar(brush, brush.Color.Light(0.16f));
                DrawButtons(brush, other, 226);
                break;
            case Detail.Polo:
                DrawCollar(brush, other);
                DrawButtons(brush, other, 204, 2);
                break;
            case Detail.Roll:
                // The roll starts at y 112, above the torso, to cover the throat. It follows the
                // sex because the torso's neck is narrower for women.
                var roll = Shapes.Even(brush.IsWoman ? "0,112 40,108 44,136 50,166 0,176" : "0,112 50,108 54,136 62,166 0,178");
                brush.Solid(roll, brush.Color.Light(0.08f), 10);
                // The fold line is drawn wider than the roll and cut at its edge by the clip.
                brush.Inside(roll, () => brush.Stroke(Shapes.Line("-70,134 0,146 70,134"), brush.Color.Shade(1.2f), 4));
                break;
            case Detail.Star:
                brush.Fill(Shapes.Star(0, 262, 34), other);
                break;
            case Detail.HeartSign:
                brush.Fill(Shapes.Heart(0, 262, 30), other);
                break;
            case Detail.Ball:
                // The white disc has to follow the dark one, which would otherwise hide it.
                brush.Fill(Shapes.Circle(0, 264, 32), Brush.Ink);
                brush.Fill(Shapes.Circle(0, 264, 15), Brush.White);
                break;
            case Detail.Pocket:
                brush.Fill(Shapes.Closed("-20,0! 20,0! 20,30! 0,42! -20,30!").Moved(66, 232), brush.Color.Shade(0.8f));
                break;
            case Detail.Crest:
                brush.Fill(Shapes.Closed("-15,-16! 15,-16! 14,4 0,20! -14,4").Moved(62, 234), new SKColor(0xFFF2BE3A));
                brush.Fill(Shapes.Star(62, 232, 9), Brush.Ink);
                break;
            case Detail.Laces:
                for (int i = 0; i < 3; i++)
                {
                    // Each crossing is narrower and lower than the last, as the neckline tapers:
                    // half widths 34, 23 and 12 at y 196, 213 and 230. The first lace runs from
                    // -34,196 to 26,211, and its partner mirrors it.
                    float half = 34 - i * 11, y = 196 + i * 17;
                    brush.Stroke(Shapes.Line($"{-half},{y} {half - 8},{y + 15}"), other, 4);
                    brush.Stroke(Shapes.Line($"{half},{y} {8 - half},{y + 15}"), other, 4);
                }
                break;
            case Detail.Ruffle:
                // Thirteen overlapping circles from x -117 to 117. Odd ones sit 3 higher and are
                // darker; Abs is needed because i % 2 is -1 for negative odd numbers.
                for (int i = -6; i <= 6; i++)
                    brush.Fill(Shapes.Circle(i * 19.5f, 216 - Math.Abs(i % 2) * 3, 15), i % 2 == 0 ? other : other.Shade(0.4f));
                break;
        }
    }

    /// <summary>
    /// Buttons go downwards from y in steps of 30, so a polo's two lie at 204 and 234.
    /// </summary>
    static void DrawButtons(Brush brush, SKColor color, float y, int count = 5)
    {
        for (int i = 0; i < count; i++) brush.Fill(Shapes.Circle(0, y + i * 30, 5), color);
    }
}
