/*
 * Covers the screen with the widget's colour, at the size the stage currently has.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Fills the whole screen with one colour.</summary>
public sealed class ScreenFill : Widget
{
    readonly SKPaint paint = new();

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        // Multiplies both alphas, so a half-transparent colour stays so: 128 at an alpha of 0.5
        // gives 64.
        paint.Color = Color.WithAlpha((byte)(Color.Alpha * alpha));
        canvas.DrawRect(0, 0, Width, Height, paint);
    }
}
