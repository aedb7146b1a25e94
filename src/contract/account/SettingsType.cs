/*
 * Supplies the strings for privateChat, challenge and friendsNot in SessionSettingsDto. Stored
 * settings contain them, so a renamed value no longer matches older records.
 */
namespace Zorvanta.Contract.Account;

/// <summary>The values of the settings with more choices than on and off.</summary>
public static class SettingsType
{
    /// <summary>
    /// The default, and the widest choice here: private chat has no "all" value.
    /// </summary>
    public const string PRIVATE_CHAT_FRIENDS_ONLY = "PRIVATE_CHAT_FRIENDS_ONLY";
    public const string PRIVATE_CHAT_DISABLE = "PRIVATE_CHAT_DISABLE";
    public const string CHALLENGE_ALL = "CHALLENGE_ALL";
    public const string CHALLENGE_FRIENDS_ONLY = "CHALLENGE_FRIENDS_ONLY";
    public const string CHALLENGE_DISABLE = "CHALLENGE_DISABLE";
    public const string FRIENDSHIP_NOTIFICATION_ALL = "FRIENDSHIP_NOTIFICATION_ALL";
    public const string FRIENDSHIP_NOTIFICATION_DISABLE = "FRIENDSHIP_NOTIFICATION_DISABLE";
}
