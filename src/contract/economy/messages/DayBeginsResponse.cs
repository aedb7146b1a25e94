using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.DAY_BEGINS"/>: what a log-in would bring to a player who is there already.
/// </summary>
public sealed class DayBeginsResponse
{
    [SfsConvert("a")] public int LoginBonus { get; set; }
    [SfsConvert("b")] public bool HasLoginBonus { get; set; }
    [SfsConvert("c")] public int VipBonus { get; set; }
    [SfsConvert("d")] public bool HasVipBonus { get; set; }
    [SfsConvert("e")] public int SlotsFreeCoins { get; set; }
}
