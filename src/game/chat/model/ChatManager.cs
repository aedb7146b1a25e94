using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>The player's conversations from his log-in, which brings back the private ones, until he goes.</summary>
public sealed class ChatManager(
    ChatContainer chats, ChatContainerRepository repository, PrivateTalk privateTalk, ChatNotices notices, Talkers talkers,
    ISession session, ISerializer serializer)
{
    string owner = "";

    /// <summary>The player has logged in. After a lost connection he finds all as it was.</summary>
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
            // A line to look up later; the lobby has told him already.
            if (!hadNews) Read(chats.NotificationChat);
        }
        var lines = login.ChatMessages.ConvertAll(serializer.Deserialize<ChatMessageDto>).ToLookup(line => line.type);
        foreach (var notice in lines[ChatTypes.NOTIFICATION]) notices.Add(notice.message);
        privateTalk.Receive([.. lines[ChatTypes.PRIVATE]]);
    }

    /// <summary>The player sees the end of the conversation.</summary>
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

    /// <summary>Nobody who comes after him reads what he has written.</summary>
    public void Forget()
    {
        owner = "";
        chats.ClearAllChats();
    }
}
