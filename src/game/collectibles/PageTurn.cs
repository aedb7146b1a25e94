using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Collectibles;

/// <summary>
/// Turns a page of an open book: the leaf bends, shows its back and lies down on the other side. Both openings are pictures
/// meanwhile.
/// </summary>
public sealed class PageTurn : Widget
{
    const float Seconds = 0.6f, Bend = 1.2f, EyeDistance = 2400;
    const int Strips = 28;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKPaint paint = new() { IsAntialias = true };
    SKImage? first, second;
    float share, lead;

    public bool IsRunning => second != null;

    /// <summary>Keeps the opening that one leaves.</summary>
    public void Begin(DisplayObject spread)
    {
        End();
        first = Capture(spread);
    }

    /// <summary>Turns to the opening as it is now.</summary>
    public void Play(DisplayObject spread, bool isForward)
    {
        second = Capture(spread);
        // Back is the same way from its end.
        if (!isForward) (first, second) = (second, first);
        lead = isForward ? Bend : -Bend;
        share = isForward ? 0 : 1;
        Object.Animate(Seconds, way => share = isForward ? way : 1 - way, Ease.InOut).Finished = End;
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (first == null || second == null) return;
        float middle = Width / 2, lift = MathF.Sin(share * MathF.PI);
        DrawHalf(canvas, first, 0);
        DrawHalf(canvas, second, middle);
        paint.Color = SKColors.Black.WithAlpha((byte)(70 * lift));
        canvas.DrawRect(share < 0.5f ? middle : 0, 0, middle, Height, paint);
        paint.Color = SKColors.White;

        // The leaf from the spine outwards; where it is bent over, it shows its back.
        Span<SKPoint> edge = stackalloc SKPoint[Strips + 1];
        Span<float> slopes = stackalloc float[Strips];
        var place = new SKPoint(0, 0);
        for (int i = 0; i <= Strips; i++)
        {
            edge[i] = place;
            if (i == Strips) break;
            float angle = Math.Clamp(share * MathF.PI + lead * lift * ((i + 0.5f) / Strips - 0.4f), 0, MathF.PI);
            slopes[i] = MathF.Cos(angle);
            place += new SKPoint(slopes[i] * middle / Strips, MathF.Sin(angle) * middle / Strips);
        }
        for (int i = 0; i < Strips; i++) DrawStrip(canvas, i, edge[i], edge[i + 1], slopes[i]);
    }

    protected override void OnDestroyed()
    {
        End();
        paint.Dispose();
    }

    SKImage Capture(DisplayObject spread)
    {
        float scale = 1 / Stage.Screen.UnitsPerPixel;
        return Stage.Capture(spread, (int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale));
    }

    void End()
    {
        first?.Dispose();
        second?.Dispose();
        first = second = null;
    }

    void DrawHalf(SKCanvas canvas, SKImage spread, float left)
    {
        var part = SKRect.Create(left / Width * spread.Width, 0, spread.Width / 2f, spread.Height);
        canvas.DrawImage(spread, part, SKRect.Create(left, 0, Width / 2, Height), Smooth, paint);
    }

    void DrawStrip(SKCanvas canvas, int index, SKPoint inner, SKPoint outer, float slope)
    {
        bool isFront = slope >= 0;
        var spread = isFront ? first! : second!;
        SKPoint[] corners = [At(inner, -1), At(outer, -1), At(outer, 1), At(inner, 1)];
        float from = index / (float)Strips, to = (index + 1) / (float)Strips;
        if (!isFront) (from, to) = (-from, -to);
        float left = (1 + from) * spread.Width / 2, right = (1 + to) * spread.Width / 2;
        SKPoint[] picture = [new(left, 0), new(right, 0), new(right, spread.Height), new(left, spread.Height)];
        byte light = (byte)(255 * (0.62f + 0.38f * MathF.Abs(slope)));
        var color = new SKColor(light, light, light);
        using var shader = spread.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);
        paint.Shader = shader;
        canvas.DrawVertices(
            SKVertexMode.TriangleFan, corners, picture, [color, color, color, color], SKBlendMode.Modulate, null, paint);
        paint.Shader = null;
    }

    /// <summary>What stands up is nearer to the eye, and larger.</summary>
    SKPoint At(SKPoint place, int side)
    {
        float size = EyeDistance / (EyeDistance - place.Y);
        return new(Width / 2 + place.X * size, Height / 2 * (1 + side * size));
    }
}
