using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.REGISTER_GUEST"/>. Confidential because the answer contains a token.
/// </summary>
public sealed class RegisterGuestInfo : IConfidential
{
    [SfsConvert("username")] public string Username { get; set; } = "";
    [SfsConvert("sex")] public string Sex { get; set; } = "";
    [SfsConvert("country")] public string CountryCode { get; set; } = "";
    [SfsConvert("language")] public string Language { get; set; } = "";
}
