using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>Paints the shadows on the cloth and the marks around balls. The origin of the canvas is their middle.</summary>
static class TableMarks
{
    /// <summary>The diameter of the shadow divided by the diameter of the ball.</summary>
    public const float ShadowSize = 1.5f;

    /// <summary>The thickness of the cue's shadow divided by the thickness of the cue.</summary>
    public const float CueShadowSize = 4 / 3f;

    static readonly SKColor Wrong = new(0xFF, 0x6A, 0x55);

    /// <summary>Paints the shadow under a ball, which is dark at the middle and soft at the edge.</summary>
    public static void PaintBallShadow(SKCanvas canvas, float radius)
    {
        using var spot = Radial(
            default, radius, (0, Black(0.75f)), (0.5f, Black(0.62f)), (0.72f, Black(0.26f)), (1, Black(0)));
        using var paint = Fill(spot);
        canvas.DrawCircle(0, 0, radius, paint);
    }

    /// <summary>Paints the cue's shadow, which is thin and sharp at the tip, and wide and soft at the grip.</summary>
    public static void PaintCueShadow(SKCanvas canvas)
    {
        const float end = CuePainter.Length / 2;
        using var paint = Fill(Black(0.16f));
        for (int layer = 0; layer < 3; layer++)
        {
            float tip = 1.5f + layer * 0.6f, butt = 5 + layer * 3;
            using var outline = new SKPathBuilder();
            outline.AddPoly([new(end, -tip), new(end, tip), new(-end, butt), new(-end, -butt)]);
            canvas.DrawPath(outline, paint);
        }
    }

    /// <summary>Paints a ring where the cue ball will first touch something. It is crossed out if that would be a foul.</summary>
    public static void PaintGhostBall(SKCanvas canvas, float radius, bool isFault)
    {
        var colour = isFault ? Wrong : SKColors.White;
        using var fill = Fill(colour.Fade(isFault ? 0.3f : 0.16f));
        canvas.DrawCircle(0, 0, radius, fill);
        foreach (var (paint, width) in ((SKColor, float)[])[(Black(0.28f), 4), (colour.Fade(0.95f), 1.8f)])
        {
            using var line = Stroke(paint, width);
            canvas.DrawCircle(0, 0, radius, line);
            if (!isFault) continue;
            float arm = radius * 0.45f;
            canvas.DrawLine(-arm, -arm, arm, arm, line);
            canvas.DrawLine(arm, -arm, -arm, arm, line);
        }
    }

    /// <summary>Paints four arcs around the ball that must be hit.</summary>
    public static void PaintTarget(SKCanvas canvas, float radius)
    {
        var box = new SKRect(-radius, -radius, radius, radius);
        foreach (var (paint, width) in ((SKColor, float)[])[(Black(0.35f), 6), (Palette.BrassLight, 3)])
        {
            using var line = Stroke(paint, width);
            line.StrokeCap = SKStrokeCap.Round;
            for (int i = 0; i < 4; i++) canvas.DrawArc(box, i * 90 + 15, 60, false, line);
        }
    }
}
