using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.SAVE_SETTINGS_REQUEST"/>.</summary>
public sealed class SettingsSaveRequest
{
    [SfsConvert("A")] public string SerializedSettings { get; set; } = "";
}
