using SkiaSharp;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Billiards;

/// <summary>The dark spot under a ball, painted once for all balls: dense where it touches the cloth, soft around.</summary>
public static class BallShadow
{
    static readonly SKShader Spot =
        Radial(default, 1.5f, (0, Black(0.75f)), (0.5f, Black(0.62f)), (0.72f, Black(0.26f)), (1, Black(0)));

    /// <summary>Draws the shadow round the canvas's origin.</summary>
    public static void Draw(SKCanvas canvas, float radius, float alpha)
    {
        using var paint = Fill(Spot);
        paint.Color = Black(alpha);
        canvas.Save();
        canvas.Scale(radius);
        canvas.DrawCircle(0, 0, 1.5f, paint);
        canvas.Restore();
    }
}
