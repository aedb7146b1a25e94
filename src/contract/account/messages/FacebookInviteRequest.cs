/*
 * Sends a request id, a list of ids and a game, with the list starting empty, not null.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.INVITE_FACEBOOK_REQUEST"/>.</summary>
public sealed class FacebookInviteRequest
{
    [SfsConvert("A")] public string RequestId { get; set; } = "";
    [SfsConvert("B")] public List<string> Ids { get; set; } = [];
    [SfsConvert("C")] public string Game { get; set; } = "";
}
