/*
 * Fills the shared bonus panel with the daily login bonus. BonusView does the work and asks this
 * class for the step, the coins and the texts.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>The bonus for players who come back each day.</summary>
public sealed class DailyCoinsView : BonusView
{
    public const string RESOURCES_NAME = "Home/Daily Coins Panel";

    internal override Func<string> Title => () => Trans.DailyCoins.DAILY_PRIZE;
    internal override string StepKey => "DailyCoins/DAY";

    /// <summary>
    /// The first text appears on the last step or once the bonus is taken. With a bonus waiting on
    /// step 3 of 6, it is the second.
    /// </summary>
    protected override Func<string> PromiseText => () =>
        Session.Player is { } player && (player.LoginBonus >= BonusLadder.Steps || !player.HasLoginBonus)
            ? Trans.DailyCoins.COME_BACK : Trans.DailyCoins.COME_BACK_2;

    protected override int StepOf(SessionPlayer player) => player.LoginBonus;

    protected override bool IsWaiting(SessionPlayer player) => player.HasLoginBonus;

    protected override void Take(SessionPlayer player) => player.TakeLoginBonus();

    protected override int CoinsOf(SessionPlayer player) => player.LoginBonusCoins;

    protected override int CoinsAt(int step, BonusLadder ladder) => ladder.CalculateLoginBonus(step);

    /// <summary>
    /// Premium is tested first, so a player who counts as both gets the premium text.
    /// </summary>
    protected override string OfferTo(SessionPlayer player) =>
        player.IsPremium() ? Trans.DailyCoins.YOU_ARE_PREMIUM
        : player.IsVip() ? Trans.DailyCoins.UPGRADE_TO_PREMIUM : Trans.DailyCoins.UPGRADE_TO_VIP;
}
