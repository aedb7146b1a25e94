/*
 * Paints both eyes from a style id. The public Draw moves and mirrors the canvas for each side, so
 * that the private Draw can describe a single eye with its outer corner at positive x. Simple
 * kinds, such as dots, stars or closed eyes, are painted and finished at once. The others are
 * built up from eyeball, iris, pupil, highlight and lid, all clipped to the eyeball, and then get
 * an unclipped lid line with lashes along it.
 */
using SkiaSharp;

namespace Zorvanta.Game.Avatars;

static class Eyes
{
    const float Apart = 45, Size = 1.1f;

    static readonly SKColor Gold = new(0xFFFFC83D), Rose = new(0xFFE8455A);

    /// <param name="Tilt">How much higher the outer corner is.</param>
    /// <param name="Lid">How much of the eye the upper lid covers.</param>
    sealed record Eye(float Width, float Height, float Tilt = 0, float Lid = 0, int Lashes = 0, float Iris = 14,
        EyeKind Kind = EyeKind.Open);

    /// <summary>
    /// Open, Cat and Ring share the full drawing and differ only in the pupil. The other kinds
    /// return early and ignore Width and Height, which is why their styles have 0 there.
    /// </summary>
    enum EyeKind
    {
        Open,
        Dot,
        Smiling,
        Closed,
        Cat,
        Star,
        Heart,
        Cross,
        Ring,
    }

    /// <summary>
    /// Entry 8 is the fallback for unknown ids and is looked up on every call, so it must not be
    /// removed.
    /// </summary>
    static readonly Dictionary<string, Eye> Styles = new()
    {
        ["1"] = new(46, 34, 3),
        ["2"] = new(42, 40, Iris: 15),
        ["3"] = new(48, 28, 5, 0.15f),
        ["4"] = new(44, 34, -5, 0.2f),
        ["5"] = new(44, 32, 2, 0.14f),
        ["6"] = new(50, 36, 8, Lashes: 3, Iris: 15),
        ["7"] = new(46, 42, 2, Lashes: 4, Iris: 17),
        ["8"] = new(42, 38, 0, Iris: 14.5f),
        ["9"] = new(46, 38, 4, Lashes: 2, Iris: 15),
        ["10"] = new(40, 30, 0, 0.1f, Iris: 12),
        ["11"] = new(50, 44, 0, Iris: 13),
        ["12"] = new(50, 26, 5, Iris: 13),
        ["13"] = new(46, 36, -3, 0.38f),
        ["14"] = new(0, 0, Kind: EyeKind.Dot, Iris: 11),
        ["15"] = new(50, 26, 4, 0.05f, Iris: 12),
        ["16"] = new(50, 32, 6, 0.08f, Lashes: 2),
        ["17"] = new(44, 46, 0, Iris: 19),
        ["18"] = new(0, 0, Kind: EyeKind.Smiling),
        ["19"] = new(48, 32, 9, 0.25f),
        ["20"] = new(46, 34, -4, 0.22f, Lashes: 3),
        ["21"] = new(38, 38, 0, Iris: 9),
        ["22"] = new(44, 34, -8),
        ["23"] = new(50, 40, 5, 0.45f, Iris: 16),
        ["24"] = new(0, 0, Kind: EyeKind.Closed),
        ["25"] = new(48, 36, 10, 0, Kind: EyeKind.Cat),
        ["26"] = new(0, 0, Kind: EyeKind.Star),
        ["27"] = new(54, 48, 0, Iris: 20),
        ["28"] = new(46, 22, -4, Iris: 12),
        ["29"] = new(44, 44, 0, 0.5f, Iris: 15),
        ["30"] = new(0, 0, Kind: EyeKind.Heart),
        ["31"] = new(40, 26, 2, Iris: 12),
        ["32"] = new(0, 0, Kind: EyeKind.Cross),
        ["33"] = new(46, 46, 0, Kind: EyeKind.Ring),
        ["34"] = new(48, 40, 6, 0.08f, Iris: 16),
        ["35"] = new(42, 30, -6, 0.3f, Iris: 12),
        ["36"] = new(52, 34, 8, 0.1f, Lashes: 3, Iris: 15),
        ["37"] = new(0, 0, Lashes: 3, Kind: EyeKind.Closed),
        ["38"] = new(0, 0, Kind: EyeKind.Dot, Iris: 15),
        ["39"] = new(50, 46, 4, Lashes: 5, Iris: 20),
    };

    public static void Draw(Brush brush, string id, float apart)
    {
        var eye = Styles.GetValueOrDefault(id, Styles["8"]);
        for (int side = -1; side <= 1; side += 2)
        {
            brush.Canvas.Save();
            brush.Canvas.Translate(side * (Apart + apart), 0);
            // A negative x scale mirrors the left eye. Whatever must not be mirrored has to undo
            // this with side.
            brush.Canvas.Scale(side * Size, Size);
            Draw(brush, eye, side);
            brush.Canvas.Restore();
        }
    }

