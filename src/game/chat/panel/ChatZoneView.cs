using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The content of the chat panel: the list of conversations, one conversation, or the page for a new one.</summary>
/// <param name="close">Closes the panel.</param>
public sealed class ChatZoneView(Action close) : View
{
    /// <summary>The size of a page.</summary>
    public const float Width = 364, Height = 692, HeaderHeight = 60;

    DisplayObject? page;
    Conversation? activeChat;

    [Inject] public ChatContainer Chats { get; set; } = null!;
    [Inject] public PrivateTalk PrivateTalk { get; set; } = null!;
    [Inject] public ChatDoor Door { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;

    /// <summary>Builds the top of a page. It begins with a back button if <paramref name="back"/> is given.</summary>
    public static DisplayObject Header(Action? back, params ReadOnlySpan<DisplayObject> contents)
    {
        var header = new DisplayObject("Header") { Y = (Height - HeaderHeight) / 2 };
        if (back != null) header.Add(Buttons.Icon(Icons.Back, back, 46, ButtonLook.Quiet).At(23 - Width / 2, 0));
        return header.With(contents);
    }

    public void Refresh()
    {
        if (activeChat is { IsPrivate: true } chat && (!Chats.PrivateChats.Contains(chat) || PrivateTalk.IsBlocked(chat)))
            ShowList();
        else if (page == null) ShowList();
        else if (page.Get<ChatConversationView>() is { } conversation) conversation.Refresh();
        else if (page.Get<ChatWidgetBarView>() is { } bar) bar.Render();
    }

    /// <summary>Goes back to the list if the open conversation has no unread messages, but others have.</summary>
    public void TurnToNews()
    {
        if (page == null || activeChat is { CountNewMessages: 0 } && PrivateTalk.CountNewMessages > 0) ShowList();
    }

    /// <summary>Removes the page at the end of the session, with all that the player has typed or searched for.</summary>
    public void Clear()
    {
        page?.Destroy();
        (activeChat, page) = (null, null);
    }

    public void ShowList() => Show(null, ChatWidgetBarView.Build(ShowConversation, ShowNewChat, close));

    public void ShowConversation(Conversation chat)
    {
        Show(chat, new DisplayObject("Conversation").With(
            new ChatConversationView(chat, ShowList, () => ShowConversation(chat))));
        TakeKeyboard();
    }

    /// <summary>
    /// Opens the page for a new conversation. Players without an account or a name are asked to register first.
    /// </summary>
    public void ShowNewChat()
    {
        if (Session.Player?.IamAnyKindGuest() != false)
        {
            close();
            LiveRegister.LaunchLiveRegister(LiveRegisterLauncher.CHAT_REASON, () =>
            {
                Door.Toggle();
                ShowNewChat();
            });
            return;
        }
        Show(null, ChatNewZoneView.Build(ShowList, StartChat));
        TakeKeyboard();
    }

    /// <summary>Gives the keyboard to the page's text field, if there is one.</summary>
    public void TakeKeyboard() => page?.GetInTree<TextInput>().FirstOrDefault()?.Focus();

    void StartChat(Player player) => Door.StartPrivateChat(player);

    void Show(Conversation? chat, DisplayObject next)
    {
        page?.Destroy();
        (activeChat, page) = (chat, next);
        Object.Add(next);
    }
}
