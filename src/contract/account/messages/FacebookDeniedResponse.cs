using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.LOGIN_FACEBOOK_DENIED_RESPONSE"/> and
/// <see cref="ExtensionRequestTypes.REGISTER_FACEBOOK_DENIED_RESPONSE"/>.
/// </summary>
public sealed class FacebookDeniedResponse
{
    /// <summary>One of <see cref="LoginCode"/>.</summary>
    [SfsConvert("A")] public string Code { get; set; } = LoginCode.LOGIN_ERROR_BAD_CREDENTIAL;
}
