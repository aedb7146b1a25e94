using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>A painted room behind a whole scene. A house can have a picture of its own in its place.</summary>
/// <param name="atlas">Where the picture would be.</param>
/// <param name="paint">
/// Paints in UI units from the middle of the upper edge; it is called from several threads at once.
/// </param>
sealed class SlotsRoom(string atlas, Action<SKCanvas, SKSize> paint) : Widget
{
    const string OwnPicture = "room";

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var picture = Stage.ScreenPictures.Get(KeyOf(Stage, atlas), PaintFor(Stage, atlas, paint));
        Stage.ScreenPictures.Draw(canvas, picture, alpha);
    }

    /// <summary>Paints a room that will soon be seen.</summary>
    public static void Prepare(Stage stage, string atlas, Action<SKCanvas, SKSize> paint) =>
        stage.ScreenPictures.Prepare(KeyOf(stage, atlas), PaintFor(stage, atlas, paint));

    /// <summary>What the house has in the room's place; none leaves it as it is.</summary>
    public static Action<SKCanvas, SKSize>? FindOwn(Stage stage, string atlas) =>
        stage.Atlases[atlas][OwnPicture] is not { } own ? null : (canvas, size) =>
        {
            float scale = Math.Max(size.Width / own.Width, size.Height / own.Height);
            canvas.Translate(-own.Width * scale / 2, (size.Height - own.Height * scale) / 2);
            canvas.Scale(scale);
            own.PaintOn(canvas);
        };

    protected override void Describe(Look look) => look.Add(Stage.Atlases[atlas][OwnPicture]);

    /// <summary>Another one for another picture.</summary>
    static string KeyOf(Stage stage, string atlas) => $"{atlas} {stage.Atlases[atlas][OwnPicture]?.GetHashCode()}";

    static Action<SKCanvas, SKSizeI> PaintFor(Stage stage, string atlas, Action<SKCanvas, SKSize> paint)
    {
        var screen = stage.Screen;
        var shown = FindOwn(stage, atlas) ?? paint;
        return (strip, _) =>
        {
            strip.Scale(1 / screen.UnitsPerPixel);
            strip.Translate(screen.UnitWidth / 2, 0);
            shown(strip, new SKSize(screen.UnitWidth, screen.UnitHeight));
        };
    }
}
