namespace Zorvanta.Contract.Players;

/// <summary>A player's points in one zone.</summary>
public sealed class ScoreDto
{
    /// <summary>The zone for points of the slot machines.</summary>
    public const string SLOTS_ZONE = "slo";

    public string zoneAlias { get; set; } = "";
    public long amount { get; set; }
}
