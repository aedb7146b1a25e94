using Zorvanta.Contract;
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
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The chat: its panel at the left edge of the screen, and the ready-made phrases for matches.</summary>
public sealed class ChatSubsystem : Subsystem
{
    /// <summary>Milliseconds from the log-in until the chat's tab appears.</summary>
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
        context.Injector.Share<ChatDoor>();
        context.Injector.Share<WritingPace>();
        context.Injector.Share<Talkers>();
        context.Injector.Share<PrivateTalk>();
        context.Injector.Share<MatchTalk>();
        context.Injector.Share<PublicTalk>();
        context.Injector.Share<ChatNotices>();
        context.Injector.Share<PhraseManager>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind(ExtensionRequestTypes.CHAT_MATCH_RESPONSE, (MatchTalk chat, ChatMatchResponse line) =>
            chat.Receive(line));
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PRIVATE_RESPONSE, (PrivateTalk chat, ChatPrivateResponse line) =>
            chat.Receive(line));
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PRIVATE_CONFIRMED, (PrivateTalk chat, ChatPrivateConfirmation line) =>
            chat.ReceiveConfirmation(line));
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PRIVATE_REFUSED, (PrivateTalk chat, ChatPrivateRefusal refusal) =>
            chat.ReceiveRefusal(refusal));
        context.Messages.Bind(ExtensionRequestTypes.CHAT_PUBLIC_RESPONSE, (PublicTalk chat, ChatPublicResponse line) =>
            chat.Receive(line.SenderName, line.MessageText));
        context.Messages.Bind(ExtensionRequestTypes.FRIEND_NOTICE, (ChatNotices notices, FriendNotice notice) =>
            notices.AddFriend(notice.Username, notice.UserId));
    }

    public override void Start(Injector services)
    {
        var (session, timer, chat) = (services.Get<ISession>(), services.Get<MyTimer>(), services.Get<ChatManager>());
        var (door, matchTalk) = (services.Get<ChatDoor>(), services.Get<MatchTalk>());
        session.LoggedIn.Add(login =>
        {
            chat.Begin(login);
            timer.SetTimeout(door.Activate, ActivationDelay, persistent: true);
        });
        session.Ended.Add(chat.Forget);
        session.LoggedOut.Add(services.Get<ChatContainerRepository>().Remove);
        services.Get<Notices>().Given.Add(services.Get<ChatNotices>().Add);
        services.Get<RelationshipManager>().Changed.Add(matchTalk.RefreshFriends);
        services.Get<MatchManager>().Joined.Add(matchTalk.Begin);
        services.Get<PlayerInfoManager>().Updated.Add(services.Get<ChatContainer>().UpdatePlayerInfo);
        services.Get<HomeMenu>().Add(HomePlace.Chat, door.Toggle);
        services.Get<HomeGreetings>().IsChatOpen = () => door.IsOpen;
        services.Get<PlayerActions>().Add(
            new(Icons.Chat, _ => Trans.UserProfile.CHAT, door.StartPrivateChat) { IsAtTable = true });
        var gallery = services.Get<Gallery>();
        gallery.AddPanel("Shop, phrases", ShopPanels.Phrases);
        gallery.AddPanel("Shop, order of phrases", PhraseSortPanelView.RESOURCES_NAME);
        ChatExhibits.AddTo(gallery);
    }
}
