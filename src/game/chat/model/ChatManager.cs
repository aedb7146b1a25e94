using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>
/// Through it the player talks: it says who may write where, sends and receives the lines, and keeps the private ones.
/// </summary>
public sealed class ChatManager(
    ChatContainer chats, ChatContainerRepository repository, ISession session, Settings settings, ISmartfoxServerMediator server,
    MatchManager matchManager, PlayerInfoProvider players, PlayerInfoManager acquaintances,
    RelationshipProvider relationships, LiveRegisterLauncher liveRegister, INotificationPanelLauncher notifications,
    ISerializer serializer, TimeProvider time)
{
    readonly ChatPace pace = new(time, ChatPace.GameLines);
    string owner = "", matchId = "";

    /// <summary>The player may talk from now on.</summary>
    public Signal Activated { get; } = new();

    /// <summary>The player wants to see the chat, or to close it.</summary>
    public Signal Toggled { get; } = new();

    /// <summary>The player wants to see this conversation.</summary>
    public Signal<Conversation> PrivateChatStarted { get; } = new();

    /// <summary>Somebody at the table says something.</summary>
    public Signal<ChatMessage> MatchMessageReceived { get; } = new();

    /// <summary><see cref="AreAllPlayerFriends"/> is another.</summary>
    public Signal MatchFriendsChanged { get; } = new();

    /// <summary>Everybody at the table has everybody else as a friend: they may write what they like.</summary>
    public bool AreAllPlayerFriends { get; private set; }

    /// <summary>Lines that nobody has read. Only what is meant for the player alone counts.</summary>
    public int CountNewMessages => chats.PrivateChats.Where(chat => !IsBlocked(chat)).Append(chats.NotificationChat)
        .Sum(chat => chat.CountNewMessages);

    /// <summary>The player has logged in. After a lost connection he finds all as it was.</summary>
    public void Begin(LoginResult login)
    {
        if (session.Player is not { } me) return;
        if (owner != me.UserId)
        {
            chats.ClearAllChats();
            owner = me.UserId;
            repository.Restore(me);
        }
        ResolvePendingRequest();
        if (me.HasLoginBonus)
        {
            SendNotificationMessage(Trans.Vars(Trans.DailyCoins.daily_bonus_chat_message,
                ("coins", MyUtils.NumberToPoints(BonusLadder.Of(me.VipStatus).CalculateLoginBonus(me.LoginBonus)))));
            // A line to look up later; the lobby has told him already.
            chats.PullMessages(chats.NotificationChat);
        }
        foreach (string line in login.ChatMessages)
        {
            var record = serializer.Deserialize<ChatMessageDto>(line);
            if (record.type == ChatTypes.PRIVATE) ReceivePrivateMessage(record.senderName, record.message);
            else if (record.type == ChatTypes.NOTIFICATION) SendNotificationMessage(record.message);
        }
        if (login.ChatMessages.Count > 0) ConfirmPrivateMessages();
    }

    /// <summary>The player may talk, unless he has left meanwhile.</summary>
    public void ActivateChat()
    {
        if (session.Player?.IamGuest() == false) Activated.Send();
    }

    /// <summary>Shows the chat, or closes it. Without an account there is nobody to talk to.</summary>
    public void ToggleChat()
    {
        if (session.Player?.IamGuest() == false) Toggled.Send();
        else liveRegister.LaunchLiveRegister(LiveRegisterLauncher.CHAT_REASON, ToggleChat);
    }

    /// <summary>Nobody who comes after him reads what he has written.</summary>
    public void Forget()
    {
        owner = "";
        chats.ClearAllChats();
        repository.Remove();
    }

    /// <summary>Asks who those are whom the player talks to, as long as the server hasn't told of them.</summary>
    public void ResolvePendingRequest()
    {
        foreach (var talker in chats.PrivateChats.Where(chat => !chat.IsTalkerKnown).Select(chat => chat.Talker!).ToArray())
        {
            if (talker.UserId.Length > 0) players.RequestPlayerInfoList([talker.UserId], Meet);
            else players.RequestPlayerInfoByUsernames([talker.Username], Meet);
        }

        void Meet(IReadOnlyList<Player> found)
        {
            chats.UpdatePlayerInfo(found[0]);
            Persist();
        }
    }

    /// <summary>Opens the conversation with a player. Whoever has no name yet is asked for one first.</summary>
    public void StartPrivateChat(Player player)
    {
        if (session.Player?.IamAnyKindGuest() != false)
        {
            if (server.IamPlayingOnlineMatch()) notifications.Toast(Trans.Chat.only_register_can_chat);
            else liveRegister.LaunchLiveRegister(LiveRegisterLauncher.CHAT_REASON, () => StartPrivateChat(player));
            return;
        }
        var chat = chats.StartPrivateChat(player, isMine: true);
        chats.UpdatePlayerInfo(player);
        Persist();
        PrivateChatStarted.Send(chat);
    }

    /// <summary>The player sees the end of the conversation.</summary>
    public void Read(Conversation chat)
    {
        if (chat.CountNewMessages == 0) return;
        chats.PullMessages(chat);
        if (chat.IsPrivate) Persist();
    }

    public void RemoveChat(Conversation chat)
    {
        chats.RemoveChat(chat);
        Persist();
    }

    public bool IsBlocked(Conversation chat) => chat.Talker is { } talker && session.Player?.IsBlocked(talker.UserId) == true;

    /// <summary>One writes to friends alone.</summary>
    public bool MayWriteTo(Player player) =>
        session.Player is { } me && me.IsFriend(player.UserId) && !me.IsBlocked(player.UserId);

    /// <summary>Something that the game has to say.</summary>
    public void SendNotificationMessage(string text) =>
        chats.PushMessage(chats.NotificationChat, new(ChatTypes.NOTIFICATION, text));

    /// <summary>Says something over the table: a phrase by its name, or among friends whatever was typed.</summary>
    /// <returns>Whether it was said. These three tell the player when he writes too fast.</returns>
    public bool SendMatchMessage(string text)
    {
        if (session.Player is not { } me || matchManager.Match is not { } match || !match.IsOnline() || !match.IsActive())
            return false;
        if (!HasPace()) return false;
        server.RequestChatMatchMessage(new()
        {
            PlayerNames = [.. match.Players.Select(player => player.Username).Where(name => name != me.Username)],
            MessageText = text,
        });
        ReceiveMatchMessage(me.Username, text);
        return true;
    }

    public bool SendPrivateMessage(Player receiver, string text)
    {
        if (session.Player is not { } me || !MayWriteTo(receiver) || !HasPace()) return false;
        server.RequestChatPrivateMessage(new() { Username = receiver.Username, MessageText = text });
        Take(chats.StartPrivateChat(receiver, isMine: true), new(ChatTypes.PRIVATE, text, me.Username, IsMine: true));
        return true;
    }

    public bool SendPublicMessage(string text)
    {
        if (session.Player is not { } me || !me.IsVip() || !HasPace()) return false;
        server.RequestChatPublicMessage(new() { MessageText = text });
        ReceivePublicMessage(me.Username, text);
        return true;
    }

    public void ReceiveMatchMessage(string sender, string text)
    {
        var message = new ChatMessage(ChatTypes.MATCH, text, sender, IsMe(sender));
        chats.PushMessage(chats.MatchChat, message);
        MatchMessageReceived.Send(message);
    }

    public void ReceivePrivateMessage(string sender, string text)
    {
        if (!settings.HasPrivateChat) return;
        var talker = acquaintances.Find(sender) ?? new(new PlayerDto { username = sender }, "");
        Take(chats.StartPrivateChat(talker, isMine: false), new(ChatTypes.PRIVATE, text, sender));
        ResolvePendingRequest();
    }

    /// <summary>A line that stands here has reached nobody.</summary>
    public void ReceiveRefusal(ChatPrivateRefusal refusal) => notifications.Toast(Trans.Vars(
        refusal.IsFull ? Trans.Chat.too_many_unread : Trans.Chat.FRIENDS_REQUIRED_TO_CHAT_USER_STARTS,
        ("name", ShownName(refusal.Username))));

    /// <summary>Somebody has the player among his friends now.</summary>
    public void ReceiveFriendNotice(string name)
    {
        if (settings.HasFriendshipNotification)
            SendNotificationMessage(Trans.Vars(Trans.UserProfile.friend_notice, ("name", PlayerNames.Shown(name))));
    }

    /// <summary>The server keeps private lines until the game that has them shows a sign of life.</summary>
    public void ConfirmPrivateMessages() => server.RequestAsPlayer(ExtensionRequestTypes.KEEP_ALIVE);

    public void ReceivePublicMessage(string sender, string text) =>
        chats.PushMessage(chats.PublicChat, new(ChatTypes.PUBLIC, text, sender, IsMe(sender)));

    /// <summary>What the sender of a line is called now.</summary>
    public string NameOfSender(ChatMessage message) => ShownName(message.SenderName);

    /// <summary>The player sits at a table. One that he comes back to still knows what was said.</summary>
    public void UpdateMatchChat(AbstractMatch match)
    {
        if (match.Id == matchId && matchId.Length > 0) return;
        matchId = match.Id;
        AreAllPlayerFriends = false;
        chats.ResetMessages(chats.MatchChat);
    }

    /// <summary>Friendships change during a match too.</summary>
    public void RefreshMatchFriends()
    {
        if (matchManager.Match is { } match && match.IsOnline() && match.Players.TrueForAll(player => player.UserId.Length > 0))
        {
            relationships.AreAllPlayerFriends(match.Players, areFriends =>
            {
                if (areFriends == AreAllPlayerFriends) return;
                AreAllPlayerFriends = areFriends;
                MatchFriendsChanged.Send();
            });
        }
    }

    void Take(Conversation chat, ChatMessage message)
    {
        chats.PushMessage(chat, message);
        Persist();
    }

    void Persist()
    {
        if (session.Player is { } me) repository.Persist(me);
    }

    string ShownName(string username) => acquaintances.Find(username)?.ShownName() ?? PlayerNames.Shown(username);

    bool IsMe(string name) => session.Player?.IsCalled(name) == true;

    bool HasPace()
    {
        if (pace.TryTake()) return true;
        notifications.Toast(Trans.Chat.too_fast);
        return false;
    }
}
