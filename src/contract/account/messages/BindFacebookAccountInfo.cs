/*
 * Carries the Facebook token to bind to the player's account; BindFacebookAccountResponse answers
 * it.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_FACEBOOK_ACCOUNT"/>.</summary>
public sealed class BindFacebookAccountInfo : IConfidential
{
    [SfsConvert("T")] public string FacebookAccessToken { get; set; } = "";
}
