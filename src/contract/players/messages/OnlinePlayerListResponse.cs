using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.ONLINE_PLAYER_LIST_RESPONSE"/>.</summary>
public sealed class OnlinePlayerListResponse
{
    /// <summary>Each entry is a player's id, score and status, with "|" between them.</summary>
    [SfsConvert("p")] public List<string> PlayerResponseData { get; set; } = [];
}
