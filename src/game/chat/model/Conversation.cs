using Zorvanta.Contract.Chat;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>The lines of one chat, and how far the player has read them.</summary>
/// <param name="type">One of the values of <see cref="ChatTypes"/>.</param>
public sealed class Conversation(string type)
{
    readonly List<ChatMessage> messages = [];
    int readCount;

    public string Type => type;

    /// <summary>With whom the player talks in private.</summary>
    public Player? Talker { get; private set; }

    /// <summary>The server has told who the talker is: until then there is little more than a name.</summary>
    public bool IsTalkerKnown { get; private set; }

    /// <summary>The player has begun it, and not the talker.</summary>
    public bool IsMine { get; init; }

    public IReadOnlyList<ChatMessage> AllMessages => messages;

    public int CountNewMessages => messages.Count - readCount;

    public bool IsPrivate => type == ChatTypes.PRIVATE;

    public void Meet(Player talker, bool isKnown) => (Talker, IsTalkerKnown) = (talker, isKnown);

    public void PushMessage(ChatMessage message)
    {
        messages.Add(message);
        // Whoever says something has read what stands before it.
        if (message.IsMine) PullMessages();
    }

    /// <summary>What the player has written last in these words has reached nobody.</summary>
    public void Refuse(string text)
    {
        int place = messages.FindLastIndex(message => message.IsMine && !message.IsRefused && message.RawMessage == text);
        if (place >= 0) messages[place] = messages[place] with { IsRefused = true };
    }

    /// <summary>Goes on with what was said under another name of the talker.</summary>
    public void Continue(Conversation later)
    {
        if (CountNewMessages == 0) readCount += later.readCount;
        messages.AddRange(later.messages);
    }

    /// <summary>The player has read all; false when he had before.</summary>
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
