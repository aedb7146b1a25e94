using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The tab that opens the chat, with the number of unread messages.</summary>
public sealed class ChatTagView(DisplayObject newChat) : View
{
    public const float Width = 36, Y = -200;

    const float Height = 72;
    const int MostShown = 99;

    int lastNewMessages;

    [Inject] public PrivateTalk PrivateTalk { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    public static DisplayObject Build(Action clicked, Action dragStarted, Action<SKPoint> dragged, Action dragEnded)
    {
        var newChat = Marks.Badge("").Named("New").At(5, Height / 2 - 6);
        newChat.IsActive = false;
        return new DisplayObject("Tag")
        {
            Components =
            {
                new Frame(Width, Height, Measures.Round)
                {
                    Color = Palette.WalnutLight,
                    BottomColor = Palette.WalnutDark,
                    BorderColor = Palette.Brass.WithAlpha(0xB0),
                    ShadowColor = Palette.Shadow,
                },
                new TouchArea { Clicked = clicked, DragStarted = dragStarted, Dragged = dragged, DragEnded = dragEnded },
                new Button(),
                new SoundButtonView(),
                new ProtectDoubleClickView(),
                new ChatTagView(newChat),
            },
            Children = { Icons.Create(Icons.Chat, 22, Palette.BrassLight).At(2, 0), newChat },
        };
    }

    public void RefreshTag()
    {
        int count = PrivateTalk.CountNewMessages;
        newChat.IsActive = count > 0;
        newChat.SetBadge($"{Math.Min(MostShown, count)}");
        Menu.SetNews(HomePlace.Chat, count);
        if (count > lastNewMessages) FxManager.Play(FXConst.PRIVATE_CHAT_NOTIFICATION, 0.5f, unique: true);
        lastNewMessages = count;
    }
}
