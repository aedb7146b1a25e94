/*
 * Plays the animations for a spin's prizes on the reels and the pay lines. AnimateAll first clears
 * whatever an earlier call left running, then shows every prize at once, and on request builds a
 * list of steps that an interval runs in an endless cycle. StopAllAnimations ends that cycle
 * through the timer field, which holds the id of the latest interval.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows the prizes of a spin, first all together and then one after the other until the next spin.</summary>
public sealed class SlotsPrizeAnimator(SlotsSymbolFrameView reels, SlotsLinesContainerView lines) : View
{
    const int StepMillis = 2000;
    const float BonusIconVolume = 0.3f, VenueBonusVolume = 0.2f;

    int timer;

    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    /// <param name="oneByOne">Whether to show the prizes one after the other as well.</param>
    public void AnimateAll(IReadOnlyList<SlotsSpinResultPrize> prizes, bool oneByOne)
    {
        StopAllAnimations();
        SlotsSpinResultPrize[] onLines = [.. prizes.Where(IsOnLine)];
        lines.ShowAniLines([.. onLines.Select(LineOf)]);
        foreach (var prize in onLines) AnimateSymbols(prize);
        if (prizes.Any(IsScatter)) AnimateScatters();
        if (prizes.Any(prize => prize.Symbol == SlotsSymbol.JACKPOT)) reels.Animate(symbol => symbol == SlotsSymbol.JACKPOT);
        bool hasBonus = AnimateBonus();
        if (hasBonus) FxManager.Play(FXSlots.BONUS_ICON, BonusIconVolume, unique: true);
        // Relies on the venue bonus symbols following VENUE_BONUS_LOW in the order of BonusLevels:
        // level 1 looks for the value one above it.
        for (int level = 0; level < FXSlots.BonusLevels.Length; level++)
        {
            if (reels.Animate(symbol => symbol == SlotsSymbol.VENUE_BONUS_LOW + level))
                FxManager.Play(FXSlots.BonusLevels[level], VenueBonusVolume);
        }
        reels.EndShadows();
        if (!oneByOne) return;

        List<Action> steps = [.. onLines.Select<SlotsSpinResultPrize, Action>(prize => () =>
        {
            lines.ShowLinePrize(LineOf(prize), prize.baseWinnings);
            // AnimateSymbols recolours only the reels it covers, so after a prize of five symbols
            // a prize of three would leave the last two reels darkened.
            reels.EndShadows();
            AnimateSymbols(prize);
        })];
        if (prizes.Any(IsScatter)) steps.Add(AnimateScatters);
        if (steps.Count == 0 && !hasBonus) return;
        // This step is a short pause if there are no bonus symbols.
        steps.Add(() => AnimateBonus());
        int shown = 0;
        // The remainder wraps the counter: with two lines and a scatter there are four steps, run
        // as 0, 1, 2, 3, 0.
        timer = Timer.SetInterval(() => steps[shown++ % steps.Count](), StepMillis);
    }

    public void StopAllAnimations()
    {
        Timer.ClearInterval(timer);
        reels.EndShadows();
        lines.ResetAllLines();
    }

    static bool IsOnLine(SlotsSpinResultPrize prize) =>
        prize.Symbol is >= SlotsSymbol.SYMBOL_1 and <= SlotsSymbol.SYMBOL_8 or SlotsSymbol.WILD;

    static bool IsScatter(SlotsSpinResultPrize prize) => prize.Symbol == SlotsSymbol.SCATTER;

    /// <summary>
    /// Prizes count lines from 0, while the views and SlotsLineExtractor count from 1.
    /// </summary>
    static int LineOf(SlotsSpinResultPrize prize) => prize.line + 1;

    void AnimateSymbols(SlotsSpinResultPrize prize) =>
        reels.AnimateLine(SlotsLineExtractor.GetLineCellIndex(LineOf(prize)).Take(prize.Repetitions));

    void AnimateScatters() => reels.Animate(symbol => symbol == SlotsSymbol.SCATTER);

    bool AnimateBonus() => reels.Animate(symbol => symbol == SlotsSymbol.BONUS);
}
