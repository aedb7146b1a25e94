using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.DAY_BEGINS"/>: the bonuses of a new day for a player who is already logged in.
/// </summary>
public sealed class DayBeginsResponse
{
    [SfsConvert("a")] public int LoginBonus { get; set; }
    [SfsConvert("b")] public bool HasLoginBonus { get; set; }
    [SfsConvert("c")] public int VipBonus { get; set; }
    [SfsConvert("d")] public bool HasVipBonus { get; set; }
    [SfsConvert("e")] public int SlotsFreeCoins { get; set; }
}
