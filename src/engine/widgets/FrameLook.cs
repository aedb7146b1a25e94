using SkiaSharp;

namespace Zorvanta.Engine.Widgets;

/// <summary>Everything that a frame's picture depends on. Frames with equal values share one picture.</summary>
readonly record struct FrameLook(float Width, float Height, float Radius, SKColor Color, SKColor BottomColor,
    SKColor BorderColor, float BorderWidth, SKColor ShadowColor, float ShadowSize, float ShadowDrop)
{
    /// <summary>A box in one colour.</summary>
    public static FrameLook Plain(float width, float height, float radius, SKColor color) =>
        new(width, height, radius, color, color, default, 0, default, 0, 0);

    /// <summary>How far the shadow reaches beyond the box.</summary>
    public float Margin => ShadowColor.Alpha > 0 ? ShadowReach + Math.Abs(ShadowDrop) : 0;

    /// <summary>
    /// How far a corner with its shadow extends along an edge. Beyond that, the edge looks the same everywhere.
    /// </summary>
    public float Corner => Radius + BorderWidth + Margin + (ShadowColor.Alpha > 0 ? ShadowReach : 0);

    public bool HasGradient => BottomColor != Color;

    float ShadowReach => 1.5f * ShadowSize;

    /// <summary>Paints the frame with its top left corner at the canvas's origin.</summary>
    public void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        var box = new SKRect(0, 0, Width, Height);
        if (ShadowColor.Alpha > 0)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowSize / 2);
            (paint.MaskFilter, paint.Color) = (blur, ShadowColor);
            canvas.DrawRoundRect(0, ShadowDrop, Width, Height, Radius, Radius, paint);
            paint.MaskFilter = null;
        }
        using var gradient = HasGradient
            ? SKShader.CreateLinearGradient(new(0, 0), new(0, Height), [Color, BottomColor], SKShaderTileMode.Clamp) : null;
        (paint.Shader, paint.Color) = (gradient, HasGradient ? SKColors.Black : Color);
        canvas.DrawRoundRect(box, Radius, Radius, paint);
        paint.Shader = null;
        if (BorderColor.Alpha == 0) return;
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, BorderWidth, BorderColor);
        box.Inflate(-BorderWidth / 2, -BorderWidth / 2);
        canvas.DrawRoundRect(box, Radius - BorderWidth / 2, Radius - BorderWidth / 2, paint);
    }
}
