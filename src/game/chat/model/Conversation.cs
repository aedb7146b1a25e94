using Zorvanta.Contract.Chat;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>The messages of one chat, and how many of them the player has read.</summary>
/// <param name="type">One of the values of <see cref="ChatTypes"/>.</param>
public sealed class Conversation(string type)
{
    readonly List<ChatMessage> messages = [];
    int readCount;

    public string Type => type;

    /// <summary>The other player of a private conversation.</summary>
    public Player? Talker { get; private set; }

    /// <summary>Whether the server has sent the talker's data. Until then little more than their name is known.</summary>
    public bool IsTalkerKnown { get; private set; }

    /// <summary>Whether the player at this computer started the conversation, not the talker.</summary>
    public bool IsMine { get; init; }

    public IReadOnlyList<ChatMessage> AllMessages => messages;

    public int CountNewMessages => messages.Count - readCount;

    public bool IsPrivate => type == ChatTypes.PRIVATE;

    public void Meet(Player talker, bool isKnown) => (Talker, IsTalkerKnown) = (talker, isKnown);

    public void PushMessage(ChatMessage message)
    {
        messages.Add(message);
        // A player who writes has read the messages before.
        if (message.IsMine) PullMessages();
    }

    /// <summary>Marks the player's last message with this text as not delivered.</summary>
    public void Refuse(string text)
    {
        int place = messages.FindLastIndex(message => message.IsMine && !message.IsRefused && message.RawMessage == text);
        if (place >= 0) messages[place] = messages[place] with { IsRefused = true };
    }

    /// <summary>Appends the messages of another conversation with the same player.</summary>
    public void Continue(Conversation later)
    {
        if (CountNewMessages == 0) readCount += later.readCount;
        messages.AddRange(later.messages);
    }

    /// <summary>Marks all messages as read.</summary>
    /// <returns>Whether any were unread.</returns>
    public bool PullMessages()
    {
        bool hadNew = CountNewMessages > 0;
        readCount = messages.Count;
        return hadNew;
    }

    public void ResetMessages()
    {
        messages.Clear();
        readCount = 0;
    }
}
