/*
 * Pairs an e-mail address with a password under the keys E and P, both empty until set.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD"/>.</summary>
public sealed class ConfirmAccountEmailInfo : IConfidential
{
    [SfsConvert("E")] public string Email { get; set; } = "";
    [SfsConvert("P")] public string Password { get; set; } = "";
}
