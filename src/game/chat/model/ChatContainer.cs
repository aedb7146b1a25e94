using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>All conversations of the player. Events tell of each change.</summary>
public sealed class ChatContainer(Dispatcher dispatcher)
{
    readonly List<Conversation> privateChats = [];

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
        if (privateChats.Find(chat => talker.Is(chat.Talker)) is { } present) return present;
        var chat = new Conversation(ChatTypes.PRIVATE) { IsMine = isMine };
        chat.Meet(talker, isKnown: false);
        privateChats.Add(chat);
        dispatcher.Dispatch(ChatEvent.CHAT_CONTAINER_CHANGE);
        return chat;
    }

    public void RemoveChat(Conversation chat)
    {
        if (privateChats.Remove(chat)) dispatcher.Dispatch(ChatEvent.CHAT_CONTAINER_CHANGE);
    }

    public void PushMessage(Conversation chat, ChatMessage message)
    {
        chat.PushMessage(message);
        dispatcher.Dispatch(ChatEvent.CHAT_CHANGE, chat);
    }

    /// <summary>The player sees the end of the conversation.</summary>
    public void PullMessages(Conversation chat)
    {
        if (chat.PullMessages()) dispatcher.Dispatch(ChatEvent.CHAT_CHANGE, chat);
    }

    public void ResetMessages(Conversation chat)
    {
        chat.ResetMessages();
        dispatcher.Dispatch(ChatEvent.CHAT_CHANGE, chat);
    }

    public void ClearAllChats()
    {
        privateChats.Clear();
        foreach (var chat in ActiveChats) chat.ResetMessages();
        dispatcher.Dispatch(ChatEvent.CHAT_CONTAINER_CHANGE);
    }

    /// <summary>The server has told of a player.</summary>
    public void UpdatePlayerInfo(Player player)
    {
        Conversation[] found = [.. privateChats.Where(chat => player.Is(chat.Talker))];
        if (found.Length == 0) return;
        found[0].Meet(player, isKnown: true);
        // He has talked to the player under two names.
        foreach (var later in found.Skip(1))
        {
            found[0].Continue(later);
            privateChats.Remove(later);
        }
        dispatcher.Dispatch(ChatEvent.CHAT_CONTAINER_CHANGE);
    }
}
