namespace Zorvanta.Contract.Chat;

/// <summary>The kinds of chat, as they are stored.</summary>
public static class ChatTypes
{
    public const string PRIVATE = "private";
    public const string NOTIFICATION = "notification";
    public const string MATCH = "match";
    public const string PUBLIC = "public";
}
