using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>Restores the player's conversations at the log-in, and clears them at the end of the session.</summary>
public sealed class ChatManager(
    ChatContainer chats, ChatContainerRepository repository, PrivateTalk privateTalk, ChatNotices notices, Talkers talkers,
    ISession session, ISerializer serializer)
{
    string owner = "";

    /// <summary>
    /// Prepares the chat after a log-in. If the same player has reconnected, their conversations stay as they are.
    /// </summary>
    public void Begin(LoginResult login)
    {
        if (session.Player is not { } me) return;
        bool isOther = owner != me.UserId;
        if (isOther) chats.ClearAllChats();
        owner = me.UserId;
        // The player may have chatted in another window since the last log-in here.
        if (isOther || repository.HasChanged) repository.Restore(me);
        talkers.Ask();
        if (me.HasLoginBonus)
        {
            bool hadNews = chats.NotificationChat.CountNewMessages > 0;
            notices.Add(Trans.Vars(
                Trans.DailyCoins.daily_bonus_chat_message, ("coins", MyUtils.NumberToPoints(me.LoginBonusCoins))));
            // The lobby announces the bonus already, so its notice counts as read.
            if (!hadNews) Read(chats.NotificationChat);
        }
        var lines = login.ChatMessages.ConvertAll(serializer.Deserialize<ChatMessageDto>).ToLookup(line => line.type);
        foreach (var notice in lines[ChatTypes.NOTIFICATION]) notices.Add(notice.message);
        privateTalk.Receive([.. lines[ChatTypes.PRIVATE]]);
        privateTalk.SendAgain(login);
    }

    /// <summary>Marks the conversation as read.</summary>
    public void Read(Conversation chat)
    {
        if (chat.CountNewMessages == 0) return;
        chats.PullMessages(chat);
        if (chat.IsPrivate || chat == chats.NotificationChat) repository.Persist();
    }

    public void RemoveChat(Conversation chat)
    {
        chats.RemoveChat(chat);
        repository.Persist();
    }

    /// <summary>Clears all conversations from memory, so that the next player at this computer can't read them.</summary>
    public void Forget()
    {
        owner = "";
        privateTalk.Forget();
        chats.ClearAllChats();
    }
}
