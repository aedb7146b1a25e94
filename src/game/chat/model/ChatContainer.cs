using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>All conversations of the player. <see cref="Changed"/> tells of each line and each of them.</summary>
public sealed class ChatContainer
{
    readonly List<Conversation> privateChats = [];

    /// <summary>There are new lines, the player has read some, or conversations and talkers are others.</summary>
    public Signal Changed { get; } = new();

    public Conversation NotificationChat { get; } = new(ChatTypes.NOTIFICATION);
    public Conversation PublicChat { get; } = new(ChatTypes.PUBLIC);
    public Conversation MatchChat { get; } = new(ChatTypes.MATCH);

    /// <summary>In the order in which they began.</summary>
    public IReadOnlyList<Conversation> PrivateChats => privateChats;

    public IEnumerable<Conversation> ActiveChats => [NotificationChat, PublicChat, MatchChat, .. privateChats];

    /// <summary>The conversation with a player; a new one when there is none.</summary>
    /// <param name="isMine">Whether the player at this device begins it.</param>
    public Conversation StartPrivateChat(Player talker, bool isMine)
    {
        if (Find(talker) is { } present) return present;
        var chat = new Conversation(ChatTypes.PRIVATE) { IsMine = isMine };
        chat.Meet(talker, isKnown: false);
        privateChats.Add(chat);
        Changed.Send();
        return chat;
    }

    public Conversation? Find(Player talker) => privateChats.Find(chat => talker.Is(chat.Talker));

    public void RemoveChat(Conversation chat)
    {
        if (privateChats.Remove(chat)) Changed.Send();
    }

    public void PushMessage(Conversation chat, ChatMessage message)
    {
        chat.PushMessage(message);
        Changed.Send();
    }

    /// <summary>The player sees the end of the conversation.</summary>
    public void PullMessages(Conversation chat)
    {
        if (chat.PullMessages()) Changed.Send();
    }

    public void ResetMessages(Conversation chat)
    {
        chat.ResetMessages();
        Changed.Send();
    }

    public void ClearAllChats()
    {
        privateChats.Clear();
        foreach (var chat in ActiveChats) chat.ResetMessages();
        Changed.Send();
    }

    public void Refuse(Conversation chat, string text)
    {
        chat.Refuse(text);
        Changed.Send();
    }

    /// <summary>The server has told of a player.</summary>
    public void UpdatePlayerInfo(Player player)
    {
        if (Find(player) is { } chat) Meet(chat, player);
    }

    /// <summary>The server has told who it is with whom the player talks there.</summary>
    public void Meet(Conversation chat, Player talker)
    {
        chat.Meet(talker, isKnown: true);
        Conversation[] found = [.. privateChats.Where(other => talker.Is(other.Talker))];
        // Of one of them only his name was known.
        foreach (var later in found.Skip(1))
        {
            found[0].Continue(later);
            privateChats.Remove(later);
        }
        Changed.Send();
    }
}
