using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>Opens the chat for registered players. Guests are asked for an account or a name first.</summary>
public sealed class ChatDoor(
    ChatContainer chats, ChatContainerRepository repository, ISession session, ISmartfoxServerMediator server,
    LiveRegisterLauncher liveRegister, INotificationPanelLauncher notifications)
{
    /// <summary>Sent when the chat becomes available.</summary>
    public Signal Activated { get; } = new();

    /// <summary>Sent when the player wants to open or close the chat.</summary>
    public Signal Toggled { get; } = new();

    /// <summary>Sent when the player wants to see a private conversation.</summary>
    public Signal<Conversation> PrivateChatStarted { get; } = new();

    /// <summary>Whether the chat is open. It then covers a part of the scene and has the keyboard.</summary>
    public bool IsOpen { get; set; }

    /// <summary>Makes the chat available, unless the player has left or lost the connection since the log-in.</summary>
    public void Activate()
    {
        if (server.IsLoggedIn && session.Player?.IamGuest() == false) Activated.Send();
    }

    /// <summary>Shows the chat, or closes it.</summary>
    public void Toggle()
    {
        if (session.Player?.IamGuest() == false) Toggled.Send();
        else liveRegister.LaunchLiveRegister(LiveRegisterLauncher.CHAT_REASON, Toggle);
    }

    /// <summary>Opens the conversation with a player.</summary>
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
        repository.Persist();
        PrivateChatStarted.Send(chat);
    }
}
