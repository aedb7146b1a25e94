/*
 * Pairs a Facebook access token with a user id, each an empty text until it is filled in.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.USER_BY_FACEBOOK_ACCOUNT"/>.</summary>
public sealed class UserIdByFacebookAccessToken : IConfidential
{
    [SfsConvert("A")] public string FacebookAccessToken { get; set; } = "";
    [SfsConvert("B")] public string UserId { get; set; } = "";
}
