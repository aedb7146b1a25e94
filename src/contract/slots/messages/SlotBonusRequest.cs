/*
 * Names the venue whose bonus is exchanged, with a version that is 1 unless set.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_BONUS_REQUEST"/>.</summary>
public sealed class SlotBonusRequest
{
    [SfsConvert("a")] public string Venue { get; set; } = "";
    [SfsConvert("b")] public int Version { get; set; } = 1;
}
