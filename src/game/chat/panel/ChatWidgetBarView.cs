using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The list of all conversations, each with its last message and the number of unread ones.</summary>
public sealed class ChatWidgetBarView : View
{
    const float RowWidth = ChatZoneView.Width - 16, RowHeight = 70, Face = 48;
    const int MostShown = 99;

    readonly Action<Conversation> select;
    readonly ListView list;
    Conversation[] shown = [];

    ChatWidgetBarView(Action<Conversation> select, float height)
    {
        this.select = select;
        list = new(RowWidth, height, RowHeight, index => CreateButton(shown[index]));
    }

    [Inject] public ChatContainer Chats { get; set; } = null!;
    [Inject] public PrivateTalk PrivateTalk { get; set; } = null!;

    public static DisplayObject Build(Action<Conversation> select, Action startNew, Action close)
    {
        const float edge = ChatZoneView.Width / 2, bottom = Measures.ButtonHeight + Measures.Near;
        const float height = ChatZoneView.Height - ChatZoneView.HeaderHeight - bottom - Measures.Near;
        var view = new ChatWidgetBarView(select, height);
        return new DisplayObject("Conversations").With(view).With(
            ChatZoneView.Header(null,
                Texts.Line(() => Trans.UserProfile.CHAT, Typography.Title, Palette.Ivory, 260, TextAlign.Left).At(8 - edge, 0),
                Buttons.Icon(Icons.Close, close, 46, ButtonLook.Quiet).At(edge - 23, 0)),
            new DisplayObject("List").With(view.list).At(-6, (bottom - ChatZoneView.HeaderHeight) / 2),
            Buttons.Secondary(() => Trans.Chat.NEW_CHAT, startNew, ChatZoneView.Width, Icons.Plus)
                .At(0, (Measures.ButtonHeight - ChatZoneView.Height) / 2));
    }

    [PostConstruct]
    public void Render()
    {
        Conversation[] now = [.. Chats.ActiveChats.Where(chat => !PrivateTalk.IsBlocked(chat))];
        if (now.SequenceEqual(shown))
        {
            list.Renew();
            return;
        }
        shown = now;
        list.Show(shown.Length);
    }

    public static string NameOf(Conversation chat) => chat.Type switch
    {
        ChatTypes.NOTIFICATION => Trans.Chat.NOTIFICATION,
        ChatTypes.PUBLIC => Trans.Chat.PUBLIC_CHAT,
        ChatTypes.MATCH => Trans.Chat.MATCH_CHAT,
        _ => chat.Talker!.ShownName(),
    };

    /// <summary>Returns the talker's avatar, or an icon for a chat that isn't private.</summary>
    public static DisplayObject FaceOf(Conversation chat, float size) => chat.Type switch
    {
        ChatTypes.NOTIFICATION => Sign(Icons.Info, size),
        ChatTypes.PUBLIC => Sign(Icons.Globe, size),
        ChatTypes.MATCH => Sign(Icons.Cue, size),
        _ => Portraits.Face(size, chat.IsTalkerKnown ? chat.Talker!.Avatar : null),
    };

    static DisplayObject Sign(string icon, float size) => new("Sign")
    {
        Components = { new Frame(size, size, size / 2) { Color = Palette.Cloth, BorderColor = Palette.Edge } },
        Children = { Icons.Create(icon, MathF.Round(size * 0.5f), Palette.BrassLight) },
    };

    DisplayObject CreateButton(Conversation chat)
    {
        const float textX = Face + 20 - RowWidth / 2, textWidth = RowWidth - Face - 70;
        var button = Buttons.Bed(RowWidth, RowHeight, () => select(chat)).Named(NameOf(chat)).With(
            FaceOf(chat, Face).At(Face / 2 + 10 - RowWidth / 2, 0),
            Texts.Line(() => NameOf(chat), Typography.Heading with { Size = 22 }, Palette.Ivory, textWidth, TextAlign.Left)
                .At(textX, chat.AllMessages.Count > 0 ? 12 : 0));
        if (chat.AllMessages.Count > 0)
        {
            var last = chat.AllMessages[^1];
            string line = last.IsMine ? Trans.Vars(Trans.Chat.own_line, ("line", last.Message)) : last.Message;
            button.Add(Texts.Create(() => Shorten(line, textWidth), Typography.Small, Palette.Mist, 0, TextAlign.Left)
                .At(textX, -15));
        }
        int count = chat.CountNewMessages;
        // The public chat has no count, because players rarely read all of its messages.
        if (count > 0 && chat.Type != ChatTypes.PUBLIC)
            button.Add(Marks.Badge($"{Math.Min(MostShown, count)}").At(RowWidth / 2 - 26, 0));
        return button;
    }

    /// <summary>Shortens a text to the width of one line.</summary>
    static string Shorten(string text, float width)
    {
        const int most = 60;
        var measure = new Label { Style = Typography.Small };
        var letters = new System.Globalization.StringInfo(text.Length > 4 * most ? text[..(4 * most)] : text);
        int count = Math.Min(most, letters.LengthInTextElements);
        while (true)
        {
            bool isWhole = count == letters.LengthInTextElements;
            measure.Text = letters.SubstringByTextElements(0, count) + (isWhole ? "" : "…");
            if (measure.TextWidth <= width || count <= 1) return measure.Text;
            count = Math.Max(1, Math.Min(count - 1, (int)(count * width / measure.TextWidth)));
        }
    }
}
