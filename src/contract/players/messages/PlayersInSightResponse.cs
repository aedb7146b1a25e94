using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.PLAYERS_IN_SIGHT_RESPONSE"/>.</summary>
public sealed class PlayersInSightResponse
{
    /// <summary>Each entry is a player's id, status and zone, with "|" between them.</summary>
    [SfsConvert("s")] public List<string> Seen { get; set; } = [];

    /// <summary>Players who came online, in the form of <see cref="OnlinePlayerListResponse"/>.</summary>
    [SfsConvert("c")] public List<string> Newcomers { get; set; } = [];
}
