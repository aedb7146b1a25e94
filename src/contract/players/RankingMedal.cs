namespace Zorvanta.Contract.Players;

/// <summary>Won in the ranking of a month.</summary>
public sealed class RankingMedal
{
    /// <summary>The best who get one.</summary>
    public const int PerMonth = 100;

    public string game { get; set; } = "";
    public int year { get; set; }
    public string month { get; set; } = "";
    public string medal { get; set; } = "";
}
