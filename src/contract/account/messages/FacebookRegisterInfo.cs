/*
 * Carries the profile texts and the access token of a registration. The request and the allowed
 * response share this class, so a changed key affects both messages. Sex is plain text here, and
 * values that aren't set stay empty.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.REGISTER_FACEBOOK_REQUEST"/> and
/// <see cref="ExtensionRequestTypes.REGISTER_FACEBOOK_ALLOWED_RESPONSE"/>.
/// </summary>
public sealed class FacebookRegisterInfo : IConfidential
{
    [SfsConvert("A")] public string Username { get; set; } = "";
    [SfsConvert("B")] public string FacebookId { get; set; } = "";
    [SfsConvert("C")] public string Email { get; set; } = "";
    [SfsConvert("D")] public string AccessToken { get; set; } = "";
    [SfsConvert("E")] public string Sex { get; set; } = "";
    [SfsConvert("F")] public string CountryCode { get; set; } = "";
    [SfsConvert("G")] public string Language { get; set; } = "";
}
