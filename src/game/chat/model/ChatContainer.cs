using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>All conversations of the player. Every change to them or their messages sends <see cref="Changed"/>.</summary>
public sealed class ChatContainer
{
    readonly List<Conversation> privateChats = [];

    /// <summary>Sent when messages arrive or are read, and when a conversation or the data of its talker changes.</summary>
    public Signal Changed { get; } = new();

    public Conversation NotificationChat { get; } = new(ChatTypes.NOTIFICATION);
    public Conversation PublicChat { get; } = new(ChatTypes.PUBLIC);
    public Conversation MatchChat { get; } = new(ChatTypes.MATCH);

    /// <summary>In the order in which they began.</summary>
    public IReadOnlyList<Conversation> PrivateChats => privateChats;

    public IEnumerable<Conversation> ActiveChats => [NotificationChat, PublicChat, MatchChat, .. privateChats];

    /// <summary>Returns the conversation with a player. Creates it if there is none.</summary>
    /// <param name="isMine">Whether a new conversation counts as started by the player at this computer.</param>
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

    /// <summary>Marks all messages of the conversation as read.</summary>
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

    /// <summary>Updates the conversation with a player, if there is one, after their data has arrived.</summary>
    public void UpdatePlayerInfo(Player player)
    {
        if (Find(player) is { } chat) Meet(chat, player);
    }

    /// <summary>
    /// Sets the talker of a conversation as the server describes them, and merges conversations with the same player.
    /// </summary>
    public void Meet(Conversation chat, Player talker)
    {
        chat.Meet(talker, isKnown: true);
        Conversation[] found = [.. privateChats.Where(other => talker.Is(other.Talker))];
        // There are two if one of them knew the talker only by name until now.
        foreach (var later in found.Skip(1))
        {
            found[0].Continue(later);
            privateChats.Remove(later);
        }
        Changed.Send();
    }
}
