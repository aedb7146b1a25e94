using Zorvanta.Contract.Avatars;

namespace Zorvanta.Contract.Players;

/// <summary>A player's data as the server stores it.</summary>
public sealed class PlayerDto
{
    public string userId { get; set; } = "";
    public string username { get; set; } = "";

    /// <summary>The name that the player had as a guest; empty if the name has never changed.</summary>
    public string formerName { get; set; } = "";

    /// <summary>The zone where the player plays now, or played last.</summary>
    public string zoneAlias { get; set; } = "";

    public DeviceDto device { get; set; } = new();
    public CoinDto coin { get; set; } = new();
    public VipStatusDto vipStatus { get; set; } = new();

    public AvatarDto avatar { get; set; } = new();

    /// <summary>One for each zone in which the player has played, and one for the slot machines.</summary>
    public List<ScoreDto> scores { get; set; } = [];

    public LocationDto location { get; set; } = new();
    public PlayerStatusDto playerStatus { get; set; } = new();
    public List<RankingMedal> rankingMedals { get; set; } = [];
    public SexDto sex { get; set; } = new();

    /// <summary>The name of the cue in use; empty for the default cue.</summary>
    public string cue { get; set; } = "";

    /// <summary>
    /// Whether this is the player's current or former name. Old lists and chat messages still contain the former one.
    /// </summary>
    public bool IsCalled(string name) => name.Length > 0 && (name == username || name == formerName);
}
