using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.PLAYERS_IN_SIGHT_REQUEST"/>: whom the player sees now, in place of whom he saw
/// before. Until he sees others he hears who of them comes, goes, sits down or changes the game.
/// </summary>
public sealed class PlayersInSightRequest
{
    /// <summary>Nobody has more on his screen.</summary>
    public const int MostIds = ObjectInfoRequest.MostIds;

    [SfsConvert("i")] public List<string> Ids { get; set; } = [];

    /// <summary>He looks at those who are online, and wants to know of newcomers.</summary>
    [SfsConvert("l")] public bool SeesList { get; set; }
}
