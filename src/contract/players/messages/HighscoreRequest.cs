using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.HIGHSCORE_REQUEST"/>.</summary>
public sealed class HighscoreRequest
{
    /// <summary>"t" of all time, "m" of the last month.</summary>
    [SfsConvert("A")] public string Temporality { get; set; } = "";
    /// <summary>"a" all, "f" friends, "c" country.</summary>
    [SfsConvert("F")] public string Filter { get; set; } = "";
    /// <summary>"i" from a position, "u" around a player.</summary>
    [SfsConvert("B")] public string ListBy { get; set; } = "";
    [SfsConvert("P")] public long FromIndex { get; set; }
    [SfsConvert("U")] public string UserId { get; set; } = "";
    [SfsConvert("C")] public string CountryCode { get; set; } = "";
}
