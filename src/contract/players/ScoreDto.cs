namespace Zorvanta.Contract.Players;

/// <summary>The points of a player in one game kind.</summary>
public sealed class ScoreDto
{
    /// <summary>The slot machines count like a game kind of their own.</summary>
    public const string SLOTS_ZONE = "slo";

    public string zoneAlias { get; set; } = "";
    public long amount { get; set; }
}
