/*
 * Keeps the keys "A" and "B" of ChatMatchRequest for names and text, and adds the sender's name
 * under "C".
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_MATCH_RESPONSE"/>.</summary>
public sealed class ChatMatchResponse
{
    [SfsConvert("A")] public List<string> PlayerNames { get; set; } = [];
    [SfsConvert("B")] public string MessageText { get; set; } = "";
    [SfsConvert("C")] public string SenderName { get; set; } = "";
}
