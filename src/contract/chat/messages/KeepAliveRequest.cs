using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.KEEP_ALIVE"/>, which confirms the received private messages.</summary>
public sealed class KeepAliveRequest
{
    /// <summary>The last message received, or an empty string to confirm all.</summary>
    [SfsConvert("D")] public string MessageId { get; set; } = "";
}
