using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PUBLIC_REQUEST"/>.</summary>
public sealed class ChatPublicRequest
{
    [SfsConvert("B")] public string MessageText { get; set; } = "";
}
