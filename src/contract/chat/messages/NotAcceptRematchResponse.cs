/*
 * Identifies a single player by name and id, whereas "a" in NotAcceptRematchRequest holds a list
 * of names.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_USER_NOT_ACCEPT_REMATCH_RESPONSE"/>.</summary>
public sealed class NotAcceptRematchResponse
{
    [SfsConvert("a")] public string PlayerName { get; set; } = "";

    [SfsConvert("i")] public string UserId { get; set; } = "";
}
