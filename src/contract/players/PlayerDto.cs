using Zorvanta.Contract.Avatars;

namespace Zorvanta.Contract.Players;

/// <summary>A player as the server records it.</summary>
public sealed class PlayerDto
{
    public string userId { get; set; } = "";
    public string username { get; set; } = "";

    /// <summary>What he was called before he named himself; empty when he has one name all along.</summary>
    public string formerName { get; set; } = "";

    /// <summary>The game kind that he plays now, or played last.</summary>
    public string zoneAlias { get; set; } = "";

    public DeviceDto device { get; set; } = new();
    public CoinDto coin { get; set; } = new();
    public VipStatusDto vipStatus { get; set; } = new();

    public AvatarDto avatar { get; set; } = new();

    /// <summary>One for each game kind that the player has played, and one for the slot machines.</summary>
    public List<ScoreDto> scores { get; set; } = [];

    public LocationDto location { get; set; } = new();
    public PlayerStatusDto playerStatus { get; set; } = new();
    public List<RankingMedal> rankingMedals { get; set; } = [];
    public SexDto sex { get; set; } = new();

    /// <summary>The name of the cue that he plays with; empty is the one that everybody has.</summary>
    public string cue { get; set; } = "";

    /// <summary>Whether a name is his, or was: old lists and letters still hold that one.</summary>
    public bool IsCalled(string name) => name.Length > 0 && (name == username || name == formerName);
}
