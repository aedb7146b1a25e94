/*
 * Collects the name, e-mail address, password and profile of a new account under whole words as
 * keys, where RegisterResponse uses single letters. Face stays 0 unless it is set, which leaves
 * the avatar to the server.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.REGISTER"/>.</summary>
public sealed class RegisterInfo : IConfidential
{
    [SfsConvert("username")] public string Username { get; set; } = "";
    [SfsConvert("email")] public string Email { get; set; } = "";
    [SfsConvert("password")] public string Password { get; set; } = "";
    [SfsConvert("sex")] public string Sex { get; set; } = "";

    /// <summary>See <see cref="SelectSexRequest.Face"/>.</summary>
    [SfsConvert("face")] public int Face { get; set; }

    [SfsConvert("country")] public string CountryCode { get; set; } = "";
    [SfsConvert("language")] public string Language { get; set; } = "";
}
