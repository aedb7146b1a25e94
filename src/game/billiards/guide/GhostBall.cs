/*
 * Draws a translucent disc with a ring; IsFault changes the colour and adds a cross. Every outline
 * is stroked twice, a wide dark pass under a narrow coloured one.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>Where the cue ball will be when it first touches something: a ring, crossed out when that would be a foul.</summary>
public sealed class GhostBall : Widget
{
    static readonly SKColor Wrong = new(0xFF, 0x6A, 0x55);

    readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke }, fill = new() { IsAntialias = true };

    public bool IsFault { get; set; }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        // The coloured stroke reaches 0.9 beyond the radius, so an inset of 1 keeps it inside the
        // widget.
        float radius = Width / 2 - 1;
        var colour = IsFault ? Wrong : SKColors.White;
        fill.Color = colour.Fade((IsFault ? 0.3f : 0.16f) * alpha);
        canvas.DrawCircle(0, 0, radius, fill);
        Stroke(Shade.Black(0.28f * alpha), 4);
        Stroke(colour.Fade(0.95f * alpha), 1.8f);

        void Stroke(SKColor paint, float width)
        {
            (line.Color, line.StrokeWidth) = (paint, width);
            canvas.DrawCircle(0, 0, radius, line);
            if (!IsFault) return;
            // The arms end at 0.45 of the radius on both axes, about 0.64 of it from the middle,
            // so the cross stays clear of the ring.
            float arm = radius * 0.45f;
            canvas.DrawLine(-arm, -arm, arm, arm, line);
            canvas.DrawLine(arm, -arm, -arm, arm, line);
        }
    }

    protected override void OnDestroyed()
    {
        line.Dispose();
        fill.Dispose();
    }
}
