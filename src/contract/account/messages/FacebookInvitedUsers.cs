/*
 * Carries nothing but a list of text ids, which starts empty, not null.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST"/>.</summary>
public sealed class FacebookInvitedUsers
{
    [SfsConvert("A")] public List<string> Ids { get; set; } = [];
}
