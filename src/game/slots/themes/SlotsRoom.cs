using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>The room of a slot venue.</summary>
sealed class SlotsRoom(SlotsTheme theme) : Widget
{
    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var size = new SKSize(Width, Height);
        var picture = Stage.ScreenPictures.Get("slots " + theme.Name, (strip, pixels) =>
        {
            strip.Scale(pixels.Width / size.Width, pixels.Height / size.Height);
            strip.Translate(size.Width / 2, 0);
            theme.PaintRoom(strip, size);
        });
        canvas.DrawImage(picture, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
    }

    protected override void Describe(Look look) => look.Add(theme);
}
