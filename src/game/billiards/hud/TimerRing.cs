using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A ring around a player's picture that fills while the turn runs out.</summary>
public sealed class TimerRing : Widget
{
    const float Thickness = 5, Late = 0.8f;

    /// <summary>The ring grows in steps of about a pixel, so that the screen isn't redrawn for less.</summary>
    const float Steps = 240;

    readonly SKPaint line = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = Thickness,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>The share of the turn's time that has passed.</summary>
    public float Fill
    {
        get;
        set => field = MathF.Floor(value * Steps) / Steps;
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Fill <= 0) return;
        line.Color = (Fill > Late ? Palette.Red : Palette.BrassLight).Fade(alpha);
        var box = SKRect.Inflate(SKRect.Create(Width, Height), -Thickness / 2, -Thickness / 2);
        canvas.DrawArc(box, -90, 360 * Math.Min(1, Fill), false, line);
    }

    protected override void OnDestroyed() => line.Dispose();
}
