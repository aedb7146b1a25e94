using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A ring with four arrows around the cue ball, which shows that it can be moved.</summary>
public sealed class HandMark : Widget, IFrameUpdated
{
    const float PulseTime = 1.6f, Pulses = 3;

    readonly SKPaint line = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };
    float time;
    long lastShown;

    // Pulses a few times after it appears and then stops, so that a table waiting for its player needn't be redrawn.
    void IFrameUpdated.OnFrame(float seconds)
    {
        time = Stage.Frame - lastShown > 1 ? 0 : Math.Min(time + seconds, Pulses * PulseTime);
        lastShown = Stage.Frame;
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        float ball = TableMeasures.BallSize / 2, breath = 1.5f * MathF.Sin(time / PulseTime * 2 * MathF.PI);
        foreach (var (colour, width) in ((SKColor, float)[])[(Shade.Black(0.4f * alpha), 5), (SKColors.White.Fade(alpha), 2.4f)])
        {
            (line.Color, line.StrokeWidth) = (colour, width);
            canvas.DrawCircle(0, 0, ball + 4, line);
            for (int i = 0; i < 4; i++)
            {
                float tip = ball + 16 + breath;
                canvas.DrawLine(-5, -tip + 5, 0, -tip, line);
                canvas.DrawLine(0, -tip, 5, -tip + 5, line);
                canvas.RotateDegrees(90);
            }
        }
    }

    protected override void Describe(Look look) => look.Add(time);

    protected override void OnDestroyed() => line.Dispose();
}
