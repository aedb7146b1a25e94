/*
 * Gives the jackpot, the count and multiplier of both bonus bars, and the free spins as serialized
 * text, which the receiver has to parse in a second step.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS"/>.</summary>
public sealed class MiniSlotsUserAndSharedStatus
{
    [SfsConvert("A")] public float Jackpot { get; set; }
    [SfsConvert("B")] public int Bonus { get; set; }
    [SfsConvert("C")] public float Multiplier { get; set; }
    [SfsConvert("D")] public int RedBonus { get; set; }
    [SfsConvert("E")] public float RedMultiplier { get; set; }
    [SfsConvert("F")] public string SerializedFreeSpins { get; set; } = "";
}
