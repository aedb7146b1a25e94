using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.USER_RANKING_RESPONSE"/>.</summary>
public sealed class RankingResponse
{
    [SfsConvert("U")] public string UserId { get; set; } = "";

    /// <summary>Places begin at 1; -1 is none.</summary>
    [SfsConvert("T")] public long TotalRanking { get; set; }
    [SfsConvert("M")] public long MonthRanking { get; set; }
    /// <summary>Its key is the one that the request uses for the country.</summary>
    [SfsConvert("C")] public long FriendsRanking { get; set; }
    [SfsConvert("F")] public long CountryRanking { get; set; }

    /// <summary>The matches that the player has played to their end, and those that he has won.</summary>
    [SfsConvert("P")] public long MatchesPlayed { get; set; }
    [SfsConvert("W")] public long MatchesWon { get; set; }
}
