namespace Zorvanta.Contract.Players;

/// <summary>What a player is doing.</summary>
public sealed class PlayerStatusDto
{
    public const string OFFLINE = "of";
    public const string IDLE = "id";
    public const string OFFLINE_MATCH = "fm";
    public const string ONLINE_MATCH = "om";
    public const string SPECTATOR = "sp";

    public string status { get; set; } = OFFLINE;

    public bool IsOnline() => status != OFFLINE;

    public bool IsPlaying() => status is OFFLINE_MATCH or ONLINE_MATCH;
}
