namespace Zorvanta.Game.Chat;

public static class ChatEvent
{
    /// <summary>The player may talk from now on.</summary>
    public const string ACTIVATE_CHAT = "ACTIVATE_CHAT";

    /// <summary>Show the panel, or close it.</summary>
    public const string TOGGLE_CHAT = "TOGGLE_CHAT";

    /// <summary>Show this <see cref="Conversation"/>.</summary>
    public const string CHAT_START_PRIVATE = "CHAT_START_PRIVATE";

    /// <summary>A <see cref="Conversation"/> has new lines, or the player has read them.</summary>
    public const string CHAT_CHANGE = "CHAT_CHANGE";

    /// <summary>Conversations have come or gone, or more is known of a talker.</summary>
    public const string CHAT_CONTAINER_CHANGE = "CHAT_CONTAINER_CHANGE";

    /// <summary>Somebody at the table says something: a <see cref="ChatMessage"/>.</summary>
    public const string CHAT_MATCH_MESSAGE_RECEIVED = "CHAT_MATCH_MESSAGE_RECEIVED";
}
