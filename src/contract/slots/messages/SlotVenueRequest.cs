using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.ENTER_SUPERSLOTS_VENUE"/>,
/// <see cref="ExtensionRequestTypes.EXIT_SUPERSLOTS_VENUE"/>,
/// <see cref="ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_VENUE_BONUS_REQUEST"/>.
/// </summary>
public sealed class SlotVenueRequest
{
    [SfsConvert("a")] public string Venue { get; set; } = "";
}
