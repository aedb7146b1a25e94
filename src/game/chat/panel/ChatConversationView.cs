using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>
/// One conversation, scrolled to its newest messages. Below them is the text field, or the reason why the player can't write here
/// and what they can do about it.
/// </summary>
/// <param name="leave">Goes back to the list of conversations.</param>
/// <param name="rebuild">Creates the view again, when the player can write now or no longer can.</param>
public sealed class ChatConversationView(Conversation chat, Action leave, Action rebuild) : View
{
    const float ListWidth = ChatZoneView.Width - 16, SendSize = 56, TitleWidth = 260;

    /// <summary>
    /// How often to request whether all players of the match are friends, because not every change is reported.
    /// </summary>
    const int MillisBetweenQuestions = 5000;

    readonly DisplayObject face = ChatWidgetBarView.FaceOf(chat, 42);
    ListView list = null!;
    DisplayObject name = null!;
    TextInput? input;
    ChatMessage? firstShown;
    string obstacle = "";
    int asking, refusedCount;

    [Inject] public ChatManager ChatManager { get; set; } = null!;
    [Inject] public PrivateTalk PrivateTalk { get; set; } = null!;
    [Inject] public MatchTalk MatchTalk { get; set; } = null!;
    [Inject] public PublicTalk PublicTalk { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public PlayerActions PlayerActions { get; set; } = null!;
    [Inject] public PlayerInfoProvider Players { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        const float edge = ChatZoneView.Width / 2;
        obstacle = FindObstacle();
        name = Texts.Line(
            () => ChatWidgetBarView.NameOf(chat), Typography.Heading, Palette.Ivory, chat.IsPrivate ? 182 : 234, TextAlign.Left);
        var title = chat.IsPrivate ? TalkerButton() : new DisplayObject("Title");
        title.With(face.At(24 - TitleWidth / 2, 0), name.At(54 - TitleWidth / 2, 0));
        var header = ChatZoneView.Header(leave, title.At(52 + TitleWidth / 2 - edge, 0));
        if (chat.IsPrivate) header.Add(Buttons.Icon(Icons.Trash, OnRemoveChatByUser, 46, ButtonLook.Quiet).At(edge - 23, 0));

        var footer = chat.Type == ChatTypes.NOTIFICATION ? null : obstacle.Length > 0 ? Hindrance() : Field();
        float footerHeight = footer == null ? 0 : Stack.BoxOf(footer).Height + Measures.Near;
        float height = ChatZoneView.Height - ChatZoneView.HeaderHeight - footerHeight - Measures.Near;
        list = new(ListWidth, height, 60, CreateLine) { FollowsEnd = true, Gap = 6 };
        Object.With(Ground(), header, new DisplayObject("Lines").With(list).At(-6, (footerHeight - ChatZoneView.HeaderHeight) / 2));
        if (footer != null) Object.Add(footer.At(0, (footerHeight - Measures.Near - ChatZoneView.Height) / 2));
        if (chat.Type == ChatTypes.MATCH)
        {
            MatchTalk.RefreshFriends();
            asking = Timer.SetInterval(MatchTalk.RefreshFriends, MillisBetweenQuestions);
        }
        ShowLines();
    }

    public void Refresh()
    {
        if (FindObstacle() != obstacle)
        {
            rebuild();
            return;
        }
        if (chat.IsPrivate)
        {
            // The talker's data may have arrived.
            name.Get<LocalizedText>()!.Text = () => ChatWidgetBarView.NameOf(chat);
            face.Get<AvatarDisplayView>()!.BindAvatar(chat.Talker!.Avatar);
        }
        ShowLines();
    }

    protected override void OnDestroyed()
    {
        Timer.ClearTimeout(asking);
        base.OnDestroyed();
    }

    void ShowLines()
    {
        int count = chat.AllMessages.Count;
        var first = chat.AllMessages.FirstOrDefault();
        if (first != firstShown)
        {
            // Another match has begun, and the chat of the last one has been cleared.
            firstShown = first;
            list.Show(count);
            list.GoToEnd();
        }
        else if (count > list.Count)
        {
            list.Add(count - list.Count);
            // The player sees their own new message, wherever they had scrolled to.
            if (chat.AllMessages[^1].IsMine) list.GoToEnd();
        }
        int refused = chat.AllMessages.Count(message => message.IsRefused);
        if (refused != refusedCount) list.Renew();
        refusedCount = refused;
        ChatManager.Read(chat);
    }

    /// <summary>Returns why the player can't write here, or an empty string if they can.</summary>
    string FindObstacle() => chat.Type switch
    {
        ChatTypes.MATCH when !Server.IamPlayingOnlineMatch() => Trans.Chat.match_chat_input_message_when_not_playing_match,
        ChatTypes.MATCH when !MatchTalk.AreAllPlayerFriends => Trans.Chat.match_chat_input_message,
        ChatTypes.PUBLIC when Session.Player?.IsVip() != true => Trans.Chat.public_chat_input_message,
        ChatTypes.PRIVATE when chat.Talker is { IsGone: true } => Trans.UserProfile.gone,
        // The talker's id arrives a moment after their name.
        ChatTypes.PRIVATE when chat.Talker is { UserId.Length: > 0 } talker && !PrivateTalk.MayWriteTo(talker) => Trans.Vars(
            chat.IsMine ? Trans.Chat.FRIENDS_REQUIRED_TO_CHAT_USER_STARTS : Trans.Chat.FRIENDS_REQUIRED_TO_CHAT,
            ("name", talker.ShownName())),
        _ => "",
    };

    /// <summary>The background. Its colour shows the kind of chat.</summary>
    DisplayObject Ground()
    {
        var color = chat.Type switch
        {
            ChatTypes.MATCH => Palette.Blue,
            ChatTypes.PUBLIC => Palette.Green,
            ChatTypes.PRIVATE => Palette.Mist,
            _ => Palette.Night,
        };
        return new("Ground")
        {
            Components =
            {
                new Frame(ChatWidgetView.ClothWidth, ChatWidgetView.ClothHeight, Measures.Round)
                {
                    Color = color.WithAlpha(0x48),
                    BottomColor = color.WithAlpha(0x28),
                },
            },
        };
    }

    DisplayObject TalkerButton()
    {
        var look = ButtonLook.Quiet;
        return Buttons.Surface(
            new(TitleWidth, 46, Measures.Round) { Color = look.Top, BottomColor = look.Bottom, BorderColor = look.Border },
            () =>
            {
                // The talker's id arrives a moment after their name.
                if (chat.Talker is { UserId.Length: > 0 } talker) Offer(talker);
            });
    }

    DisplayObject Hindrance()
    {
        var ground = Surfaces.Bed(1, 1);
        var hindrance = new DisplayObject("Hindrance")
        {
            Components = { new Stack { Gap = 12, Padding = 14, Ground = ground, Least = new(ChatZoneView.Width, 0) } },
            Children = { ground, Texts.Create(FindObstacle, Typography.Small, Palette.Mist, ChatZoneView.Width - 32) },
        };
        if (chat is { IsPrivate: true, Talker.IsGone: false })
        {
            hindrance.Add(Buttons.Primary(() => Trans.UserProfile.ADD_AS_FRIEND, AddToFriend, 300, Icons.AddFriend)
                .With(new ProtectDoubleClickView()));
        }
        else if (chat.Type == ChatTypes.PUBLIC)
        {
            hindrance.Add(Buttons.Primary(() => Trans.VIP_Shop.about_vip, ShowVip, 300, Icons.Crown));
        }
        return hindrance;
    }

    DisplayObject Field()
    {
        const float gap = Measures.Near, width = ChatZoneView.Width - SendSize - gap;
        var field = Fields.Text(() => Trans.Chat.TYPE_HERE, out var text, width, ChatLine.MostLetters);
        (input = text).Submitted = SubmitSendMessage;
        return new DisplayObject("Write").With(
            field.At(-(SendSize + gap) / 2, 0),
            Buttons.Icon(Icons.Send, SubmitSendMessage, SendSize, ButtonLook.Primary).At((width + gap) / 2, 0));
    }

    void SubmitSendMessage()
    {
        string text = ChatLine.Clean(input!.Text);
        if (text.Length == 0) return;
        bool isSent = chat.Type switch
        {
            ChatTypes.MATCH => MatchTalk.Send(text),
            ChatTypes.PUBLIC => PublicTalk.Send(text),
            _ => PrivateTalk.Send(chat.Talker!, text),
        };
        // A message that wasn't sent stays in the field for another try.
        if (isSent) input.Text = "";
        input.Focus();
    }

    void AddToFriend() => PlayerActions.Befriend(chat.Talker!);

    void ShowVip() => PanelLoader.Go(new DefaultPanelLoaderModel(ShopPanels.Vip));

    void OnRemoveChatByUser() =>
        Notifications.ConfirmLoss(Trans.Chat.remove_chat_confirmation, () => ChatManager.RemoveChat(chat));

    DisplayObject CreateLine(int index)
    {
        var message = chat.AllMessages[index];
        bool isFirst = index == 0 || chat.AllMessages[index - 1].SenderName != message.SenderName;
        return ChatMessageLine.Create(message, ListWidth, () => PlayerNames.Shown(message.SenderName),
            isFirst && !chat.IsPrivate ? ColorOf(message) : null,
            message.PlayerId.Length > 0 ? OfferNamed : null);

        void OfferNamed() => Players.RequestPlayerInfoList([message.PlayerId], found => Offer(found[0]));
    }

    /// <summary>
    /// Offers the possible actions with a player. During a match, these are only the ones that don't leave the table.
    /// </summary>
    void Offer(Player player)
    {
        if (!Server.IamPlayingOnlineMatch()) PlayerActions.Offer(player);
        else if (PlayerActions.AtTable(player).ToArray() is { Length: > 0 } actions) PlayerActions.Offer(player, actions);
    }

    /// <summary>The colour of the sender's name. In a match, each opponent has a colour of their own.</summary>
    SkiaSharp.SKColor ColorOf(ChatMessage message)
    {
        var others = MatchManager.Match?.Players.Where(seat => !seat.IsHuman());
        return (message.Seat is { } seat ? others?.ToList().IndexOf(seat) : 0) switch
        {
            1 => Palette.Green,
            2 => Palette.Blue,
            _ => Palette.BrassLight,
        };
    }
}
