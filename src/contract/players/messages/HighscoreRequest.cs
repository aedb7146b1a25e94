using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.HIGHSCORE_REQUEST"/>.</summary>
public sealed class HighscoreRequest
{
    public const int PageSize = 20;

    public const string TEMPORALITY_TOTAL = "t", TEMPORALITY_LAST_MONTH = "m";
    public const string FILTER_ALL = "a", FILTER_COUNTRY = "c", FILTER_FRIENDS = "f";
    public const string LIST_BY_INDEX = "i", LIST_BY_USER_ID = "u";

    [SfsConvert("A")] public string Temporality { get; set; } = "";
    [SfsConvert("F")] public string Filter { get; set; } = "";
    [SfsConvert("B")] public string ListBy { get; set; } = "";

    /// <summary>The index of the first row, from 0.</summary>
    [SfsConvert("P")] public long FromIndex { get; set; }

    /// <summary>The player around whom the page is centred, or whose friends are listed.</summary>
    [SfsConvert("U")] public string UserId { get; set; } = "";
    [SfsConvert("C")] public string CountryCode { get; set; } = "";
}
