using System.Numerics;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Equipment;

/// <summary>The names of the painted pictures of balls, cues and tables, which any screen can show.</summary>
public static class TablePictures
{
    public const string Atlas = "billiards";

    /// <summary>Followed by the two digits of the ball's number. "ball-00" is the empty place of a missing ball.</summary>
    public const string BallPrefix = "ball-";

    /// <summary>Followed by the name of a cue design.</summary>
    public const string CuePrefix = "store-secondarydesign-";

    /// <summary>Followed by the name of a cue design. The picture shows only the thicker half of the cue.</summary>
    public const string ButtPrefix = "store-butt-";

    /// <summary>
    /// Followed by the name of a table design. The first picture shows the table alone, the second the table in its room.
    /// </summary>
    public const string TablePrefix = "store-design-", PreviewPrefix = "store-preview-";

    public const string PlayerBall1 = "french-player-ball-1", PlayerBall2 = "french-player-ball-2", RedBall = "french-ball-red";
    public const string BallShadow = "ball-shadow", CueShadow = "cue-shadow", Target = "target";
    public const string GhostBall = "ghost-ball", GhostFault = "ghost-fault";
    public const string SpinDisc = "spin-disc", SpinKnob = "spin-knob";

    /// <summary>The width of the floor around the table in its preview, in centimetres.</summary>
    public const float PreviewMargin = 30;

    const float BallSize = 64, TargetSize = 52;

    /// <summary>The name of a plain table for small drawings.</summary>
    public static string SmallTable(bool hasPockets) => hasPockets ? "small-table-pockets" : "small-table";

    public static string Ball(int number) => $"{BallPrefix}{number:00}";

    /// <summary>Creates the shadow of a ball of this size.</summary>
    public static Sprite ShadowOf(float ballSize) => new(Atlas, BallShadow)
    {
        Width = ballSize * TableMarks.ShadowSize,
        Height = ballSize * TableMarks.ShadowSize,
    };

    /// <param name="height">By default the same as the width.</param>
    public static DisplayObject Show(string name, string picture, float width, float? height = null) => new(name)
    {
        Components = { new Sprite(Atlas, picture) { Width = width, Height = height ?? width } },
    };

    /// <param name="hasPockets">Whether to paint the tables with pockets, for the pool games.</param>
    public static void AddTo(Atlas atlas, bool hasPockets)
    {
        atlas.Add(Ball(0), () => new Picture(BallSize, BallSize, PaintEmptyPlace));
        for (int number = 1; number < 16; number++) AddBall(Ball(number), BallSkin.Pool(number));
        AddBall(PlayerBall1, BallSkin.White with { Dots = null });
        AddBall(PlayerBall2, BallSkin.Yellow with { Dots = null });
        AddBall(RedBall, BallSkin.Red with { Dots = null });
        atlas.Add(SpinDisc, () => new Picture(BallSize * 4, BallSize * 4, canvas => PaintSpinDisc(canvas, BallSize * 4)));
        atlas.Add(SpinKnob, () => new Picture(BallSize / 2, BallSize / 2, canvas => PaintSpinKnob(canvas, BallSize / 2)));
        float ghost = TableMeasures.BallSize / 2;
        AddMark(BallShadow, BallSize, BallSize, canvas => TableMarks.PaintBallShadow(canvas, BallSize / 2));
        AddMark(CueShadow, CuePainter.Length, CuePainter.Thickness * TableMarks.CueShadowSize, TableMarks.PaintCueShadow);
        AddMark(Target, TargetSize, TargetSize, canvas => TableMarks.PaintTarget(canvas, TargetSize / 2 - 3));
        AddMark(GhostBall, 2 * ghost + 4, 2 * ghost + 4, canvas => TableMarks.PaintGhostBall(canvas, ghost - 1, isFault: false));
        AddMark(GhostFault, 2 * ghost + 4, 2 * ghost + 4, canvas => TableMarks.PaintGhostBall(canvas, ghost - 1, isFault: true));
        foreach (bool isForPool in (bool[])[false, true])
            atlas.Add(SmallTable(isForPool), () => PictureOf(TableDesigns.All[0], isForPool));
        foreach (var cue in CueDesigns.All)
        {
            AddCue(CuePrefix, cue, CuePainter.Length);
            AddCue(ButtPrefix, cue, CuePainter.Length / 2);
        }
        foreach (var table in TableDesigns.All)
        {
            atlas.Add(TablePrefix + table.Name, () => PictureOf(table, hasPockets));
            atlas.Add(PreviewPrefix + table.Name, () => PreviewOf(table, hasPockets));
        }

        void AddCue(string prefix, CueDesign cue, float length) => atlas.Add(
            prefix + cue.Name, () => new Picture(length, CuePainter.Thickness, canvas => CuePainter.Paint(canvas, cue)));

        void AddMark(string name, float width, float height, Action<SKCanvas> paint) => atlas.Add(name, () => new Picture(
            width, height, canvas =>
            {
                canvas.Translate(width / 2, height / 2);
                paint(canvas);
            }));

        void AddBall(string name, BallSkin skin) =>
            atlas.Add(name, () => new Picture(BallSize, BallSize, canvas => PaintBall(canvas, skin, BallSize)));
    }

