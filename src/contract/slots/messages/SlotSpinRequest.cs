/*
 * Describes a spin by its bet per line and number of lines, not by the whole stake: 25 coins on 30
 * lines make 750.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST"/>.</summary>
public sealed class SlotSpinRequest
{
    [SfsConvert("a")] public int BetPerLine { get; set; }
    [SfsConvert("b")] public int Lines { get; set; }
    [SfsConvert("c")] public string Venue { get; set; } = "";
    [SfsConvert("d")] public int Version { get; set; } = 1;
}
