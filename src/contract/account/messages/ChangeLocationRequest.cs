/*
 * Carries the player's new country; NeedAccount lists its command, so visitors can't send it.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHANGE_PLAYER_COUNTRY_REQUEST"/>.</summary>
public sealed class ChangeLocationRequest
{
    [SfsConvert("A")] public string CountryCode { get; set; } = "";
}
