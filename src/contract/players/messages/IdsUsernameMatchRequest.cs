/*
 * Asks for the ids of players whose names match one text, under "a".
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_REQUEST"/>.</summary>
public sealed class IdsUsernameMatchRequest
{
    [SfsConvert("a")] public string UsernameMatch { get; set; } = "";
}
