using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PRIVATE_RESPONSE"/>.</summary>
public sealed class ChatPrivateResponse
{
    [SfsConvert("A")] public string Username { get; set; } = "";
    [SfsConvert("B")] public string MessageText { get; set; } = "";
    [SfsConvert("C")] public string SenderName { get; set; } = "";

    [SfsConvert("I")] public string SenderId { get; set; } = "";

    /// <summary>Unique for each message. The next log-in may bring the same message again.</summary>
    [SfsConvert("D")] public string MessageId { get; set; } = "";
}
