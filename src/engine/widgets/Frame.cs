using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// A box with round corners, for panels, buttons and bars: one colour or a gradient from top to bottom, a border, a shadow.
/// </summary>
public sealed class Frame : Widget
{
    SKMatrix drawnAt;

    public Frame() { }

    public Frame(float width, float height, float radius = 0) => (Width, Height, Radius) = (width, height, radius);

    public float Radius { get; set; }

    /// <summary>The colour at the bottom; the same as at the top when none.</summary>
    public SKColor? BottomColor { get; set; }

    public SKColor BorderColor { get; set; } = SKColors.Transparent;
    public float BorderWidth { get; set; } = 1.5f;

    public SKColor ShadowColor { get; set; } = SKColors.Transparent;
    public float ShadowSize { get; set; } = 12;
    public float ShadowDrop { get; set; } = 4;

    /// <summary>How much of the box shows, from 0 to 1, beginning at <see cref="FillFrom"/>.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    public override SKRect Reach
    {
        get
        {
            // Its picture has whole pixels, one of which may be stretched beyond the box.
            float margin = Appearance.Margin + Stage.Screen.UnitsPerPixel;
            return SKRect.Inflate(Box, margin, margin);
        }
    }

    FrameLook Appearance => new(Width, Height, Math.Max(0, Math.Min(Radius, Math.Min(Width, Height) / 2)), Color,
        BottomColor ?? Color, BorderColor, BorderWidth, ShadowColor, ShadowSize, ShadowDrop);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Fill <= 0) return;
        var place = Object.Arranged;
        // One that comes growing isn't worth a picture of each size; where it comes to rest, it gets one.
        bool isFirst = drawnAt == default;
        bool isStill = isFirst ? !Stage.PaintingTime.CanWait : place == drawnAt;
        if (Fill < 1) FillFrom.Clip(canvas, new SKRect(0, 0, Width, Height), Fill);
        // One that has not been seen yet can wait for the next frame.
        if (Stage.FramePictures.Draw(canvas, Appearance, alpha, isStill, canWait: isFirst)) drawnAt = place;
        if (Fill < 1) canvas.Restore();
    }

    protected internal override void Describe(Look look)
    {
        look.Add(Appearance);
        look.Add(Object.Arranged == drawnAt);
        look.Add(Fill);
        look.Add(FillFrom);
    }
}
