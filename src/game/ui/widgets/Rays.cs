using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>A sunburst that fades outwards.</summary>
public sealed class Rays : Widget
{
    const int Count = 12;

    /// <summary>Half the angle of a ray, and the angle of its soft edge, in radians.</summary>
    const float Half = 0.125f, Edge = 0.012f;

    readonly SKPaint paint = new();
    SKVertices? figure;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        figure ??= CreateFigure(Width / 2);
        canvas.Translate(Width / 2, Height / 2);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.DrawVertices(figure, SKBlendMode.Modulate, paint);
    }

    protected override void OnDestroyed()
    {
        figure?.Dispose();
        paint.Dispose();
    }

    /// <summary>
    /// Builds the rays from triangles with a colour at each corner, which the graphics card draws faster than a shape with a
    /// gradient.
    /// </summary>
    SKVertices CreateFigure(float radius)
    {
        var corners = new List<SKPoint>();
        var colors = new List<SKColor>();
        (float Distance, byte Alpha)[] rings = [(0, 120), (radius / 2, 40), (radius, 0)];
        (float Angle, float Strength)[] sides = [(-Half - Edge, 0), (-Half, 1), (Half, 1), (Half + Edge, 0)];
        for (int ray = 0; ray < Count; ray++)
        {
            for (int ring = 0; ring < rings.Length - 1; ring++)
            {
                for (int side = 0; side < sides.Length - 1; side++)
                {
                    foreach (var (outwards, onwards) in ((int, int)[])[(0, 0), (1, 0), (1, 1), (0, 0), (1, 1), (0, 1)])
                    {
                        var (distance, light) = rings[ring + outwards];
                        var (angle, strength) = sides[side + onwards];
                        var (sin, cos) = MathF.SinCos(ray * MathF.Tau / Count + angle);
                        corners.Add(new(distance * cos, distance * sin));
                        colors.Add(Color.WithAlpha((byte)(light * strength)));
                    }
                }
            }
        }
        return SKVertices.CreateCopy(SKVertexMode.Triangles, [.. corners], [.. colors]);
    }
}
