using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// A box with round corners, for panels, buttons and bars: one colour or a gradient from top to bottom, a border, a shadow.
/// </summary>
public sealed class Frame : Widget
{
    readonly SKPaint paint = new() { IsAntialias = true, IsDither = true };
    SKMaskFilter? blur;
    float blurSize;
    SKShader? gradient;
    (SKColor Top, SKColor Bottom, float Height) gradientOf;
    FrameLook drawn;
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

    FrameLook CurrentLook => new(
        Width, Height, Radius, Color, BottomColor ?? Color, BorderColor, BorderWidth, ShadowColor, ShadowSize, ShadowDrop);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Fill <= 0) return;
        if (Fill < 1) FillFrom.Clip(canvas, new SKRect(0, 0, Width, Height), Fill);
        if (!DrawPicture(canvas, alpha)) Paint(canvas, alpha);
        if (Fill < 1) canvas.Restore();
    }

    protected internal override void Describe(Look look)
    {
        var now = CurrentLook;
        look.Add(now);
        look.Add(now == drawn);
        look.Add(Object.Arranged == drawnAt);
        look.Add(Fill);
        look.Add(FillFrom);
    }

    // One that changes from frame to frame, or rests turned or scaled, is better painted as it is.
    bool DrawPicture(SKCanvas canvas, float alpha)
    {
        var now = CurrentLook;
        var place = Object.Arranged;
        bool isStraight = place is { ScaleX: 1, ScaleY: 1, SkewX: 0 };
        var stage = Object.Stage!;
        // One that has not been seen yet can wait for the next frame.
        if (drawn == default && isStraight && stage.PaintingTime.IsUp && stage.FramePictures.MustPaint(now))
        {
            stage.PaintingTime.Postpone();
            return true;
        }
        bool hasChanged = drawn != default && now != drawn, isMoving = drawnAt != default && place != drawnAt;
        (drawn, drawnAt) = (now, place);
        return !hasChanged && (isStraight || isMoving)
            && stage.FramePictures.Draw(canvas, this, drawn, alpha, isStraight);
    }

    internal void Paint(SKCanvas canvas, float alpha)
    {
        var box = new SKRect(0, 0, Width, Height);
        float radius = Math.Min(Radius, Math.Min(Width, Height) / 2);
        if (ShadowColor.Alpha > 0)
        {
            if (blurSize != ShadowSize)
            {
                blur?.Dispose();
                (blur, blurSize) = (SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowSize / 2), ShadowSize);
            }
            paint.MaskFilter = blur;
            paint.Color = Fade(ShadowColor, alpha);
            canvas.DrawRoundRect(0, ShadowDrop, Width, Height, radius, radius, paint);
            paint.MaskFilter = null;
        }
        paint.Color = Fade(Color, alpha);
        if (BottomColor is { } bottom && bottom != Color)
        {
            if (gradient == null || gradientOf != (Color, bottom, Height))
            {
                gradient?.Dispose();
                gradient = SKShader.CreateLinearGradient(
                    new SKPoint(0, 0), new SKPoint(0, Height), [Color, bottom], SKShaderTileMode.Clamp);
                gradientOf = (Color, bottom, Height);
            }
            paint.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
            paint.Shader = gradient;
            canvas.DrawRoundRect(box, radius, radius, paint);
            paint.Shader = null;
        }
        else if (Color.Alpha > 0)
        {
            canvas.DrawRoundRect(box, radius, radius, paint);
        }

        if (BorderColor.Alpha > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = BorderWidth;
            paint.Color = Fade(BorderColor, alpha);
            box.Inflate(-BorderWidth / 2, -BorderWidth / 2);
            canvas.DrawRoundRect(box, radius - BorderWidth / 2, radius - BorderWidth / 2, paint);
            paint.Style = SKPaintStyle.Fill;
        }
    }

    protected override void OnDestroyed()
    {
        blur?.Dispose();
        gradient?.Dispose();
    }
}
