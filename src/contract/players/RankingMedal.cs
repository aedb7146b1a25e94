using System.Collections.Immutable;

namespace Zorvanta.Contract.Players;

/// <summary>Won in the ranking of a month.</summary>
public sealed class RankingMedal
{
    /// <summary>The best who get one.</summary>
    public const int PerMonth = 100;

    /// <summary>What the months are called in <see cref="month"/>.</summary>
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
