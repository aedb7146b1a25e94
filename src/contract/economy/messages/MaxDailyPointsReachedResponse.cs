using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED"/>.</summary>
public sealed class MaxDailyPointsReachedResponse
{
    [SfsConvert("A")] public string Username { get; set; } = "";
    [SfsConvert("B")] public string ZoneAlias { get; set; } = "";
    [SfsConvert("C")] public string VenueName { get; set; } = "";
}
