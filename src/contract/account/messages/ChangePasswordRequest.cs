/*
 * Carries the new and the current password as two texts, both of them empty until set.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHANGE_PASSWORD_REQUEST"/>.</summary>
public sealed class ChangePasswordRequest : IConfidential
{
    [SfsConvert("A")] public string NewPassword { get; set; } = "";
    [SfsConvert("B")] public string CurrentPassword { get; set; } = "";
}
