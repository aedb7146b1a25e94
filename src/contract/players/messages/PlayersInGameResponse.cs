/*
 * Returns the zone with its count, so that answers about several zones can be told apart.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.PLAYERS_IN_GAME_RESPONSE"/>.</summary>
public sealed class PlayersInGameResponse
{
    [SfsConvert("Z")] public string Zone { get; set; } = "";
    [SfsConvert("C")] public int Count { get; set; }
}
