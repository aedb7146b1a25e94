using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.PLAYERS_IN_SIGHT_REQUEST"/>: the players on the sender's screen, in place of
/// those in the last request. The server reports when one of them comes, goes, sits down or changes the game.
/// </summary>
public sealed class PlayersInSightRequest
{
    /// <summary>More never fit on the screen.</summary>
    public const int MostIds = ObjectInfoRequest.MostIds;

    [SfsConvert("i")] public List<string> Ids { get; set; } = [];

    /// <summary>Whether the list of online players is on the screen, so that the server also reports newcomers.</summary>
    [SfsConvert("l")] public bool SeesList { get; set; }
}
