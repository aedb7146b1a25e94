using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.PLAYERS_IN_SIGHT_RESPONSE"/>.</summary>
public sealed class PlayersInSightResponse
{
    /// <summary>Each a player's id, presence and game kind, with "|" between them.</summary>
    [SfsConvert("s")] public List<string> Seen { get; set; } = [];

    /// <summary>Who has come into the list of those online, as <see cref="OnlinePlayerListResponse"/> has them.</summary>
    [SfsConvert("c")] public List<string> Newcomers { get; set; } = [];
}
