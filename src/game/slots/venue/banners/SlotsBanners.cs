using Zorvanta.Contract.Slots;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Creates the banners, and decides which wins get one.</summary>
static class SlotsBanners
{
    /// <summary>The smallest wins of each size, in bets per line.</summary>
    const int Small = 20, Great = 60, Epic = 200;

    public static bool IsSmallWin(int coins, int betPerLine) => coins >= Small * betPerLine && coins < Great * betPerLine;

    /// <summary>Returns null if the win isn't great enough for a banner.</summary>
    public static SlotsBanner? Win(int coins, int betPerLine, bool isJackpot) =>
        isJackpot ? new(() => Trans.Slots.jackpot_won, coins, 6, FXSlots.JACKPOT)
        {
            Symbols = [SlotsSymbol.JACKPOT],
            HasCoinHeaps = true,
        }
        : coins >= Epic * betPerLine ? new(() => Trans.Slots.epic_win, coins, 5, FXMiniSlots.EPIC_WIN)
        : coins >= Great * betPerLine ? new(() => Trans.Slots.great_win, coins, 3, FXMiniSlots.WIN)
        : null;

    public static SlotsBanner BonusCard(int coins) => new(() => Trans.Slots.bonus_title, coins, 3, FXMiniSlots.WIN);

    public static SlotsBanner FreeCoins(int coins) => new(() => Trans.Slots.free_coins, coins, 3.5f, FXConst.COLLECTING_CHIPS)
    {
        Text = () => Trans.Slots.ONLY_FREE_COINS,
    };

    public static SlotsBanner LevelUp(int level) => new(
        () => Trans.Slots.level_up, SlotsPrizeCalculator.CalculateLevelUpPrize(level), 7, FXConst.LEVEL_UP_AFTER_MATCH)
    {
        Text = () => $"{Trans.Labels.LEVEL} {level}",
    };

    /// <summary>Returns the banner for the full levels of the venue bonus, or null if no level is full.</summary>
    public static SlotsBanner? VenueBonus(SlotsUserVenueBonus bonus)
    {
        (int Count, int Prize, SlotsSymbol Symbol)[] levels =
        [
            (bonus.LowBonus, bonus.LowBonusPrize, SlotsSymbol.VENUE_BONUS_LOW),
            (bonus.MediumBonus, bonus.MediumBonusPrize, SlotsSymbol.VENUE_BONUS_MEDIUM),
            (bonus.HighBonus, bonus.HighBonusPrize, SlotsSymbol.VENUE_BONUS_HIGH),
        ];
        var full = levels.Where(level => level.Count >= SlotsUserVenueBonus.MAX_BONUS).ToList();
        return full.Count == 0 ? null : new(() => Trans.Slots.bonus_title, full.Sum(level => level.Prize), 3.5f, FXMiniSlots.WIN)
        {
            Symbols = full.ConvertAll(level => level.Symbol),
        };
    }
}
