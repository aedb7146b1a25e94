/*
 * Names the venue to look up; SlotsVenueStatusResponse repeats the name exactly as it is spelled
 * here.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The body of <see cref="ExtensionRequestTypes.SUPERSLOTS_STATUS"/>.</summary>
public sealed class SlotsVenueStatusRequest
{
    [SfsConvert("a")] public string Venue { get; set; } = "";
    [SfsConvert("b")] public int Version { get; set; } = 1;
}
