using SkiaSharp;
using Zorvanta.Engine.Display;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>The frame around the reels, and the strips that their symbols are on.</summary>
sealed class SlotsCabinet(SlotsTheme theme, float width, float height, int reels) : Widget
{
    /// <summary>How wide the frame is around the window.</summary>
    public const float Rim = 22;

    public override float Width => width + 2 * Rim;
    public override float Height => height + 2 * Rim;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var whole = new SKRect(0, 0, Width, Height);
        var window = SKRect.Create(Rim, Rim, width, height);
        PaintFrame(canvas, whole, window);
        PaintReels(canvas, window);
    }

    protected override void Describe(Look look) => look.Add(theme);

    void PaintFrame(SKCanvas canvas, SKRect whole, SKRect window)
    {
        var (top, bottom) = theme.Cabinet;
        using var shadow = Fill(Black(0.6f)).Blurred(14);
        canvas.DrawRoundRect(SKRect.Inflate(whole, 2, 2), 30, 30, shadow);
        using var body = Fill(Linear(new(0, 0), new(0, whole.Bottom), (0, top), (1, bottom)));
        canvas.DrawRoundRect(whole, 28, 28, body);
        using var edge = Stroke(theme.Light, 2.5f);
        canvas.DrawRoundRect(SKRect.Inflate(whole, -3, -3), 25, 25, edge);
        using var lip = Fill(Black(0.75f));
        canvas.DrawRoundRect(SKRect.Inflate(window, 5, 5), 14, 14, lip);
    }

    void PaintReels(SKCanvas canvas, SKRect window)
    {
        float step = window.Width / reels;
        var (middle, end) = theme.Reel;
        using var strip = Fill(Linear(new(0, window.Top), new(0, window.Bottom), (0, end), (0.3f, middle), (0.7f, middle), (1, end)));
        for (int i = 0; i < reels; i++)
            canvas.DrawRoundRect(SKRect.Create(window.Left + i * step + 2, window.Top, step - 4, window.Height), 8, 8, strip);
    }
}
