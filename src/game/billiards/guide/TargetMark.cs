/*
 * Strokes four arcs twice, first in wide translucent black, then narrower in the widget's colour.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>Four arcs around a ball.</summary>
public sealed class TargetMark : Widget
{
    readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };

    public override void Draw(SKCanvas canvas, float alpha)
    {
        // The inset of 3 is half the wider stroke.
        var box = SKRect.Inflate(SKRect.Create(Width, Height), -3, -3);
        foreach (var (colour, width) in ((SKColor, float)[])[(Shade.Black(0.35f * alpha), 6), (Color.Fade(alpha), 3)])
        {
            (line.Color, line.StrokeWidth) = (colour, width);
            // The arcs start at 15, 105, 195 and 285 degrees and span 60, which leaves gaps of 30
            // around the axes.
            for (int i = 0; i < 4; i++) canvas.DrawArc(box, i * 90 + 15, 60, false, line);
        }
    }

    protected override void OnDestroyed() => line.Dispose();
}
