/*
 * One shape serves both the login request and the allowed response, so a changed key or property
 * affects both directions at once. Texts that aren't set stay empty, not null.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.LOGIN_FACEBOOK_REQUEST"/> and
/// <see cref="ExtensionRequestTypes.LOGIN_FACEBOOK_ALLOWED_RESPONSE"/>.
/// </summary>
public sealed class FacebookBrowserLogin : IConfidential
{
    [SfsConvert("A")] public string Name { get; set; } = "";
    [SfsConvert("B")] public string Id { get; set; } = "";
    [SfsConvert("C")] public string Email { get; set; } = "";
    [SfsConvert("D")] public string AccessToken { get; set; } = "";
    [SfsConvert("H")] public string EncodedSessionToken { get; set; } = "";
}
