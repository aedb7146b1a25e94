/*
 * Shows the count and the prize of one venue bonus level and plays the payout when the count
 * reaches its maximum. Create builds the row and gives the view the parts that it animates. Each
 * change of SlotsUserStatus runs Render, which ignores a bonus that it has already shown and
 * otherwise updates the bar and the coins. Pay is display only: it empties the bar and sends coins
 * to the purse, but leaves the status as it is.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Shows one level of the venue bonus. Each of its symbols fills a tenth of the bar, and a full bar pays its prize.
/// </summary>
/// <param name="level">The level, starting with 0 for the lowest.</param>
/// <param name="purse">The display that the coins of a full bar fly to.</param>
public sealed class SlotsVenueBonusBarView(
    int level, DisplayObject icon, ProgressBar bar, LabelNumberAnimated coins, DisplayObject purse) : View
{
    const int FlyingCoins = 9;
    const float BarWidth = 116, EmptyingDelay = 0.65f, EmptyingTime = 1.5f;

    SlotsUserVenueBonus? shown;

    [Inject] public SlotsUserStatus UserStatus { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    public static DisplayObject Create(SlotsTheme theme, int level, DisplayObject purse)
    {
        const float width = 246, height = 40;
        // The level is added to VENUE_BONUS_LOW, so the symbols of the three levels must follow
        // each other in the order low, medium, high.
        var icon = new DisplayObject("Icon")
        {
            X = 20 - width / 2,
            Components = { theme.Symbol(SlotsSymbol.VENUE_BONUS_LOW + level, 46) },
        };
        // The left end of the bar is 50 from the left edge of the row: 50 - 123 = -73, and half
        // the bar's width moves its centre to -15.
        var bar = ProgressBar.Create(BarWidth, 16, theme.Light).At(50 - width / 2 + BarWidth / 2, 0);
        var coins = new LabelNumberAnimated { AllowReverse = true };
        var amount = new DisplayObject("Coins")
        {
            X = width / 2 - 38,
            Components =
            {
                new Label
                {
                    Style = Typography.Small with { EvenDigits = true },
                    Color = theme.Light,
                    MaxWidth = 64,
                    ShrinkToFit = true,
                },
                coins,
            },
        };
        return new DisplayObject("Venue Bonus")
        {
            Components =
            {
                new Frame(width, height, height / 2) { Color = new(0xC0000000), BorderColor = theme.Light.WithAlpha(0x90) },
                new SlotsVenueBonusBarView(level, icon, bar.Get<ProgressBar>()!, coins, purse),
            },
            Children = { icon, bar, amount },
        };
    }

    [PostConstruct]
    public void Init() => Listen(UserStatus.Changed, Render);

    void Render()
    {
        var bonus = UserStatus.VenueBonus;
        // The status also changes for other reasons. Without this check, each such change would
        // start the payout again while the same full bonus is set.
        if (bonus == shown) return;
        shown = bonus;
        var (count, prize) = level switch
        {
            0 => (bonus.LowBonus, bonus.LowBonusPrize),
            1 => (bonus.MediumBonus, bonus.MediumBonusPrize),
            _ => (bonus.HighBonus, bonus.HighBonusPrize),
        };
        coins.UpdateValue(prize);
        // The cast keeps the fraction: 7 of 10 fills 0.7 of the bar, where an integer division
        // would give 0.
        bar.FillTo((float)count / SlotsUserVenueBonus.MAX_BONUS);
        if (count >= SlotsUserVenueBonus.MAX_BONUS) Pay();
    }

    void Pay()
    {
        FxManager.Play(FXSlots.BonusLevels[level], 0.5f);
        // The icon grows for 0.65 seconds before anything empties, which leaves the bar time to be
        // seen filling up.
        icon.ScaleTo(1.6f, EmptyingDelay, Ease.OutBack).Finished = () =>
        {
            icon.ScaleTo(1, Motion.Long, Ease.OutBounce);
            CoinFlight.Start(Stage.Scene!, coins.Object, purse, Random, FxManager, FlyingCoins);
            bar.FillTo(0, EmptyingTime);
            coins.UpdateValue(0);
        };
    }
}
