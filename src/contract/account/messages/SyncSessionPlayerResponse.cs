/*
 * Transports player data and products data as two separate texts, which it neither parses nor
 * checks.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE"/>.</summary>
public sealed class SyncSessionPlayerResponse
{
    [SfsConvert("A")] public string PlayerData { get; set; } = "";
    [SfsConvert("B")] public string ProductsData { get; set; } = "";
}
