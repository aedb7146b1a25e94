using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PRIVATE_CONFIRMED"/>.</summary>
public sealed class ChatPrivateConfirmation
{
    /// <summary>As in the request.</summary>
    [SfsConvert("D")] public string MessageId { get; set; } = "";
}
