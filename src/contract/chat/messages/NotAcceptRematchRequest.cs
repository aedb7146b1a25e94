/*
 * Carries a list of player names without their ids; the list is empty, not null, until set.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_USER_NOT_ACCEPT_REMATCH_REQUEST"/>.</summary>
public sealed class NotAcceptRematchRequest
{
    [SfsConvert("a")] public List<string> PlayerNames { get; set; } = [];
}
