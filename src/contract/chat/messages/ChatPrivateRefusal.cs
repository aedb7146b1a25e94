using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHAT_PRIVATE_REFUSED"/>.</summary>
public sealed class ChatPrivateRefusal
{
    /// <summary>Who hasn't got the line.</summary>
    [SfsConvert("A")] public string Username { get; set; } = "";

    /// <summary>As the request had it.</summary>
    [SfsConvert("I")] public string UserId { get; set; } = "";

    [SfsConvert("C")] public string MessageText { get; set; } = "";

    /// <summary>Too many others wait for him already; otherwise he reads friends alone.</summary>
    [SfsConvert("B")] public bool IsFull { get; set; }
}
