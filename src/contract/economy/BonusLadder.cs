using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// The coins of the daily log-in bonus and of the monthly VIP bonus. Each day or month in a row brings more, up to the sixth. The
/// server pays them, and the game shows them.
/// </summary>
public sealed record BonusLadder(int BaseCoins, int AmountPerDay, int BaseVipCoins, int AmountPerMonth)
{
    public const int Steps = 6;

    public static readonly BonusLadder Regular = new(500, 50, 0, 0);
    public static readonly BonusLadder Vip = new(1500, 150, 20000, 2000);
    public static readonly BonusLadder Premium = new(3000, 300, 50000, 4000);

    public static BonusLadder Of(VipStatusDto status) => status.IsPremium() ? Premium : status.IsEnable() ? Vip : Regular;

    /// <param name="day">From 1.</param>
    public int CalculateLoginBonus(int day) => BaseCoins + AmountPerDay * (Math.Min(day, Steps) - 1);

    /// <param name="month">From 1.</param>
    public int CalculateVipBonus(int month) => BaseVipCoins + AmountPerMonth * (Math.Min(month, Steps) - 1);
}
