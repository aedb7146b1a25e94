using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// A box with rounded corners for panels, buttons and bars. It has one colour or a vertical gradient, a border, and a shadow.
/// </summary>
public sealed class Frame : Widget
{
    SKMatrix drawnAt;

    public Frame() { }

    public Frame(float width, float height, float radius = 0) => (Width, Height, Radius) = (width, height, radius);

    public float Radius { get; set; }

    /// <summary>The colour at the bottom; null for the same as at the top.</summary>
    public SKColor? BottomColor { get; set; }

    public SKColor BorderColor { get; set; } = SKColors.Transparent;
    public float BorderWidth { get; set; } = 1.5f;

    public SKColor ShadowColor { get; set; } = SKColors.Transparent;
    public float ShadowSize { get; set; } = 12;
    public float ShadowDrop { get; set; } = 4;

    /// <summary>The visible share of the box, from 0 to 1, beginning at <see cref="FillFrom"/>.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    public override SKRect Reach
    {
        get
        {
            // The frame's picture is aligned with the pixels, so it can be up to one pixel larger than the box.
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
        // A frame that is growing isn't rendered for each size, only for the one at which it stops.
        bool isFirst = drawnAt == default;
        bool isStill = isFirst ? !Stage.PaintingTime.CanWait : place == drawnAt;
        if (Fill < 1) FillFrom.Clip(canvas, new SKRect(0, 0, Width, Height), Fill);
        // A frame that appears for the first time may wait for the next drawing.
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
