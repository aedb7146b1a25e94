/*
 * Uses the same message type as SlotsTournamentStatus, but has keyed fields where that is a JSON
 * document.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_STATUS"/>.</summary>
public sealed class SlotsTournamentStatusRequest
{
    [SfsConvert("a")] public string Venue { get; set; } = "";
    [SfsConvert("b")] public int Version { get; set; } = 1;
}
