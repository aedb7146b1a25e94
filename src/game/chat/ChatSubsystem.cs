using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>What players say to each other: the panel at the left edge, and the phrases for a match.</summary>
public sealed class ChatSubsystem : Subsystem
{
    /// <summary>Milliseconds from the log-in until the tab comes in sight.</summary>
    const int ActivationDelay = 2000;

    public override void LoadLayouts(Stage stage)
    {
        stage.Templates[ShopPanels.Phrases] = PhrasePanelView.Build;
        stage.Templates[PhraseSortPanelView.RESOURCES_NAME] = PhraseSortPanelView.Build;
        ChatExhibits.LoadLayouts(stage);
    }

    public override void AddLastingObjects(DisplayObject core) => core.Add(ChatWidgetView.Build());

    public override void LoadServices(Context context)
    {
        context.Injector.Share<ChatContainer>();
        context.Injector.Share<ChatContainerRepository>();
        context.Injector.Share<ChatManager>();
        context.Injector.Share<PhraseManager>();
    }

    public override void LoadMediators(Context context)
    {
        context.Mediators.Bind<ChatWidgetView, ChatWidgetMediator>();
        context.Mediators.Bind<PhrasePanelView, PhrasePanelMediator>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind(ExtensionRequestTypes.CHAT_MATCH_RESPONSE, (ChatManager chat, ChatMatchResponse line) =>
            chat.ReceiveMatchMessage(line.SenderName, line.MessageText));
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PRIVATE_RESPONSE, (ChatManager chat, ChatPrivateResponse line) =>
        {
            chat.ReceivePrivateMessage(line.SenderName, line.MessageText);
            chat.ConfirmPrivateMessages();
        });
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PRIVATE_REFUSED, (ChatManager chat, ChatPrivateRefusal refusal) =>
            chat.ReceiveRefusal(refusal));
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PUBLIC_RESPONSE, (ChatManager chat, ChatPublicResponse line) =>
            chat.ReceivePublicMessage(line.SenderName, line.MessageText));
        context.Messages.Bind(ExtensionRequestTypes.FRIEND_NOTICE, (ChatManager chat, FriendNotice notice) =>
            chat.ReceiveFriendNotice(notice.Username));
        context.Bridge.Add(ChatEvent.CHAT_MATCH_MESSAGE_RECEIVED, ChatEvent.TOGGLE_CHAT);
    }

    public override void Start(Injector services)
    {
        var (events, chat, timer) = (services.Get<Dispatcher>(), services.Get<ChatManager>(), services.Get<MyTimer>());
        events.AddListener<LoginResult>(CoreEvents.ON_SESSION_LOGIN_COMPLETE, login =>
        {
            chat.Begin(login);
            timer.SetTimeout(chat.ActivateChat, ActivationDelay, persistent: true);
        });
        events.AddListener(CoreEvents.LOGOUT, chat.Forget);
        events.AddListener<string>(CoreEvents.NOTICE_GIVEN, chat.SendNotificationMessage);
        events.AddListener(CoreEvents.REQUEST_ADD_FRIENDS, chat.RefreshMatchFriends);
        events.AddListener(CoreEvents.REQUEST_REMOVE_FRIENDS, chat.RefreshMatchFriends);
        events.AddListener<AbstractMatch>(CoreEvents.MATCH_CREATED_FROM_ROOM, chat.UpdateMatchChat);
        events.AddListener<Player>(CoreEvents.PLAYER_INFO_UPDATED, services.Get<ChatContainer>().UpdatePlayerInfo);
        // An answer that a change of scene has cut off is asked for again.
        events.AddListener(CoreEvents.EXIT_SCENE, () => timer.SetTimeout(chat.ResolvePendingRequest, 0, persistent: true));
        services.Get<HomeMenu>().Add(HomePlace.Chat, chat.ToggleChat);
        services.Get<PlayerActions>().Add(
            new(Icons.Chat, _ => Trans.UserProfile.CHAT, chat.StartPrivateChat) { IsAtTable = true });
        var gallery = services.Get<Gallery>();
        gallery.AddPanel("Shop, phrases", ShopPanels.Phrases);
        gallery.AddPanel("Shop, order of phrases", PhraseSortPanelView.RESOURCES_NAME);
        ChatExhibits.AddTo(gallery);
    }
}
