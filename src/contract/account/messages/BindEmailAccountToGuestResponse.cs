using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST"/>.</summary>
public sealed class BindEmailAccountToGuestResponse : RegistrationAnswer
{
    [SfsConvert("B")] public string EncodedSessionToken { get; set; } = "";
    [SfsConvert("C")] public string Username { get; set; } = "";
    [SfsConvert("E")] public string Email { get; set; } = "";
}
