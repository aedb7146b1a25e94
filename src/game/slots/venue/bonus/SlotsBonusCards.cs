/*
 * Runs one round of the card bonus as a chain of callbacks. Show opens the cards, turning one
 * requests the prize, and Reveal puts the answer on the cards. Once all are shown, a delay closes
 * them, and Finish then reports the end through the action that was passed to Show.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The twelve cards that a full bonus bar opens. The player wins the coins on the card that they turn.</summary>
public sealed class SlotsBonusCards(SlotsTheme theme, BonusCardContainerView cards, SlotsPrizeBannerView banner) : View
{
    /// <summary>Seconds until the cards close by themselves.</summary>
    const float LookingTime = 5;

    int won;
    Action? finished;

    [Inject] public SlotsManager SlotsManager { get; set; } = null!;
    [Inject] public SlotsUserStatus UserStatus { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        cards.Turned = () => SlotsManager.GetBonusValue(theme.Name, Reveal);
        cards.AllShown = () => Object.After(LookingTime, cards.Close);
        cards.Closed = Finish;
    }

    /// <summary>
    /// Resets won, so that a round without an answer can't announce the prize of the round before.
    /// </summary>
    public void Show(Action finished)
    {
        (this.finished, won) = (finished, 0);
        cards.Show();
    }

    void Reveal(SlotBonusResponse? answer)
    {
        if (answer == null)
        {
            // Closing leads to Finish with won still 0, so the caller is told of the end even when
            // no prize arrived.
            cards.Close();
            return;
        }
        won = answer.Prize;
        int[] others = answer.AllPrizes.Where(prize => prize != won).ToArray();
        // The other prizes get a random order, so their places don't follow the order in the
        // answer.
        Stage.Services.Random.Shuffle(others);
        cards.Reveal(Face(won), [.. others.Select(Face)]);
    }

    void Finish()
    {
        Object.StopTween(TweenKind.Value);
        SlotsManager.Synchronize(theme.Name, UserStatus);
        // With a prize, the banner receives the finished action; without one, it runs at once.
        if (won > 0) banner.ShowPrize(SlotsBanners.BonusCard(won), finished!);
        else finished!();
    }

    internal static BonusCardFace Face(int coins) => new(
        $"+{MyUtils.NumberToPoints(coins)}", Trans.Slots.BONUS_PRIZE(coins),
        () => Icons.Create(Icons.Coin, 80));
}
