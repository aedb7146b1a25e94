using System.Globalization;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A glass that fills with each stone of its colour; a full one opens a bonus.</summary>
/// <param name="prefix">What stands before the multiplier.</param>
public sealed class MiniSlotsBonusBar(Frame fill, Label percentage, Label multiplier, string prefix) : Component
{
    float shown;

    public void FillTo(int count, float multipliedBy)
    {
        float from = shown, to = Math.Min(1, count / (float)PrizeTypesMiniSlots.FULL_BAR);
        multiplier.Text = prefix + Write(multipliedBy);
        Object.StopTween(TweenKind.Value);
        Object.Animate(2 * Motion.Long, share => Fill(from + (to - from) * share), Ease.OutCubic);
    }

    void Fill(float share)
    {
        shown = fill.Fill = share;
        percentage.Text = $"{MathF.Round(100 * share)} %";
    }

    /// <summary>Large ones in whole numbers.</summary>
    static string Write(float multiplier) => multiplier >= 9.99f
        ? MathF.Round(multiplier).ToString(CultureInfo.InvariantCulture)
        : (MathF.Round(multiplier * 10) / 10).ToString(CultureInfo.InvariantCulture);
}