    static void Draw(Brush brush, Eye eye, int side)
    {
        switch (eye.Kind)
        {
            case EyeKind.Dot:
                brush.Fill(Shapes.Oval(0, 0, eye.Iris * 0.85f, eye.Iris), Brush.Ink);
                // Multiplying by -side cancels the mirroring, so the highlight is on the viewer's
                // left in both eyes, matching light from the top left.
                brush.Fill(Shapes.Circle(-side * 3, -eye.Iris * 0.4f, eye.Iris * 0.28f), Brush.White);
                return;
            case EyeKind.Smiling:
                brush.Stroke(Shapes.Line("-18,7 -9,-7 9,-7 18,7"), Brush.Ink, 7);
                return;
            case EyeKind.Closed:
                var closed = Shapes.Line("-18,-3 -9,7 9,7 18,-3");
                brush.Stroke(closed, Brush.Ink, 6);
                // Uses the same path as the stroke, so the lashes start exactly on the closed lid.
                DrawLashes(brush, closed, eye.Lashes, hang: true);
                return;
            case EyeKind.Star:
                brush.Fill(Shapes.Star(0, 0, 24, depth: 0.5f), Gold);
                return;
            case EyeKind.Heart:
                brush.Fill(Shapes.Heart(0, 2, 22), Rose);
                return;
            case EyeKind.Cross:
                brush.Stroke(Shapes.Line("-13,-13! 13,13!"), Brush.Ink, 7);
                brush.Stroke(Shapes.Line("13,-13! -13,13!"), Brush.Ink, 7);
                return;
        }
        // The outline starts at the inner corner, passes over the top to the outer corner and
        // returns below. Style 1 gives w 23 and h 17, with the outer corner at 23,-3 because Tilt
        // raises it.
        float w = eye.Width / 2, h = eye.Height / 2;
        var ball = Shapes.Closed($"{-w},3 {-w * 0.62f},{-h * 0.78f} 0,{-h} {w * 0.68f},{-h * 0.7f - eye.Tilt * 0.6f} "
            + $"{w},{-eye.Tilt} {w * 0.6f},{h * 0.8f - eye.Tilt * 0.4f} 0,{h} {-w * 0.66f},{h * 0.78f}");
        // The y coordinate of the lid's edge, measured down from the top of the eye. Style 13 with
        // height 36 and Lid 0.38 gives -18 + 13.68 = -4.32. Once the lid comes down by more than
        // 4, the iris is moved down to 3 instead of up to -1.5.
        float lid = -h + eye.Lid * eye.Height;
        float iris = Math.Min(eye.Iris * 1.14f, h + 3);
        // A part of the iris is always covered by the lid. Otherwise the eyes would stare.
        float look = lid > -h + 4 ? 3 : -1.5f;
        brush.Fill(ball, Brush.White);
        brush.Inside(ball, () =>
        {
            brush.Fill(Shapes.Circle(0, look, iris), brush.Color.Shade(1.6f));
            // Slightly smaller and 1 lower than the disc beneath, so a darker rim remains that is
            // thickest at the top.
            brush.Fill(Shapes.Circle(0, look + 1, iris * 0.84f), brush.Color);
            if (eye.Kind == EyeKind.Cat) brush.Fill(Shapes.Oval(0, look, 4, iris), Brush.Ink);
            else if (eye.Kind == EyeKind.Ring) brush.Stroke(Shapes.Circle(0, look, iris * 0.5f), Brush.Ink, 3);
            else brush.Fill(Shapes.Circle(0, look, iris * 0.54f), Brush.Ink);
            brush.Fill(Shapes.Circle(-side * iris * 0.36f, look - iris * 0.4f, iris * 0.28f), Brush.White);
            // The shadow of the lid, and the lid itself if it hangs down.
            brush.Fill(Shapes.Box(0, lid - 14, eye.Width + 20, 36), Brush.Ink.WithAlpha(30));
            // Comes last so that a hanging lid covers iris, pupil and highlight.
            if (eye.Lid > 0) brush.Fill(Shapes.Box(0, lid - 30, eye.Width + 20, 60), brush.Skin.Shade(0.6f));
        });
        // A lid above 0.1 gets a line along its own edge, a smaller one along the top of the
        // eyeball. Max keeps the ends of a high lid from rising with it: style 4 has its lid at
        // -10.2, but the ends are based on -5.1, so the line arches.
        var edge = eye.Lid > 0.1f
            ? Shapes.Line($"{-w + 1},{Math.Max(lid, -h * 0.3f) + 1} 0,{lid} {w + 1},{Math.Max(lid, -h * 0.3f) - eye.Tilt * 0.7f}")
            : Shapes.Line($"{-w},3 {-w * 0.62f},{-h * 0.78f} 0,{-h} {w * 0.68f},{-h * 0.7f - eye.Tilt * 0.6f} "
                + $"{w + 2},{-eye.Tilt - 1}");
        brush.Stroke(edge, Brush.Ink, eye.Lashes > 0 ? 6.5f : 5);
        DrawLashes(brush, edge, eye.Lashes);
    }

    // Draws the lashes from the outer end of the lid inwards.
    static void DrawLashes(Brush brush, SKPath lid, int count, bool hang = false)
    {
        // The lid's path must run from the inner to the outer end, because distances are measured
        // back from its end.
        using var measure = new SKPathMeasure(lid);
        for (int i = 0; i < count; i++)
        {
            // Five lashes sit at 100, 87, 74, 61 and 48 percent of the line. Without a position on
            // the path there is nothing to attach to, so drawing stops.
            if (!measure.GetPositionAndTangent(measure.Length * (1 - i * 0.13f), out var root, out var along)) return;
            // The tangent turned by a quarter: upwards for an open eye, downwards for a closed
            // one, as y grows downwards.
            var away = hang ? new SKPoint(-along.Y, along.X) : new SKPoint(along.Y, -along.X);
            float length = 11 - i;
            float lean = 0.9f - i * 0.1f;
            // Lashes lean outwards, less so and shorter towards the inside. On a level line the
            // first tip is 7.92 further out and 8.8 higher than its root.
            var tip = new SKPoint(root.X + (away.X + along.X * lean) * length * 0.8f,
                root.Y + (away.Y + along.Y * lean) * length * 0.8f);
            brush.Stroke(Shapes.Line($"{root.X},{root.Y} {tip.X},{tip.Y}"), Brush.Ink, 3.8f);
        }
    }
}
