using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The answer to <see cref="BindFacebookAccountInfo"/>: the profile opens the player's account from now on.</summary>
public sealed class BindFacebookAccountResponse
{
    [SfsConvert("A")] public string FacebookBusinessToken { get; set; } = "";
}
