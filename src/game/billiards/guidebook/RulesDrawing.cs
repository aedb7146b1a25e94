using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// A small table that illustrates a rule. Its balls are drawn larger than to scale, to be told apart. Coordinates start in the
/// middle of the table; the cushions are at ±119 and ±60.
/// </summary>
sealed class RulesDrawing
{
    public const float Width = 276, Height = 157;

    const float BallSize = 24;

    RulesDrawing(bool hasPockets) => Table = TablePictures.Show("Table", TablePictures.SmallTable(hasPockets), Width, Height);

    public DisplayObject Table { get; }

    public static RulesDrawing Plain() => new(hasPockets: false);

    public static RulesDrawing Pool() => new(hasPockets: true);

    public RulesDrawing White(float x, float y, float scale = 1) => Ball(TablePictures.PlayerBall1, x, y, scale);

    public RulesDrawing Yellow(float x, float y, float scale = 1) => Ball(TablePictures.PlayerBall2, x, y, scale);

    public RulesDrawing Red(float x, float y) => Ball(TablePictures.RedBall, x, y);

    public RulesDrawing Ball(int number, float x, float y) => Ball(TablePictures.Ball(number), x, y);

    /// <summary>The cue behind a ball, drawn back to shoot it to the right.</summary>
    public RulesDrawing Cue(float x, float y)
    {
        var cue = new Sprite(TablePictures.Atlas, TablePictures.CuePrefix + CueDesigns.All[0].Name)
        {
            Width = 110,
            Height = 7,
            Pivot = Pivots.Right,
        };
        return Add(new DisplayObject("Cue") { Components = { cue } }.At(x - BallSize / 2 - 10, y));
    }

    /// <summary>The path of a ball, with a mark where it touches something.</summary>
    public RulesDrawing Way(params SKPoint[] points) =>
        Add(new DisplayObject("Way") { Components = { new BallWay(points) { Width = Width, Height = Height } } });

    /// <summary>The disc that shows where the cue can strike the ball.</summary>
    public RulesDrawing Spin() => Add(TablePictures.Show("Disc", TablePictures.SpinDisc, 96))
        .Add(TablePictures.Show("Knob", TablePictures.SpinKnob, 22).At(0, 27));

    /// <summary>A trophy and the number to reach.</summary>
    public RulesDrawing Prize(string number) => Add(Icons.Create(Icons.Trophy, 64, Palette.BrassLight).At(36, 0))
        .Add(new DisplayObject("Number")
        {
            X = -34,
            Components = { new Label(number, 62, TextWeight.Bold) { Color = Palette.Ivory, Shadow = Palette.Shadow } },
        });

    public RulesDrawing Sign(string icon, SKColor color, float x, float y) => Add(Icons.Create(icon, 34, color).At(x, y));

    RulesDrawing Ball(string picture, float x, float y, float scale = 1)
    {
        float size = BallSize * scale;
        return Add(new DisplayObject("Shadow") { Components = { TablePictures.ShadowOf(size) } }.At(x, y))
            .Add(TablePictures.Show("Ball", picture, size).At(x, y));
    }

    RulesDrawing Add(DisplayObject thing)
    {
        Table.Add(thing);
        return this;
    }
}
