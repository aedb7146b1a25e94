/*
 * Carries what turns a guest into an account with an e-mail address and password. The answer comes
 * back under the same command code.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST"/>.</summary>
public sealed class BindEmailAccountToGuest : IConfidential
{
    [SfsConvert("A")] public string UserId { get; set; } = "";
    [SfsConvert("B")] public string Username { get; set; } = "";
    [SfsConvert("C")] public string Email { get; set; } = "";
    /// <summary>
    /// Plain text within the message, which is why the class is marked IConfidential.
    /// </summary>
    [SfsConvert("D")] public string Password { get; set; } = "";
    [SfsConvert("E")] public string Gender { get; set; } = "";

    /// <summary>See <see cref="SelectSexRequest.Face"/>.</summary>
    [SfsConvert("F")] public int Face { get; set; }
}
