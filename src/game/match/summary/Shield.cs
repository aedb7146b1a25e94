/*
 * Paints a shield as four nested plates, each with its own vertical gradient. Draw calls the local
 * Plate from the largest to the smallest, so each covers all but a rim of the one before. The
 * plates share one paint, which is disposed in OnDestroyed.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>A brass shield that carries a level.</summary>
public sealed class Shield : Widget
{
    readonly SKPaint paint = new() { IsAntialias = true };

    public override void Draw(SKCanvas canvas, float alpha)
    {
        Plate(0, Palette.BrassDark, Palette.WalnutDark);
        Plate(0.03f, Palette.BrassLight, Palette.Brass);
        Plate(0.08f, Palette.Brass, Palette.BrassDark);
        Plate(0.1f, new SKColor(0xFFFFEBB8), Palette.Brass);

        void Plate(float rim, SKColor top, SKColor bottom)
        {
            // The rim is a share of Width on all four sides, which keeps it even: at 34 by 39, a
            // rim of 0.1 takes 3.4 from each side and leaves 27.2 by 32.2.
            var box = SKRect.Inflate(SKRect.Create(Width, Height), -rim * Width, -rim * Width);
            float shoulder = Y(0.1f);
            using var path = new SKPathBuilder();
            // The left half mirrors the right: 0.28 is 1 - 0.72 and 0.16 is 1 - 0.84, so change
            // such shares in pairs.
            path.MoveTo(box.MidX, box.Top);
            path.QuadTo(X(0.72f), shoulder, box.Right, shoulder);
            path.CubicTo(box.Right, Y(0.62f), X(0.84f), Y(0.84f), box.MidX, box.Bottom);
            path.CubicTo(X(0.16f), Y(0.84f), box.Left, Y(0.62f), box.Left, shoulder);
            path.QuadTo(X(0.28f), shoulder, box.MidX, box.Top);
            path.Close();
            using var outline = path.Detach();
            using var shader = SKShader.CreateLinearGradient(
                new(0, box.Top), new(0, box.Bottom), [Fade(top, alpha), Fade(bottom, alpha)], SKShaderTileMode.Clamp);
            paint.Shader = shader;
            canvas.DrawPath(outline, paint);

            float X(float share) => box.Left + box.Width * share;
            float Y(float share) => box.Top + box.Height * share;
        }
    }

    protected override void OnDestroyed() => paint.Dispose();
}
