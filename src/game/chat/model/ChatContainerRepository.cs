using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>Keeps the end of each private conversation on this device.</summary>
public sealed class ChatContainerRepository(
    LocalStoreDriver driver, IEncripter encripter, ISerializer serializer, ChatContainer chats, Log log)
{
    public const string CHAT_CONTAINER_DATA_KEY = "c";

    const int MAX_SAVED_CHATS = 20;

    public void Persist(string username)
    {
        var record = new ChatContainerDto
        {
            sessionUsername = username,
            privateChats = [.. chats.PrivateChats.Select(chat => new ChatContainerDto.PrivateChatDto
            {
                playerNames = chat.IsMine ? [username, chat.Talker!.Username] : [chat.Talker!.Username, username],
                messages = [.. chat.AllMessages.TakeLast(MAX_SAVED_CHATS).Select(message => new ChatMessageDto
                {
                    type = message.Type,
                    message = message.RawMessage,
                    senderName = message.SenderName,
                    receiverNames = [message.SenderName == username ? chat.Talker!.Username : username],
                })],
            })],
        };
        driver.Persist(CHAT_CONTAINER_DATA_KEY, encripter.Encode(serializer.Serialize(record)));
    }

    /// <summary>Brings back what a player had; the conversations of anybody else stay out of his sight.</summary>
    public void Restore(string username)
    {
        if (Read() is not { } record || record.sessionUsername != username) return;
        foreach (var kept in record.privateChats)
        {
            if (kept.playerNames.Find(name => name != username) is not { } talker) continue;
            var chat = chats.StartPrivateChat(talker, isMine: kept.playerNames[0] == username);
            foreach (var message in kept.messages) chat.PushMessage(new(ChatTypes.PRIVATE, message.message, message.senderName));
            chats.PullMessages(chat);
        }
    }

    public void Remove() => driver.Delete(CHAT_CONTAINER_DATA_KEY);

    ChatContainerDto? Read()
    {
        if (!driver.Exists(CHAT_CONTAINER_DATA_KEY)) return null;
        try
        {
            return serializer.Deserialize<ChatContainerDto>(encripter.Decode(driver.Get(CHAT_CONTAINER_DATA_KEY)));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            log.Warning($"The stored conversations can't be read: {error.Message}");
            return null;
        }
    }
}
