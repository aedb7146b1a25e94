using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>A painted room that fills the background of a scene. An operator can replace it with a picture.</summary>
/// <param name="atlas">The atlas that may contain the operator's picture.</param>
/// <param name="paint">Paints in UI units, from the middle of the upper edge. Called from several threads at once.</param>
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

    /// <summary>Starts to paint a room that will soon be shown.</summary>
    public static void Prepare(Stage stage, string atlas, Action<SKCanvas, SKSize> paint) =>
        stage.ScreenPictures.Prepare(KeyOf(stage, atlas), PaintFor(stage, atlas, paint));

    /// <summary>Returns a function that paints the operator's picture, or null if there is none.</summary>
    public static Action<SKCanvas, SKSize>? FindOwn(Stage stage, string atlas) =>
        stage.Atlases[atlas][OwnPicture] is not { } own ? null : (canvas, size) =>
        {
            float scale = Math.Max(size.Width / own.Width, size.Height / own.Height);
            canvas.Translate(-own.Width * scale / 2, (size.Height - own.Height * scale) / 2);
            canvas.Scale(scale);
            own.PaintOn(canvas);
        };

    protected override void Describe(Look look) => look.Add(Stage.Atlases[atlas][OwnPicture]);

    /// <summary>The cache key. It changes when the operator's picture does.</summary>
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
