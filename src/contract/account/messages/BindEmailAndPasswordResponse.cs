using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD_RESPONSE"/>.</summary>
public sealed class BindEmailAndPasswordResponse : RegistrationAnswer
{
    [SfsConvert("B")] public string EncodedSessionToken { get; set; } = "";
    [SfsConvert("C")] public string Username { get; set; } = "";
    [SfsConvert("E")] public string Email { get; set; } = "";
}
