using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A dashed line from point to point, counted from the middle; a dot stands where it turns.</summary>
public sealed class BallWay(SKPoint[] points) : Widget
{
    const float DotRadius = 4.5f;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        canvas.Scale(1, -1);
        using var way = new SKPathBuilder();
        way.AddPoly(points, close: false);
        using var dashes = SKPathEffect.CreateDash([7, 5], 0);
        using var line = Shade.Stroke(Palette.Ivory.Fade(alpha), 2.2f);
        (line.PathEffect, line.StrokeJoin) = (dashes, SKStrokeJoin.Round);
        canvas.DrawPath(way, line);
        using var dot = Shade.Fill(Palette.BrassLight.Fade(alpha));
        foreach (var turn in points[1..^1]) canvas.DrawCircle(turn, DotRadius, dot);
    }
}
