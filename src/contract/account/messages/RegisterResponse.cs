using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.REGISTER_RESPONSE"/>.</summary>
public sealed class RegisterResponse : RegistrationAnswer
{
    public static RegisterResponse NameTaken => new() { Code = USER_ALREADY_EXISTS };

    /// <summary>The generated password, encoded, after a registration by a social network.</summary>
    [SfsConvert("B")] public string Data { get; set; } = "";
}
