using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>The shadow at a window's edges under which rows come and go; there is none where the content ends.</summary>
public sealed class ScrollShade(ScrollView view) : Widget
{
    const float Depth = 26;

    static readonly SKColor Dark = new(0x90040F12);

    readonly SKPaint paint = new();

    public override void Draw(SKCanvas canvas, float alpha)
    {
        DrawEdge(canvas, 0, Depth, alpha * Math.Min(1, view.Offset / Depth));
        DrawEdge(canvas, Height, Height - Depth, alpha * Math.Min(1, (view.Range - view.Offset) / Depth));
    }

    protected override void Describe(Look look)
    {
        look.Add(view.Offset);
        look.Add(view.Range);
    }

    protected override void OnDestroyed() => paint.Dispose();

    void DrawEdge(SKCanvas canvas, float edge, float end, float alpha)
    {
        if (alpha <= 0) return;
        using var shader = SKShader.CreateLinearGradient(new(0, edge), new(0, end),
            [Dark.WithAlpha((byte)(Dark.Alpha * alpha)), Dark.WithAlpha(0)], SKShaderTileMode.Clamp);
        paint.Shader = shader;
        canvas.DrawRect(0, Math.Min(edge, end), Width, Depth, paint);
        paint.Shader = null;
    }
}
