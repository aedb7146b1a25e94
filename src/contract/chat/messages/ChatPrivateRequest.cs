using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PRIVATE_REQUEST"/>.</summary>
public sealed class ChatPrivateRequest
{
    [SfsConvert("A")] public string Username { get; set; } = "";

    /// <summary>The receiver's id. If it is empty, the name counts.</summary>
    [SfsConvert("I")] public string UserId { get; set; } = "";

    [SfsConvert("B")] public string MessageText { get; set; } = "";

    /// <summary>Unique for each message; one that is sent again keeps it. Older games send none.</summary>
    [SfsConvert("D")] public string MessageId { get; set; } = "";
}
