using Zorvanta.Contract.Chat;
using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>What the game itself has to say, to be read again.</summary>
public sealed class ChatNotices(ChatContainer chats, ChatContainerRepository repository, Settings settings)
{
    public void Add(string text)
    {
        chats.PushMessage(chats.NotificationChat, new(ChatTypes.NOTIFICATION, text));
        repository.Persist();
    }

    /// <summary>Somebody has the player among his friends now.</summary>
    public void AddFriend(string name)
    {
        if (settings.HasFriendshipNotification)
            Add(Trans.Vars(Trans.UserProfile.friend_notice, ("name", PlayerNames.Shown(name))));
    }
}
