/*
 * Carries the bet and a version, which is 3 unless the sender sets another.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.BET_ON_MINISLOTS_REQUEST"/>.</summary>
public sealed class MiniSlotSpinRequest
{
    [SfsConvert("a")] public int Bet { get; set; }
    [SfsConvert("v")] public int Version { get; set; } = 3;
}
