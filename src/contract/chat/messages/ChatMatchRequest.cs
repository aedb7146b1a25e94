/*
 * Carries a text and a list of player names, under the same two keys as in ChatMatchResponse.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_MATCH_REQUEST"/>.</summary>
public sealed class ChatMatchRequest
{
    [SfsConvert("A")] public List<string> PlayerNames { get; set; } = [];
    [SfsConvert("B")] public string MessageText { get; set; } = "";
}
