using SkiaSharp;

namespace Zorvanta.Game.Ui;

/// <summary>Paints a wall of the billiards room: wood panels below, dark wallpaper above.</summary>
static class RoomWall
{
    const float WoodHeight = 132, Panel = 168, Rail = 10, Stripe = 21;

    /// <param name="all">The visible part of the room, with the centre at 0.</param>
    /// <param name="foot">The vertical position at which the wall meets the floor.</param>
    public static void Paint(SKCanvas canvas, SKRect all, float foot)
    {
        float dado = foot - WoodHeight;
        Fill(all.Top, dado, new(0xFF0C2429), new(0xFF1B4A4E));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(4) };
        for (float x = 0; x < all.Right; x += 2 * Stripe)
        {
            canvas.DrawRect(x, all.Top, Stripe, dado - all.Top, paint);
            canvas.DrawRect(-x - 2 * Stripe, all.Top, Stripe, dado - all.Top, paint);
        }

        Fill(dado, foot, new(0xFF50301F), new(0xFF2B1810));
        paint.Style = SKPaintStyle.Stroke;
        int count = (int)(all.Right / Panel) + 1;
        for (int i = -count; i < count; i++)
        {
            var field = new SKRect(i * Panel + Rail, dado + 24, (i + 1) * Panel - Rail, foot - 16);
            (paint.Color, paint.StrokeWidth) = (SKColors.Black.WithAlpha(127), 2.5f);
            canvas.DrawRect(field, paint);
            field.Offset(1.5f, 2);
            (paint.Color, paint.StrokeWidth) = (SKColors.White.WithAlpha(22), 1.5f);
            canvas.DrawRect(field, paint);
        }
        Fill(dado - 4, dado + 6, new(0xFF9A6440), new(0xFF4A2A1A));
        Fill(foot - 8, foot, new(0xFF1C0F0A), new(0xFF1C0F0A));

        void Fill(float top, float bottom, SKColor upper, SKColor lower)
        {
            using var shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [upper, lower], SKShaderTileMode.Clamp);
            using var fill = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
            canvas.DrawRect(all.Left, top, all.Width, bottom - top, fill);
        }
    }
}
