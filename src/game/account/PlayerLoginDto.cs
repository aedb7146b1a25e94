namespace Zorvanta.Game.Account;

/// <summary>The data stored on this computer to log a player in again.</summary>
public sealed class PlayerLoginDto
{
    public string username { get; set; } = "";
    public string sessionToken { get; set; } = "";
}
