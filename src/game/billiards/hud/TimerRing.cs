using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A ring around a player's picture that fills while the turn runs out.</summary>
public sealed class TimerRing : Widget
{
    const float Thickness = 5, Late = 0.8f;

    /// <summary>A match on one computer has days for a turn.</summary>
    const float Visible = 0.005f;

    readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Thickness, StrokeCap = SKStrokeCap.Round };

    /// <summary>The part of the turn that is over.</summary>
    public float Fill { get; set; }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Fill < Visible) return;
        line.Color = (Fill > Late ? Palette.Red : Palette.BrassLight).Fade(alpha);
        var box = SKRect.Inflate(SKRect.Create(Width, Height), -Thickness / 2, -Thickness / 2);
        canvas.DrawArc(box, -90, 360 * Math.Min(1, Fill), false, line);
    }

    protected override void OnDestroyed() => line.Dispose();
}
