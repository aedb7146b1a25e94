using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>
/// Stores the last messages of each private conversation and the last notices on this computer. Each server has a record of its
/// own, because the same player id means another player on another server.
/// </summary>
public sealed class ChatContainerRepository(
    LocalStoreDriver driver, IEncripter encripter, ISerializer serializer, ChatContainer chats, ISession session,
    IZoneConfiguration zone, ISFSConfig sfsConfig, Log log)
{
    /// <summary>
    /// The key of the record, followed by the server's address. Alone it is the key of an older record for all servers.
    /// </summary>
    public const string CHAT_CONTAINER_DATA_KEY = "c";

    const int MAX_SAVED_CHATS = 20;

    readonly string key = sfsConfig.StoreKey(CHAT_CONTAINER_DATA_KEY);

    /// <summary>The record as this window has last read or written it.</summary>
    string known = "";

    /// <summary>Whether another window has changed the record.</summary>
    public bool HasChanged => driver.Get(key) != known;

    public void Persist()
    {
        if (session.Player is not { } owner) return;
        string username = owner.Username;
        ChatMessage[] notices = [.. chats.NotificationChat.AllMessages.TakeLast(MAX_SAVED_CHATS)];
        var record = new ChatContainerDto
        {
            sessionUserId = owner.UserId,
            sessionUsername = username,
            notices = [.. notices.Select(notice => notice.RawMessage)],
            noticePlayerIds = [.. notices.Select(notice => notice.PlayerId)],
            unreadNotices = chats.NotificationChat.CountNewMessages,
            language = Trans.Localizer.Language,
            privateChats = [.. chats.PrivateChats.Select(chat => new ChatContainerDto.PrivateChatDto
            {
                talkerId = chat.Talker!.UserId,
                playerNames = chat.IsMine ? [username, chat.Talker.Username] : [chat.Talker.Username, username],
                unread = chat.CountNewMessages,
                messages = [.. chat.AllMessages.Where(message => !message.IsRefused).TakeLast(MAX_SAVED_CHATS).Select(message => new ChatMessageDto
                {
                    id = message.Id,
                    type = message.Type,
                    message = message.RawMessage,
                    senderName = message.IsMine ? username : chat.Talker.Username,
                    receiverNames = [message.IsMine ? chat.Talker.Username : username],
                })],
            })],
        };
        known = encripter.Encode(serializer.Serialize(record));
        driver.Persist(key, known);
    }

    /// <summary>Restores the conversations of a player who has logged in. The record of another player is ignored.</summary>
    public void Restore(Player owner)
    {
        TakeOlder(owner);
        known = driver.Get(key);
        if (Read(key) is not { } record) return;
        string username = record.sessionUsername;
        if (record.sessionUserId.Length > 0 ? record.sessionUserId != owner.UserId : username != owner.Username) return;
        // Notices are stored as text. After a change of the language they are left out.
        bool isReadable = record.language.Length == 0 || record.language == Trans.Localizer.Language;
        if (isReadable) chats.NotificationChat.ResetMessages();
        foreach (var (place, notice) in isReadable ? record.notices.Index() : [])
        {
            chats.NotificationChat.PushMessage(
                ChatMessage.CreateNotice(notice, record.noticePlayerIds.ElementAtOrDefault(place) ?? ""));
            if (place < record.notices.Count - record.unreadNotices) chats.NotificationChat.PullMessages();
        }
        foreach (var kept in record.privateChats)
        {
            if (kept.playerNames.Find(name => name != username) is not { } talker) continue;
            var chat = chats.StartPrivateChat(
                new(new PlayerDto { userId = kept.talkerId, username = talker }, zone.AppZone),
                isMine: kept.playerNames[0] == username);
            chat.ResetMessages();
            int read = kept.messages.Count - kept.unread;
            foreach (var (place, message) in kept.messages.Index())
            {
                chat.PushMessage(new(
                    ChatTypes.PRIVATE, message.message, message.senderName, IsMine: message.senderName == username)
                { Id = message.id });
                if (place < read) chat.PullMessages();
            }
        }
    }

    public void Remove() => driver.Delete(key);

    /// <summary>
    /// Moves the older record, which has no server address, to this server if it belongs to this player. Name and id must both
    /// match, because the same id can mean another player on another server.
    /// </summary>
    void TakeOlder(Player owner)
    {
        if (driver.Exists(key) || Read(CHAT_CONTAINER_DATA_KEY) is not { } older) return;
        if (older.sessionUsername != owner.Username || older.sessionUserId != "" && older.sessionUserId != owner.UserId) return;
        driver.Persist(key, driver.Get(CHAT_CONTAINER_DATA_KEY));
        driver.Delete(CHAT_CONTAINER_DATA_KEY);
    }

    ChatContainerDto? Read(string key)
    {
        if (!driver.Exists(key)) return null;
        try
        {
            return serializer.Deserialize<ChatContainerDto>(encripter.Decode(driver.Get(key)));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            log.Warning($"The stored conversations can't be read: {error.Message}");
            return null;
        }
    }
}
