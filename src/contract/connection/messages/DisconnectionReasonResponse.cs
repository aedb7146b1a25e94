/*
 * Carries the reason for a disconnection as plain text, which is empty until it is set.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Connection;

/// <summary>The body of <see cref="ExtensionRequestTypes.SERVER_DISCONNECT_USER_RESPONSE"/>.</summary>
public sealed class DisconnectionReasonResponse
{
    [SfsConvert("a")] public string Reason { get; set; } = "";
}