    static Picture PictureOf(TableDesign design, bool hasPockets)
    {
        var area = TableShape.Outer;
        return new Picture(area.Width, area.Height, canvas =>
        {
            canvas.Translate(-area.Left, -area.Top);
            PaintTable(canvas, design, hasPockets);
        })
        {
            IsDear = true,
        };
    }

    static Picture PreviewOf(TableDesign design, bool hasPockets)
    {
        var area = SKRect.Inflate(TableShape.Outer, PreviewMargin, PreviewMargin);
        return new Picture(area.Width, area.Height, canvas =>
        {
            FloorPainter.Paint(canvas, RoomDesign.Find(GameBackgroundDesignResolver.Resolve(design.Name)), area.Size);
            canvas.Translate(-area.Left, -area.Top);
            TableShadow.Paint(canvas, design.Surround);
            PaintTable(canvas, design, hasPockets);
        })
        {
            IsDear = true,
        };
    }

    static void PaintTable(SKCanvas canvas, TableDesign design, bool hasPockets)
    {
        var painter = new TablePainter(design, hasPockets);
        painter.PaintUnderneath(canvas);
        painter.Paint(canvas);
    }

    static void PaintBall(SKCanvas canvas, BallSkin skin, float size)
    {
        using var painter = new BallPainter(skin, new SKColor(0xA8, 0xB8, 0xB4));
        canvas.Translate(size / 2, size / 2);
        painter.Draw(canvas, size / 2 - 1, Quaternion.Identity, new SKPoint(-0.35f, -0.55f));
    }

    static void PaintEmptyPlace(SKCanvas canvas)
    {
        using var hollow = Shade.Fill(Shade.Black(0.32f));
        canvas.DrawCircle(BallSize / 2, BallSize / 2, BallSize / 2 - 3, hollow);
        using var rim = Shade.Stroke(Shade.White(0.14f), 2.5f);
        canvas.DrawCircle(BallSize / 2, BallSize / 2, BallSize / 2 - 3, rim);
    }

    static void PaintSpinDisc(SKCanvas canvas, float size)
    {
        PaintBall(canvas, BallSkin.White with { Dots = null }, size);
        // The middle of the ball, and how far from it the cue may strike.
        using var line = Shade.Stroke(new SKColor(0x6A, 0x55, 0x3C, 0x60), size / 130);
        canvas.DrawCircle(0, 0, size * 0.36f, line);
        canvas.DrawCircle(0, 0, size * 0.18f, line);
        canvas.DrawLine(-size * 0.4f, 0, size * 0.4f, 0, line);
        canvas.DrawLine(0, -size * 0.4f, 0, size * 0.4f, line);
    }

    static void PaintSpinKnob(SKCanvas canvas, float size)
    {
        var middle = new SKPoint(size / 2, size / 2);
        using var shadow = Shade.Fill(Shade.Black(0.45f)).Blurred(size / 20);
        canvas.DrawCircle(middle.X, middle.Y + size / 24, size * 0.42f, shadow);
        using var chalk = Shade.Fill(Shade.Radial(new SKPoint(size * 0.42f, size * 0.38f), size * 0.5f,
            (0, new SKColor(0x7F, 0xC4, 0xF2)), (1, new SKColor(0x1E, 0x62, 0xA6))));
        canvas.DrawCircle(middle, size * 0.4f, chalk);
        using var rim = Shade.Stroke(Shade.White(0.7f), size / 16);
        canvas.DrawCircle(middle, size * 0.4f, rim);
    }
}
