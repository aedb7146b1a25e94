using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>The page for a new conversation. It lists the player's friends, or the players found by a typed name.</summary>
public sealed class ChatNewZoneView : View
{
    const float RowWidth = ChatZoneView.Width - 16, FindSize = 56, Height =
        ChatZoneView.Height - ChatZoneView.HeaderHeight - Fields.Height - 2 * Measures.Near;

    readonly Action<Player> startChat;
    readonly ListView list;
    readonly TextInput input;
    readonly DisplayObject note = Texts.Create(() => "", Typography.Body, Palette.Mist, RowWidth - 40).Named("Note");
    IReadOnlyList<Player> playersToList = [];

    ChatNewZoneView(Action<Player> startChat, TextInput input)
    {
        (this.startChat, this.input) = (startChat, input);
        list = new(RowWidth, Height, Measures.RowHeight, index => CreateRow(playersToList[index]));
        input.Submitted = FindPlayer;
    }

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public PlayerInfoProvider PlayerInfoProvider { get; set; } = null!;

    public static DisplayObject Build(Action leave, Action<Player> startChat)
    {
        const float edge = ChatZoneView.Width / 2, gap = Measures.Near, fieldWidth = ChatZoneView.Width - FindSize - gap;
        const float top = ChatZoneView.Height / 2 - ChatZoneView.HeaderHeight;
        var field = Fields.Text(() => Trans.Chat.SEARCH_PLAYER, out var input, fieldWidth, 30);
        var view = new ChatNewZoneView(startChat, input);
        return new DisplayObject("New Chat").With(view).With(
            ChatZoneView.Header(leave, Texts.Line(
                () => Trans.Chat.NEW_CHAT, Typography.Heading, Palette.Ivory, 280, TextAlign.Left).At(62 - edge, 0)),
            field.At(-(FindSize + gap) / 2, top - Fields.Height / 2),
            Buttons.Icon(Icons.Search, view.FindPlayer, FindSize).At(edge - FindSize / 2, top - Fields.Height / 2),
            new DisplayObject("Players").With(view.list).At(-6, (Height - ChatZoneView.Height) / 2),
            view.note);
    }

    /// <summary>Lists the friends first.</summary>
    [PostConstruct]
    public void Init()
    {
        Say(null);
        PlayerInfoProvider.RequestPlayerInfoList(
            Session.Player?.FriendsIds ?? [], players => Show(players, () => Trans.Chat.no_friends_yet),
            PlayerInfoManager.NEW_TERM_DATA);
    }

    void FindPlayer()
    {
        string name = input.Text.Trim();
        if (name.Length == 0) return;
        Say(null);
        PlayerInfoProvider.RequestPlayerInfoByUsernameMatch(name, players => Show(players, () => Trans.Chat.nobody_found));
    }

    /// <param name="whyEmpty">The text to show if the list is empty.</param>
    void Show(IReadOnlyList<Player> players, Func<string> whyEmpty)
    {
        if (IsDestroyed) return;
        // Players who are online come first.
        playersToList =
        [
            .. players.Where(player => !player.Is(Session.Player))
                .OrderByDescending(player => player.PlayerStatus.IsOnline()),
        ];
        list.Show(playersToList.Count);
        Say(playersToList.Count == 0 ? whyEmpty : null);
    }

    void Say(Func<string>? text)
    {
        note.IsActive = text != null;
        if (text != null) note.Get<LocalizedText>()!.Text = text;
    }

    DisplayObject CreateRow(Player player)
    {
        var badge = PlayerInfoView.Row(RowWidth);
        badge.Get<PlayerInfoView>()!.BindPlayer(player);
        var row = Buttons.Bed(RowWidth, Measures.RowHeight, () => startChat(player)).Named(player.Username).With(badge);
        var chip = Marks.Chip(() => Trans.UserProfile.CURRENTLY_ONLINE, Palette.Green, 92);
        return row.With(chip.At(RowWidth / 2 - 56, 0))
            .With(new PlayerFollower(now => chip.IsActive = now.PlayerStatus.IsOnline()) { Player = player })
            .With(new PlayerInSight { Player = player });
    }
}
