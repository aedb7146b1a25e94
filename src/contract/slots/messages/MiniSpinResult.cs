/*
 * Combines the kind of result with the same six values as MiniSlotsUserAndSharedStatus, but under
 * other keys, so a change to one of these bodies has to consider the other.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.BET_ON_MINISLOTS_RESPONSE"/>.</summary>
public sealed class MiniSpinResult
{
    [SfsConvert("r")] public string Type { get; set; } = "";
    [SfsConvert("j")] public float Jacktpot { get; set; }
    [SfsConvert("b")] public int Bonus { get; set; }
    [SfsConvert("m")] public float Multiplier { get; set; }
    [SfsConvert("rb")] public int RedBonus { get; set; }
    [SfsConvert("rm")] public float RedMultiplier { get; set; }
    [SfsConvert("sf")] public string SerializedFreeSpins { get; set; } = "";
}
