using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.USER_RANKING_RESPONSE"/>.</summary>
public sealed class RankingResponse
{
    [SfsConvert("U")] public string UserId { get; set; } = "";

    /// <summary>Places begin at 1; -1 means that the player isn't in the ranking.</summary>
    [SfsConvert("T")] public long TotalRanking { get; set; }
    [SfsConvert("M")] public long MonthRanking { get; set; }
    /// <summary>Has the key "C", which stands for the country in the request.</summary>
    [SfsConvert("C")] public long FriendsRanking { get; set; }
    [SfsConvert("F")] public long CountryRanking { get; set; }
}
