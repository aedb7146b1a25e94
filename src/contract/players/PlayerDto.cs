namespace Zorvanta.Contract.Players;

/// <summary>A player as the server records it.</summary>
public sealed class PlayerDto
{
    public string userId { get; set; } = "";
    public string username { get; set; } = "";
}
