/*
 * Carries a public message with its sender's name; the text has the key "B", as in
 * ChatPublicRequest.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PUBLIC_RESPONSE"/>.</summary>
public sealed class ChatPublicResponse
{
    [SfsConvert("A")] public string SenderName { get; set; } = "";
    [SfsConvert("B")] public string MessageText { get; set; } = "";
}
