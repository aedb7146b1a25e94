using System.Collections.Immutable;

namespace Zorvanta.Contract.Players;

/// <summary>A medal for a place in a month's ranking.</summary>
public sealed class RankingMedal
{
    /// <summary>How many players get a medal each month.</summary>
    public const int PerMonth = 100;

    /// <summary>The values of <see cref="month"/>.</summary>
    public static readonly ImmutableArray<string> Months =
    [
        "january", "february", "march", "april", "may", "june",
        "july", "august", "september", "october", "november", "december",
    ];

    public string game { get; set; } = "";
    public int year { get; set; }
    public string month { get; set; } = "";
    public string medal { get; set; } = "";
}
