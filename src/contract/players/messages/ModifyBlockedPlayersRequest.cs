using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.BLOCK_PLAYERS_REQUEST"/> and
/// <see cref="ExtensionRequestTypes.UNBLOCK_PLAYERS_REQUEST"/>.
/// </summary>
public sealed class ModifyBlockedPlayersRequest
{
    [SfsConvert("b")] public List<string> BlockedIds { get; set; } = [];
}
