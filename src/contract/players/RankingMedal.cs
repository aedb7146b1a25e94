namespace Zorvanta.Contract.Players;

/// <summary>Won in the ranking of a month.</summary>
public sealed class RankingMedal
{
    public string game { get; set; } = "";
    public int year { get; set; }
    public string month { get; set; } = "";
    public string medal { get; set; } = "";
}
