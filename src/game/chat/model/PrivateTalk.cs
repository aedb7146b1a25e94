using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>Sends and receives private messages between friends.</summary>
public sealed class PrivateTalk(
    ChatContainer chats, ChatContainerRepository repository, Talkers talkers, ISession session, Settings settings,
    ISmartfoxServerMediator server, WritingPace pace, INotificationPanelLauncher notifications)
{
    /// <summary>The player's messages that the server hasn't confirmed yet.</summary>
    readonly List<ChatPrivateRequest> unconfirmed = [];

    /// <summary>Whether the server confirms messages. Older ones don't, so that nothing can be sent again.</summary>
    bool isConfirming;

    /// <summary>The number of unread private messages and notices. Messages to all players don't count.</summary>
    public int CountNewMessages => chats.PrivateChats.Where(chat => !IsBlocked(chat)).Append(chats.NotificationChat)
        .Sum(chat => chat.CountNewMessages);

    public bool IsBlocked(Conversation chat) => chat.Talker is { } talker && session.Player?.IsBlocked(talker.UserId) == true;

    /// <summary>Whether the player may write to another one, who must be a friend.</summary>
    public bool MayWriteTo(Player player) =>
        session.Player is { } me && me.IsFriend(player.UserId) && !me.IsBlocked(player.UserId);

    /// <returns>Whether the message was sent.</returns>
    public bool Send(Player receiver, string text)
    {
        if (session.Player is not { } me || !MayWriteTo(receiver) || !pace.TryTake()) return false;
        var line = new ChatPrivateRequest
        {
            UserId = receiver.UserId,
            Username = receiver.Username,
            MessageText = text,
            MessageId = $"{Guid.NewGuid()}",
        };
        if (isConfirming) unconfirmed.Add(line);
        server.RequestChatPrivateMessage(line);
        Take(chats.StartPrivateChat(receiver, isMine: true), new(ChatTypes.PRIVATE, text, me.Username, IsMine: true));
        return true;
    }

    public void ReceiveConfirmation(ChatPrivateConfirmation line) =>
        unconfirmed.RemoveAll(sent => sent.MessageId == line.MessageId);

    /// <summary>Called after a log-in. Sends the messages again that may have been lost with the last connection.</summary>
    public void SendAgain(LoginResult login)
    {
        isConfirming = login.ConfirmsMessages;
        if (!isConfirming) Forget();
        unconfirmed.ForEach(server.RequestChatPrivateMessage);
    }

    public void Forget() => unconfirmed.Clear();

    public void Receive(ChatPrivateResponse line)
    {
        Receive(line.SenderId, line.SenderName, line.MessageText, line.MessageId);
        Confirm(line.MessageId);
    }

    /// <summary>
    /// Receives the messages from the time when the player was offline. They come with the answer to the log-in.
    /// </summary>
    public void Receive(IReadOnlyList<ChatMessageDto> waiting)
    {
        foreach (var line in waiting) Receive(line.senderId, line.senderName, line.message, line.id);
        if (waiting.Count > 0) Confirm(waiting[^1].id);
    }

    void Receive(string senderId, string senderName, string text, string id)
    {
        if (!settings.HasPrivateChat) return;
        var chat = talkers.Find(senderId, senderName);
        // If the connection breaks before the confirmation arrives, the server sends the message again.
        if (id.Length == 0 || chat.AllMessages.All(message => message.Id != id))
            Take(chat, new(ChatTypes.PRIVATE, text, senderName) { Id = id });
    }

    /// <summary>Marks a message as not delivered and notifies the player of the reason.</summary>
    public void ReceiveRefusal(ChatPrivateRefusal refusal)
    {
        var chat = talkers.Find(refusal.UserId, refusal.Username);
        chats.Refuse(chat, refusal.MessageText);
        repository.Persist();
        notifications.Toast(Trans.Vars(
            refusal.IsFull ? Trans.Chat.too_many_unread : Trans.Chat.not_among_friends,
            ("name", chat.Talker!.ShownName())));
    }

    /// <summary>Confirms the received messages. The server stores them until then, in case the connection was lost.</summary>
    void Confirm(string lastId) => server.Request(ExtensionRequestTypes.KEEP_ALIVE, new KeepAliveRequest { MessageId = lastId });

    void Take(Conversation chat, ChatMessage message)
    {
        chats.PushMessage(chat, message);
        repository.Persist();
    }
}
