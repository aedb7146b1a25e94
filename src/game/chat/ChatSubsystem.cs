using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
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
    }

    public override void Start(Injector services)
    {
        var (chat, session, timer) = (services.Get<ChatManager>(), services.Get<ISession>(), services.Get<MyTimer>());
        session.LoggedIn.Add(login =>
        {
            chat.Begin(login);
            timer.SetTimeout(chat.ActivateChat, ActivationDelay, persistent: true);
        });
        session.LoggedOut.Add(chat.Forget);
        services.Get<Notices>().Given.Add(chat.SendNotificationMessage);
        services.Get<RelationshipManager>().Changed.Add(chat.RefreshMatchFriends);
        services.Get<MatchManager>().Joined.Add(chat.UpdateMatchChat);
        services.Get<PlayerInfoManager>().Updated.Add(services.Get<ChatContainer>().UpdatePlayerInfo);
        // An answer that a change of scene has cut off is asked for again.
        services.Get<ISceneController>().Left.Add(() => timer.SetTimeout(chat.ResolvePendingRequest, 0, persistent: true));
        services.Get<HomeMenu>().Add(HomePlace.Chat, chat.ToggleChat);
        services.Get<PlayerActions>().Add(
            new(Icons.Chat, _ => Trans.UserProfile.CHAT, chat.StartPrivateChat) { IsAtTable = true });
        var gallery = services.Get<Gallery>();
        gallery.AddPanel("Shop, phrases", ShopPanels.Phrases);
        gallery.AddPanel("Shop, order of phrases", PhraseSortPanelView.RESOURCES_NAME);
        ChatExhibits.AddTo(gallery);
    }
}
