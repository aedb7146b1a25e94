using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.VENUE_PLAYERS_RESPONSE"/>: how many players are in each venue of the zone.
/// </summary>
public sealed class VenuePlayersResponse
{
    [SfsConvert("V")] public List<string> Venues { get; set; } = [];

    /// <summary>In the order of <see cref="Venues"/>.</summary>
    [SfsConvert("C")] public List<int> Counts { get; set; } = [];
}
