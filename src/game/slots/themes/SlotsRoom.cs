using SkiaSharp;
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
        var size = new SKSize(Width, Height);
        var picture = Stage.ScreenPictures.Get("slots " + name, (strip, pixels) =>
        {
            strip.Scale(pixels.Width / size.Width, pixels.Height / size.Height);
            strip.Translate(size.Width / 2, 0);
            paint(strip, size);
        });
        canvas.DrawImage(picture, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
    }

    protected override void Describe(Look look) => look.Add(name);
}
