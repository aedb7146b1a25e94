using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The answer to a player who adds an e-mail address and a password to their account.</summary>
public abstract class SecuredAnswer : RegistrationAnswer
{
    /// <summary>A new token, or an empty text if the old one remains valid.</summary>
    [SfsConvert("B")] public string EncodedSessionToken { get; set; } = "";
    [SfsConvert("C")] public string Username { get; set; } = "";
    [SfsConvert("E")] public string Email { get; set; } = "";
}
