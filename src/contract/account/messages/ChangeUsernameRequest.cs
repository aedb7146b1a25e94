using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.DEFINE_USER_NAME"/>.</summary>
public sealed class ChangeUsernameRequest
{
    [SfsConvert("A")] public string NewUsername { get; set; } = "";
}
