using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>What the game itself has to say, to be read again.</summary>
public sealed class ChatNotices(ChatContainer chats, ChatContainerRepository repository, Settings settings)
{
    public void Add(string text) => Add(text, "");

    /// <summary>Somebody has the player among his friends now.</summary>
    public void AddFriend(string name, string id)
    {
        if (settings.HasFriendshipNotification)
            Add(Trans.Vars(Trans.UserProfile.friend_notice, ("name", PlayerNames.Shown(name))), id);
    }

    void Add(string text, string playerId)
    {
        chats.PushMessage(chats.NotificationChat, ChatMessage.CreateNotice(text, playerId));
        repository.Persist();
    }
}
