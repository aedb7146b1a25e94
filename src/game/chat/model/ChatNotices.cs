using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>Keeps the game's notices in the chat, where the player can read them again.</summary>
public sealed class ChatNotices(ChatContainer chats, ChatContainerRepository repository, Settings settings)
{
    public void Add(string text) => Add(text, "");

    /// <summary>Adds the notice that another player has added this player as a friend.</summary>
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
