using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>All conversations of the player. Events tell of each change.</summary>
public sealed class ChatContainer(Dispatcher dispatcher, IZoneConfiguration zone)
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
    public Conversation StartPrivateChat(string talker, bool isMine)
    {
        if (privateChats.Find(chat => chat.Talker!.Username == talker) is { } present) return present;
        var chat = new Conversation(ChatTypes.PRIVATE)
        {
            Talker = new(new PlayerDto { username = talker }, zone.AppZone),
            IsMine = isMine,
        };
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
        if (privateChats.Find(chat => chat.Talker!.Username == player.Username) is not { } chat) return;
        chat.Talker = player;
        dispatcher.Dispatch(ChatEvent.CHAT_CONTAINER_CHANGE);
    }
}
