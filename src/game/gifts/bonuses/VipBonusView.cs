/*
 * Fills the shared bonus panel with the monthly VIP bonus, using the player's VIP counterparts of
 * the login bonus values.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>The monthly bonus for VIPs.</summary>
public sealed class VipBonusView : BonusView
{
    public const string RESOURCES_NAME = "Home/Vip Bonus Panel";

    internal override Func<string> Title => () => Trans.DailyCoins.MONTHLY_BONUS;
    internal override string StepKey => "DailyCoins/MONTH";

    protected override Func<string> PromiseText => () => Trans.DailyCoins.COME_BACK_MONTH;

    protected override int StepOf(SessionPlayer player) => player.VipBonus;

    /// <summary>
    /// Decides the caption and check mark in Render, and whether Leave takes the coins and lets
    /// them fly.
    /// </summary>
    protected override bool IsWaiting(SessionPlayer player) => player.HasVipBonus;

    protected override void Take(SessionPlayer player) => player.TakeVipBonus();

    /// <summary>
    /// Used for the highlighted step. The other steps get their amounts from the ladder through
    /// CoinsAt.
    /// </summary>
    protected override int CoinsOf(SessionPlayer player) => player.VipBonusCoins;

    protected override int CoinsAt(int step, BonusLadder ladder) => ladder.CalculateVipBonus(step);

    protected override string OfferTo(SessionPlayer player) => player.IsPremium()
        ? Trans.DailyCoins.YOU_ARE_PREMIUM_MONTH_BONUS : Trans.DailyCoins.UPGRADE_TO_PREMIUM_MONTH_BONUS;
}
