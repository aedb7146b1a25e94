/*
 * Pairs the ids found with the text they belong to, under the same key "a" as in the request.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_RESPONSE"/>.</summary>
public sealed class IdsUsernameMatchResponse
{
    [SfsConvert("a")] public string UsernameMatch { get; set; } = "";
    [SfsConvert("b")] public List<string> Ids { get; set; } = [];
}
