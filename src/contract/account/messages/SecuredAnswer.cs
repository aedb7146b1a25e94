using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The answer to a player who gives his account an address and a password.</summary>
public abstract class SecuredAnswer : RegistrationAnswer
{
    /// <summary>A new one; the empty text keeps the one that the game has.</summary>
    [SfsConvert("B")] public string EncodedSessionToken { get; set; } = "";
    [SfsConvert("C")] public string Username { get; set; } = "";
    [SfsConvert("E")] public string Email { get; set; } = "";
}
