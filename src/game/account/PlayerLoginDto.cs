namespace Zorvanta.Game.Account;

/// <summary>What this device keeps of a player, to log in again.</summary>
public sealed class PlayerLoginDto
{
    public string username { get; set; } = "";
    public string sessionToken { get; set; } = "";
}
