using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.REGISTER_RESPONSE"/>.</summary>
public sealed class RegisterResponse : RegistrationAnswer
{
    public static RegisterResponse NameTaken => new() { Code = USER_ALREADY_EXISTS };

    /// <summary>
    /// After a registration with Facebook: the encoded token that logs in to the new account, which has no password.
    /// </summary>
    [SfsConvert("B")] public string Data { get; set; } = "";
}
