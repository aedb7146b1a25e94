/*
 * Shows a set of pay lines, lets them grow from their marks and removes them after a fixed time.
 * All ways of showing lines go through ShowAniLines, which first clears what is visible and then
 * starts the animation and the timeout. ShowLinePrize adds a label with the coins, which
 * disappears together with the line.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows pay lines over the reels for a moment. Each is drawn starting at its mark.</summary>
public sealed class SlotsLinesContainerView(PayLinesPicture picture, DisplayObject prize, Label amount) : View
{
    /// <summary>
    /// Runs from the start of the drawing, so the time in which the lines grow is part of it.
    /// </summary>
    const int AnimationTime = 2000;

    int timer;

    [Inject] public MyTimer Timer { get; set; } = null!;

    public static DisplayObject Create()
    {
        var picture = new PayLinesPicture();
        var amount = new Label { Style = Typography.Number, MaxWidth = 76, ShrinkToFit = true };
        var prize = new DisplayObject("Prize")
        {
            IsActive = false,
            Components =
            {
                new Frame(92, 34, 17) { Color = Palette.Ink, BorderWidth = 2.5f, ShadowColor = Palette.Shadow, ShadowSize = 8 },
            },
            Children =
            {
                new("Amount") { Components = { amount } },
            },
        };
        return new DisplayObject("Lines")
        {
            Components = { new SlotsLinesContainerView(picture, prize, amount) },
            Children = { new("Picture") { Components = { picture } }, prize },
        };
    }

    public void ShowAniLinesFromFirstTo(int line) => ShowAniLines([.. Enumerable.Range(1, line)]);

    public void ShowAniLines(IReadOnlyList<int> lines)
    {
        // Also cancels the running timeout. Otherwise lines shown at 1500 would already vanish at
        // 2000, when the timeout of the earlier ones ends.
        ResetAllLines();
        if (lines.Count == 0) return;
        picture.Lines = lines;
        Object.Animate(Motion.Long, share => picture.Share = share, Ease.InOut);
        timer = Timer.SetTimeout(ResetAllLines, AnimationTime);
    }

    /// <summary>Shows one line and the coins that it has won.</summary>
    public void ShowLinePrize(int line, int coins)
    {
        // Has to come first, because its reset hides the prize label that the next line switches
        // on.
        ShowAniLines([line]);
        prize.IsActive = true;
        (prize.X, prize.Y) = (SlotsSymbolFrameView.Width / 2 - 52, PayLine.YAt(line, SlotsSymbolFrameView.Columns - 1));
        prize.Get<Frame>()!.BorderColor = PayLine.ColorOf(line);
        (amount.Text, amount.Color) = (MyUtils.NumberToPoints(coins), PayLine.ColorOf(line));
    }

    /// <summary>
    /// Serves both as the timeout's callback and as a way to clear the lines early.
    /// </summary>
    public void ResetAllLines()
    {
        Timer.ClearTimeout(timer);
        picture.Lines = [];
        prize.IsActive = false;
    }
}
