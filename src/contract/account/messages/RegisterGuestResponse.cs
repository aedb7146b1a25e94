/*
 * Adds a token and a name to the inherited result; Code starts as REGISTRATION_OK, so failures
 * must set it.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.REGISTER_GUEST_RESPONSE"/>.</summary>
public sealed class RegisterGuestResponse : RegistrationAnswer
{
    [SfsConvert("B")] public string SessionToken { get; set; } = "";
    [SfsConvert("C")] public string Username { get; set; } = "";
}
