/*
 * Carries only the new status; the body doesn't say whose it is.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.UPDATE_PLAYER_STATUS_REQUEST"/>.</summary>
public sealed class UpdatePlayerStatusRequest
{
    [SfsConvert("A")] public string Status { get; set; } = "";
}
