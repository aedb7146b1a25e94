using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PRIVATE_REFUSED"/>.</summary>
public sealed class ChatPrivateRefusal
{
    /// <summary>The player who didn't receive the message.</summary>
    [SfsConvert("A")] public string Username { get; set; } = "";

    /// <summary>As in the request.</summary>
    [SfsConvert("I")] public string UserId { get; set; } = "";

    [SfsConvert("C")] public string MessageText { get; set; } = "";

    /// <summary>
    /// Whether too many unread messages are waiting for the receiver. Otherwise the receiver accepts only those of friends.
    /// </summary>
    [SfsConvert("B")] public bool IsFull { get; set; }
}
