/*
 * Names a player and a country, the two inputs to the places that RankingResponse returns.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.USER_RANKING_REQUEST"/>.</summary>
public sealed class RankingRequest
{
    [SfsConvert("U")] public string UserId { get; set; } = "";
    [SfsConvert("C")] public string CountryCode { get; set; } = "";
}
