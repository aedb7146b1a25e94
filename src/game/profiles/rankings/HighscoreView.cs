/*
 * Shows a ranking one page at a time, with tabs for the kinds of ranking and buttons to turn pages
 * or jump. Build places the controls, and Init, which needs the injected session, adds the tabs
 * and opens the first one. A tab goes through ChangeMode and Open to Request, and the answer comes
 * back to Render. The field highscores holds the page on show: paging starts from its first and
 * last positions, and the rows are made from it.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The panel of the rankings, page by page from the top or around the player's own position.</summary>
public sealed class HighscoreView : View
{
    public const string RESOURCES_NAME = "Highscore Panel";

    const float Width = 980, Height = 740, ListWidth = 892, ListHeight = 500;
    /// <summary>
    /// The player's own row is scrolled to only from this index on; rows 0 to 3 need no scrolling.
    /// </summary>
    const int Middle = 4;

    /// <summary>In the order of the tabs.</summary>
    static readonly Mode[] Modes =
    [
        new(HighscoreRequest.TEMPORALITY_TOTAL, HighscoreRequest.FILTER_ALL, AnalyticsEvents.USER_REQUEST_GENERAL_RANKING),
        new(HighscoreRequest.TEMPORALITY_LAST_MONTH, HighscoreRequest.FILTER_ALL, AnalyticsEvents.USER_REQUEST_MONTHLY_RANKING),
        new(HighscoreRequest.TEMPORALITY_TOTAL, HighscoreRequest.FILTER_COUNTRY, AnalyticsEvents.USER_REQUEST_COUNTRY_RANKING),
        new(HighscoreRequest.TEMPORALITY_TOTAL, HighscoreRequest.FILTER_FRIENDS, AnalyticsEvents.USER_REQUEST_FRIENDS_RANKING),
    ];

    readonly ListView list;
    readonly ListNote note = new();
    readonly DisplayObject prevButton, nextButton, jumps;
    Tabs tabs = null!;
    IReadOnlyList<Highscore> highscores = [];
    Mode mode = Modes[0];
    /// <summary>
    /// The number of the latest request, which an answer must still match when it arrives.
    /// </summary>
    int requests;

    HighscoreView()
    {
        list = new(ListWidth, ListHeight, Measures.RowHeight, CreateRow);
        prevButton = Buttons.Icon(Icons.Up, RequestPrevious, Measures.SmallButtonHeight);
        nextButton = Buttons.Icon(Icons.Down, RequestNext, Measures.SmallButtonHeight);
        jumps = Layout.Row(Measures.Gap,
            Small(() => Trans.Ranking.FILTER_TOP, RequestTop, Icons.Trophy),
            Small(() => Trans.Ranking.FILTER_ME, RequestMyPosition, Icons.User));

        static DisplayObject Small(Func<string> text, Action clicked, string icon) =>
            Buttons.Create(ButtonLook.Quiet, text, clicked, 220, Measures.SmallButtonHeight, icon);
    }

    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public HighscoreProvider HighscoreProvider { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public AnalyticsManager Analytics { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new HighscoreView();
        return Surfaces.Panel(() => Trans.HomeButtons.RANKING, Width, Height).With(view).With(
            new DisplayObject("List").With(view.list).At(0, -34),
            view.note.Create(ListWidth - 100).At(0, -34),
            view.prevButton.At(-ListWidth / 2 + 23, -322),
            view.jumps.At(0, -322),
            view.nextButton.At(ListWidth / 2 - 23, -322));
    }

    [PostConstruct]
    public void Init()
    {
        Func<string>[] names =
        [
            () => Trans.Ranking.FILTER_GENERAL, () => Trans.Ranking.FILTER_MONTHLY,
            () => Trans.Ranking.FILTER_COUNTRY, () => Trans.Ranking.FILTER_FRIENDS,
        ];
        // Without a player the comparison with null gives false. The friends tab is last in both
        // names and Modes, so leaving out the last name keeps the other indexes valid.
        bool hasFriends = Session.Player?.FriendsIds.Count > 0;
        var bar = Tabs.Create(ListWidth, ChangeMode, hasFriends ? names : names[..^1]);
        tabs = bar.Get<Tabs>()!;
        Object.Add(bar.At(0, 256));
        jumps.IsActive = Session.Player?.Points > 0;
        Open(0);
    }

    /// <summary>
    /// Opens a ranking if the player may see it. Rankings by country or friends need a registered
    /// player, and the one by country also needs a country code. A missing player counts as a
    /// guest, because null == false is false.
    /// </summary>
    void ChangeMode(int index)
    {
        string filter = Modes[index].Filter;
        bool isMember = filter == HighscoreRequest.FILTER_ALL || Session.Player?.IamAnyKindGuest() == false;
        bool hasCountry = filter != HighscoreRequest.FILTER_COUNTRY || Session.Player?.CountryCode.Length > 0;
        if (isMember && hasCountry)
        {
            Open(index);
            return;
        }
        // Moves the selection back to the ranking still on show, since mode has not changed yet.
        // Modes are records, so they are compared by value.
        tabs.Selected = Array.IndexOf(Modes, mode);
        if (isMember) AskForCountry(() => Open(tabs.Selected = index));
        else LiveRegister.LaunchLiveRegister();
    }

    void AskForCountry(Action chosen) => PanelLoader.Go<SelectCountryView>(
        new PopUpPanelLoaderModel(SelectCountryView.RESOURCES_NAME)).Chosen = chosen;

    void Open(int index)
    {
        mode = Modes[index];
        // Emptied before the request, so that the waiting note appears and an empty answer is not
        // taken for the end of the previous tab's ranking.
        highscores = [];
        list.Show(0);
        if (Session.Player?.IamAnyKindGuest() == false) RequestMyPosition();
        else RequestTop();
        Analytics.SendEvent(mode.AnalyticsEvent);
    }

    void RequestTop() => RequestFrom(0);

    void RequestMyPosition()
    {
        if (Session.Player?.IamAnyKindGuest() == false) Request(HighscoreRequest.LIST_BY_USER_ID, 0);
        else LiveRegister.LaunchLiveRegister();
    }

    void RequestNext()
    {
        // Positions count from 1 and indexes from 0, so the last position is also the index of the
        // next row: after position 40 comes index 40, which is position 41.
        if (highscores.Count >= HighscoreRequest.PageSize) RequestFrom(highscores[^1].Position);
    }

    void RequestPrevious()
    {
        // If a page had 20 rows, a first position of 41 would give 41 - 1 - 20 = 20, so positions
        // 21 to 40. A first position of 5 would give -16, which is raised to 0.
        if (highscores.Count > 0) RequestFrom(Math.Max(0, highscores[0].Position - 1 - HighscoreRequest.PageSize));
    }

    void RequestFrom(long index) => Request(HighscoreRequest.LIST_BY_INDEX, index);

    void Request(string listBy, long fromIndex)
    {
        int request = ++requests;
        if (highscores.Count == 0) note.Wait();
        HighscoreProvider.RequestHighscores(
            new()
            {
                Temporality = mode.Temporality,
                Filter = mode.Filter,
                ListBy = listBy,
                FromIndex = fromIndex,
                UserId = Session.Player?.UserId ?? "",
                CountryCode = Session.Player?.CountryCode ?? "",
            },
            page =>
            {
                // Only the answer to the latest request counts.
                if (!IsDestroyed && request == requests) Render(page, listBy);
            });
    }

    void Render(IReadOnlyList<Highscore> page, string listBy)
    {
        // An empty page after a full one: the full one was the last.
        bool isBeyondEnd = page.Count == 0 && highscores.Count > 0;
        if (!isBeyondEnd)
        {
            // Set before Show, because CreateRow reads its row from this field.
            highscores = page;
            list.Show(page.Count);
            if (listBy == HighscoreRequest.LIST_BY_USER_ID) ShowMe();
        }
        if (highscores.Count > 0) note.Say(null);
        else note.Say(() => Trans.Ranking.nobody_yet, HomePlace.Play.Text, () => Menu.Open(HomePlace.Play));
        prevButton.IsActive = highscores.Count > 0 && highscores[0].Position > 1;
        // A full page may still be the last. The button then stays until a further request returns
        // nothing, which leaves the page in place and hides the button.
        nextButton.IsActive = !isBeyondEnd && highscores.Count >= HighscoreRequest.PageSize;
    }

    void ShowMe()
    {
        // The index is -1 if the player is not on the page, and then the list does not move.
        int me = highscores.ToList().FindIndex(row => row.Player.UserId == Session.Player?.UserId);
        if (me >= Middle) list.GoTo(me, 0.5f);
    }

    DisplayObject CreateRow(int index)
    {
        var row = highscores[index];
        return PlayerRowView.Create(
            ListWidth, row.Player, MyUtils.NumberToPoints(row.Points), RankingMark.Create(row.Position, row.Points > 0),
            hasLevel: mode.Temporality != HighscoreRequest.TEMPORALITY_LAST_MONTH);
    }

    sealed record Mode(string Temporality, string Filter, string AnalyticsEvent);
}
