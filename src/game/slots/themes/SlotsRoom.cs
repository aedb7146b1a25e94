using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>A painted room behind a whole scene.</summary>
/// <param name="paint">
/// Paints in UI units from the middle of the upper edge; it is called from several threads at once.
/// </param>
sealed class SlotsRoom(string name, Action<SKCanvas, SKSize> paint) : Widget
{
    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var picture = Stage.ScreenPictures.Get(KeyOf(name), PaintFor(Stage.Screen, paint));
        Stage.ScreenPictures.Draw(canvas, picture, alpha);
    }

    /// <summary>Paints a room that will soon be seen.</summary>
    public static void Prepare(Stage stage, string name, Action<SKCanvas, SKSize> paint) =>
        stage.ScreenPictures.Prepare(KeyOf(name), PaintFor(stage.Screen, paint));

    protected override void Describe(Look look) => look.Add(name);

    static string KeyOf(string name) => $"slots {name}";

    static Action<SKCanvas, SKSizeI> PaintFor(ScreenSize screen, Action<SKCanvas, SKSize> paint) => (strip, _) =>
    {
        strip.Scale(1 / screen.UnitsPerPixel);
        strip.Translate(screen.UnitWidth / 2, 0);
        paint(strip, new SKSize(screen.UnitWidth, screen.UnitHeight));
    };
}
