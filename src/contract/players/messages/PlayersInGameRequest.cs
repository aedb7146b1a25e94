using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.PLAYERS_IN_GAME_REQUEST"/>, which asks how many players are in a zone.
/// </summary>
public sealed class PlayersInGameRequest
{
    [SfsConvert("Z")] public string Zone { get; set; } = "";
}
