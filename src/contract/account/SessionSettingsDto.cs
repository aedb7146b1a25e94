namespace Zorvanta.Contract.Account;

/// <summary>A player's settings as the server stores them.</summary>
public sealed class SessionSettingsDto
{
    /// <summary>A locale such as "pt", or a name such as "Portuguese".</summary>
    public string language { get; set; } = "en";

    public bool music { get; set; } = true;
    public bool fx { get; set; } = true;
    public string privateChat { get; set; } = SettingsType.PRIVATE_CHAT_FRIENDS_ONLY;
    public string challenge { get; set; } = SettingsType.CHALLENGE_ALL;
    public string friendsNot { get; set; } = SettingsType.FRIENDSHIP_NOTIFICATION_ALL;

    /// <summary>How often the player has changed their country.</summary>
    public int country { get; set; }
}
