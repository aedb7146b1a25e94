/*
 * Paints the accessory an avatar carries, chosen by its id. Two tables map ids to painting
 * actions, one for what lies behind the player and one for what lies in front; no id is in both,
 * so DrawBehind and DrawInFront called with the same id paint it at most once. Both pass the
 * brush's colour to the action, which hands its own or another colour on to the shared helpers.
 * Within an action the order of the calls is the stacking order, as later shapes cover earlier
 * ones.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

/// <summary>Paints things behind or in front of the player, such as cues, wings or balloons.</summary>
static class Things
{
    static readonly SKColor Gold = new(0xFFF2BE3A), Wood = new(0xFFB98146);

    static readonly Dictionary<string, Action<Brush, SKColor>> Behind = new()
    {
        ["1"] = (brush, color) => DrawCue(brush, color, 150, 345, 176, -240),
        ["2"] = (brush, color) =>
        {
            // The two cues are mirror images that cross, and the second lies on top.
            DrawCue(brush, color, -150, 345, 170, -230);
            DrawCue(brush, color, 150, 345, -170, -230);
        },
        ["6"] = (brush, color) => brush.Stroke(Shapes.Oval(0, -200, 78, 20), Gold.Light(0.2f), 12),
        ["9"] = (brush, color) => DrawWings(brush, color.Mix(Brush.White, 0.7f)),
        ["12"] = (brush, color) => DrawWings(brush, Brush.Ink.Mix(color, 0.5f)),
        ["13"] = (brush, color) => DrawBalloon(brush, color, 162, -150),
        ["14"] = (brush, color) =>
        {
            DrawBalloon(brush, color, -160, -170);
            DrawBalloon(brush, Clothes.Contrast(color), 160, -120);
        },
        ["15"] = (brush, color) =>
        {
            // 18 rays, 20 degrees apart, make a full circle. They overlap near the middle, where
            // their transparent colour adds up and looks denser.
            for (int i = 0; i < 18; i++)
                brush.Fill(Shapes.Closed("-10,0! 10,0! 26,-300! -26,-300!").Moved(0, -10, degrees: i * 20), color.WithAlpha(90));
        },
        ["16"] = (brush, color) => DrawMany((x, y, i) => brush.Fill(Shapes.Heart(x, y, 12 + i % 3 * 5), color)),
        ["17"] = (brush, color) => DrawMany((x, y, i) => brush.Fill(Shapes.Star(x, y, 12 + i % 3 * 6), color)),
        ["18"] = (brush, color) => DrawMany((x, y, i) => brush.Fill(
            Shapes.Box(0, 0, 9, 19, 2).Moved(x, y, degrees: i * 47), i % 3 == 0 ? color : i % 3 == 1 ? Gold : Brush.White)),
        ["22"] = (brush, color) => DrawMany((x, y, i) => brush.Solid(
            Shapes.Circle(x, y, 6 + i % 4 * 2), color.Mix(Brush.White, 0.75f), 4)),
        ["23"] = (brush, color) =>
        {
            brush.Solid(Shapes.Even("0,-230 120,-210 170,-120 178,60 196,345! 0,345!"), color, 14);
            // The same outline about 18 further in at the top and the sides, which leaves an even
            // margin around the gold line. Change both together.
            brush.Stroke(Shapes.Even("0,-212 106,-194 152,-110 160,60 178,345! 0,345!"), Gold, 6);
        },
    };

    static readonly Dictionary<string, Action<Brush, SKColor>> InFront = new()
    {
        ["3"] = (brush, color) => DrawBall(brush, color, 140, 262, 50, false),
        ["4"] = (brush, color) => DrawParrot(brush, color),
        ["5"] = (brush, color) => DrawBall(brush, Brush.Ink, -136, 262, 50, false),
        ["7"] = (brush, color) =>
        {
            // The cup is drawn around its own origin, but its handles, stem and foot have fixed
            // positions around x 138. To move the trophy, shift all of them.
            brush.Solid(Shapes.Even("0,-40! 46,-40! 42,10 0,36").Moved(138, 236), Gold, 8);
            brush.Stroke(Shapes.Line("94,204 74,216 98,248"), Gold, 8);
            brush.Stroke(Shapes.Line("182,204 202,216 178,248"), Gold, 8);
            // The stem spans y 269 to 299 and so reaches into the cup, which ends at 272, and into
            // the foot, which starts at 295.
            brush.Fill(Shapes.Box(138, 284, 14, 30), Gold.Shade(1));
            brush.Solid(Shapes.Box(138, 306, 66, 22, 5), color, 5);
        },
        ["8"] = (brush, color) => DrawCat(brush, color),
        ["10"] = (brush, color) => DrawBall(brush, color, 140, 262, 50, true),
        ["11"] = (brush, color) =>
        {
            brush.Solid(Shapes.Box(138, 262, 78, 92, 12), color, 8);
            brush.Stroke(Shapes.Line("178,238 206,244 204,280 178,288"), color.Shade(0.6f), 10);
            // Three wisps of steam at x 118, 138 and 158, starting 10 above the rim at y 216.
            for (int i = 0; i < 3; i++)
                brush.Stroke(Shapes.Line("0,0 8,-12 -2,-22 6,-36").Moved(118 + i * 20, 206), Brush.White.WithAlpha(190), 5);
        },
        ["19"] = (brush, color) =>
        {
            for (int i = -1; i <= 1; i++)
            {
                // The card is drawn above the origin, which lies near its lower edge, so turning
                // it by -22, 0 and 22 degrees spreads the cards like a hand. Later cards cover
                // earlier ones.
                var card = Shapes.Box(0, -36, 56, 80, 6).Moved(134, 300, 1, i * 22);
                brush.Solid(card, Brush.White, 4);
                // The heart on the middle card already has its final place; only the diamonds are
                // moved, to x 118 and 150, close to the middles of the turned cards.
                brush.Fill(i == 0 ? Shapes.Heart(134, 262, 15) : Shapes.Closed("0,-12! 10,0! 0,12! -10,0!")
                    .Moved(134 + i * 16, 264), color);
            }
        },
        ["20"] = (brush, color) =>
        {
            for (int i = 0; i < 4; i++)
            {
                // Two ovals 6 apart form one thick coin. The stack grows upwards by 17 a coin,
                // from the lowest on, so each coin covers part of the one below.
                brush.Solid(Shapes.Oval(140, 318 - i * 17, 44, 13)
                    .And(Shapes.Oval(140, 312 - i * 17, 44, 13)), i % 2 == 0 ? Gold : Gold.Light(0.2f), 6);
            }
        },
        ["21"] = (brush, color) =>
        {
            brush.Solid(Shapes.Box(138, 264, 54, 54, 8), color, 7);
            brush.Fill(Shapes.Circle(138, 264, 8), Brush.White);
            // Together with the larger dot in the middle, these four show a five.
            foreach (int dx in (int[])[-15, 15])
                foreach (int dy in (int[])[-15, 15]) brush.Fill(Shapes.Circle(138 + dx, 264 + dy, 6), Brush.White);
        },
        ["24"] = (brush, color) =>
        {
            brush.Stroke(Shapes.Line("138,345! 138,270!"), new SKColor(0xFF3F8A4D), 7);
            // Each petal is drawn above the origin and turned around it, 8 times 45 degrees. The
            // disc painted afterwards hides the inner ends.
            for (int i = 0; i < 8; i++) brush.Solid(Shapes.Oval(0, -30, 12, 22).Moved(138, 252, degrees: i * 45), color, 4);
            brush.Fill(Shapes.Circle(138, 252, 15), Gold);
        },
    };

    /// <summary>
    /// Also false for an id that is in neither table.
    /// </summary>
    public static bool StandsInFront(string id) => InFront.ContainsKey(id);

    public static void DrawBehind(Brush brush, string id)
    {
        // An unknown id, or one that belongs in front, paints nothing.
        if (Behind.TryGetValue(id, out var draw)) draw(brush, brush.Color);
    }

    public static void DrawInFront(Brush brush, string id)
    {
        if (InFront.TryGetValue(id, out var draw)) draw(brush, brush.Color);
    }

    /// <summary>
    /// x and y are the thick end, toX and toY the tip. All three parts lie on this one line.
    /// </summary>
    static void DrawCue(Brush brush, SKColor color, float x, float y, float toX, float toY)
    {
        brush.Stroke(Shapes.Line($"{x},{y}! {toX},{toY}!"), Wood.Light(0.3f), 13);
        // The coloured grip covers the first 55 % of the shaft and is 2 wider, so no wood shows
        // beside it. For the cue from 150,345 to 176,-240 it ends at about 164,23.
        brush.Stroke(Shapes.Line($"{x},{y}! {x + (toX - x) * 0.55f},{y + (toY - y) * 0.55f}!"), color, 15);
        // The last 3 % at the tip, painted over the wood.
        brush.Stroke(Shapes.Line($"{toX},{toY}! {toX - (toX - x) * 0.03f},{toY - (toY - y) * 0.03f}!"), new SKColor(0xFF4F8FC4),
            13);
    }

    static void DrawWings(Brush brush, SKColor color) => brush.Both(() =>
    {
        brush.Solid(Shapes.Closed("60,200 110,60 160,-60 206,-110! 212,0 200,110 176,190 110,250"), color, 10);
        // Three feather lines, each 8 further right and 32 lower than the one before.
        for (int i = 0; i < 3; i++)
            brush.Stroke(Shapes.Line("110,190 160,90 196,-20").Moved(i * 8 - 10, i * 32), color.Shade(0.7f), 5);
    });

    static void DrawBalloon(Brush brush, SKColor color, float x, float y)
    {
        // The string starts at the lowest point of the balloon, which is painted over it.
        brush.Stroke(Shapes.Line("0,54 -14,160 8,260 -4,420").Moved(x, y), Brush.Ink.WithAlpha(120), 3);
        brush.Solid(Shapes.Oval(x, y, 44, 54), color, 10);
        brush.Fill(Shapes.Oval(x - 16, y - 20, 8, 13), Brush.White.WithAlpha(150));
    }

    static void DrawMany(Action<float, float, int> draw)
    {
        // Scatters 26 things by remainders instead of random numbers, so they are in the same
        // places each time. x runs from -200 to 199 and y from -240 to 179: number 1 lands at
        // -117,-109. The number is passed on to vary size, turn or colour.
        for (int i = 0; i < 26; i++) draw(i * 83 % 400 - 200, i * 131 % 420 - 240, i);
    }

    /// <summary>
    /// size is the radius, and all details are shares of it.
    /// </summary>
    static void DrawBall(Brush brush, SKColor color, float x, float y, float size, bool isStriped)
    {
        var ball = Shapes.Circle(x, y, size);
        brush.Solid(ball, isStriped ? Brush.White : color, 10);
        // The stripe is as wide as the ball and has square ends, so it is painted inside the
        // ball's outline only.
        if (isStriped) brush.Inside(ball, () => brush.Fill(Shapes.Box(x, y, size * 2, size * 1.1f), color));
        brush.Fill(Shapes.Circle(x, y, size * 0.42f), Brush.White);
        // Two rings that touch at the ball's centre form an 8: for size 50 their radii are 5 and
        // 6, with centres 5 above and 6 below.
        brush.Stroke(Shapes.Circle(x, y - size * 0.1f, size * 0.1f)
            .And(Shapes.Circle(x, y + size * 0.12f, size * 0.12f)), Brush.Ink, 4);
        brush.Fill(Shapes.Oval(x - size * 0.4f, y - size * 0.5f, size * 0.2f, size * 0.13f), Brush.White.WithAlpha(190));
    }

    static void DrawParrot(Brush brush, SKColor color)
    {
        brush.Solid(Shapes.Closed("120,190 104,130 128,88 166,90 184,128 178,196 158,300! 138,240"), color, 10);
        brush.Fill(Shapes.Closed("150,150 184,150 182,220 160,250!"), Clothes.Contrast(color));
        brush.Solid(Shapes.Closed("112,112! 88,116 90,142! 106,136 116,134!"), Gold, 4);
        brush.Fill(Shapes.Circle(132, 116, 12), Brush.White);
        // The pupil sits 3 left of the white's centre, so the bird looks the way its beak points,
        // towards the player.
        brush.Fill(Shapes.Circle(129, 116, 6), Brush.Ink);
    }

    static void DrawCat(Brush brush, SKColor color)
    {
        brush.Solid(Shapes.Closed("98,345! 96,270 104,230! 98,194! 124,212 152,212 178,194! 172,230! 182,270 184,345!"), color,
            8);
        foreach (int x in (int[])[122, 154])
        {
            // The eyes lie 16 to either side of x 138, the middle line of the cat; nose and mouth
            // are centred on it too.
            brush.Fill(Shapes.Oval(x, 242, 9, 11), new SKColor(0xFFBFE36A));
            brush.Fill(Shapes.Oval(x, 242, 3.4f, 9), Brush.Ink);
        }
        brush.Fill(Shapes.Closed("133,256! 143,256! 138,263!"), new SKColor(0xFFFFA0AE));
        brush.Stroke(Shapes.Line("126,268 132,272 138,266 144,272 150,268"), Clothes.Contrast(color), 3.4f);
    }
}
