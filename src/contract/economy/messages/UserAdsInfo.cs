using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.USER_ADS_DATA"/>: what decides which advertisements a player gets.
/// </summary>
public sealed class UserAdsInfo
{
    [SfsConvert("userId")] public string UserId { get; set; } = "";
    [SfsConvert("isVip")] public bool IsVip { get; set; }

    /// <summary>Days in a row on which the player has logged in.</summary>
    [SfsConvert("consecutiveLoginBonus")] public int ConsecutiveLoginBonus { get; set; }

    [SfsConvert("matchesInAWeek")] public int MatchesInAWeek { get; set; }
    [SfsConvert("realPaymentsInThreeMonths")] public int RealPaymentsInThreeMonths { get; set; }
    [SfsConvert("realPaymentsInTwelveMonths")] public int RealPaymentsInTwelveMonths { get; set; }

    /// <summary>The player's highest level in any game kind.</summary>
    [SfsConvert("maxLevelGame")] public int MaxLevelGame { get; set; }
}
