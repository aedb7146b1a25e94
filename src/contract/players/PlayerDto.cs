namespace Zorvanta.Contract.Players;

/// <summary>A player as the server records it.</summary>
public sealed class PlayerDto
{
    public string userId { get; set; } = "";
    public string username { get; set; } = "";
    public CoinDto coin { get; set; } = new();
    public VipStatusDto vipStatus { get; set; } = new();

    /// <summary>One for each game kind that the player has played.</summary>
    public List<ScoreDto> scores { get; set; } = [];
}
