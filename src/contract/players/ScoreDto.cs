namespace Zorvanta.Contract.Players;

/// <summary>The points of a player in one game kind.</summary>
public sealed class ScoreDto
{
    public string zoneAlias { get; set; } = "";
    public long amount { get; set; }
}
