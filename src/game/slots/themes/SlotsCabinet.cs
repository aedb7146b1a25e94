using SkiaSharp;
using Zorvanta.Engine.Resources;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>Paints the frame around the reels, its lamps, and the strips behind the symbols.</summary>
sealed class SlotsCabinet(SlotsTheme theme, float width, float height, int reels)
{
    /// <summary>The width of the frame around the window, and the space around it for its shadow.</summary>
    const float Rim = 22, Margin = 30;

    readonly SKRect window = SKRect.Create(Margin + Rim, Margin + Rim, width, height);

    SKRect Whole => SKRect.Inflate(window, Rim, Rim);

    public Picture ToPicture() => new(width + 2 * (Rim + Margin), height + 2 * (Rim + Margin), canvas =>
    {
        PaintFrame(canvas);
        PaintBulbs(canvas, SKRect.Inflate(Whole, -Rim / 2, -Rim / 2));
        PaintReels(canvas);
    })
    {
        IsDear = true,
    };

    void PaintFrame(SKCanvas canvas)
    {
        var (top, bottom) = theme.Cabinet;
        using var shadow = Fill(Black(0.6f)).Blurred(10);
        canvas.DrawRoundRect(Whole, 30, 30, shadow);
        using var body = Fill(Linear(new(0, Whole.Top), new(0, Whole.Bottom), (0, top), (1, bottom)));
        canvas.DrawRoundRect(Whole, 28, 28, body);
        using var edge = Stroke(theme.Light, 2.5f);
        canvas.DrawRoundRect(SKRect.Inflate(Whole, -3, -3), 25, 25, edge);
    }

    /// <summary>Paints the lamps above and below the reels. The sides are left free for the numbers of the pay lines.</summary>
    void PaintBulbs(SKCanvas canvas, SKRect line)
    {
        const float step = 34, corner = 16;
        using var glow = Fill(theme.Light.Fade(0.55f)).Blurred(4);
        using var bulb = Fill(theme.Light.Lighter(0.6f));
        var lamps = SKRect.Inflate(line, -corner, -corner);
        int across = (int)(lamps.Width / step);
        for (int i = 0; i <= across; i++)
            foreach (float y in (float[])[line.Top, line.Bottom]) Draw(lamps.Left + i * lamps.Width / across, y);

        void Draw(float x, float y)
        {
            canvas.DrawCircle(x, y, 6, glow);
            canvas.DrawCircle(x, y, 3, bulb);
        }
    }

    void PaintReels(SKCanvas canvas)
    {
        using var gap = Fill(Black(0.75f));
        canvas.DrawRoundRect(SKRect.Inflate(window, 3, 3), 12, 12, gap);
        float step = window.Width / reels;
        var (middle, end) = theme.Reel;
        using var strip = Fill(Linear(new(0, window.Top), new(0, window.Bottom),
            (0, end), (0.3f, middle), (0.7f, middle), (1, end)));
        for (int i = 0; i < reels; i++)
            canvas.DrawRoundRect(SKRect.Create(window.Left + i * step + 2, window.Top, step - 4, window.Height), 8, 8, strip);
    }
}
