using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A glass tube that fills with the stones of its colour. A full one starts a bonus.</summary>
/// <param name="sign">The character before the multiplier.</param>
public sealed class MiniSlotsBonusBar(
    Frame fill, Label percentage, Label multiplier, string sign, DisplayObject stone) : Component
{
    float shown;

    /// <summary>The picture of a stone below the bar, where new stones fly to.</summary>
    public DisplayObject Stone => stone;

    public void FillTo(int count, float multipliedBy)
    {
        float from = shown, to = Math.Min(1, count / (float)PrizeTypesMiniSlots.FULL_BAR);
        multiplier.Text = sign + Write(multipliedBy);
        Object.StopTween(TweenKind.Value);
        Object.Animate(2 * Motion.Long, share => Fill(from + (to - from) * share), Ease.OutCubic);
    }

    void Fill(float share)
    {
        shown = fill.Fill = share;
        percentage.Text = MyUtils.NumberToPercent(share);
    }

    /// <summary>Formats a multiplier. Large ones are rounded to whole numbers.</summary>
    static string Write(float multiplier) =>
        MyUtils.NumberToDecimals(Math.Round(multiplier, multiplier >= 9.99f ? 0 : 1));
}
