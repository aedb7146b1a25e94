using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.VENUE_PLAYERS_RESPONSE"/>: how many players are at each venue of the game kind.
/// </summary>
public sealed class VenuePlayersResponse
{
    [SfsConvert("V")] public List<string> Venues { get; set; } = [];

    /// <summary>In the order of the venues.</summary>
    [SfsConvert("C")] public List<int> Counts { get; set; } = [];
}
