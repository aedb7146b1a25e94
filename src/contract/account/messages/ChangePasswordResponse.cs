using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHANGE_PASSWORD_RESPONSE"/>.</summary>
public sealed class ChangePasswordResponse
{
    [SfsConvert("D")] public string NewEncodedSessionToken { get; set; } = "";
    [SfsConvert("C")] public bool StatusResponse { get; set; }

    /// <summary>After too many wrong passwords: the seconds until the current password may be tried again.</summary>
    [SfsConvert("E")] public int WaitSeconds { get; set; }
}
