using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The answer to <see cref="BindFacebookAccountInfo"/>: from now on the player can log in with Facebook.</summary>
public sealed class BindFacebookAccountResponse
{
    [SfsConvert("A")] public string FacebookBusinessToken { get; set; } = "";
}
