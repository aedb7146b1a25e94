/*
 * Shows one list of players at a time, chosen by a tab, by a typed name, or by a caller who wants
 * another player's friends or a choice of online players. Begin clears the old list and gives out
 * a request number, and Render shows ids only if that number is still the latest, so late answers
 * can't replace a newer list. The lazy rows then load the players' data in batches. While the
 * online list is shown, arrivals reported by PlayersInSight are merged into it.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The panel with lists of players: online, friends, blocked, or found by name.</summary>
public sealed class UsersOnlineView : View
{
    public const string RESOURCES_NAME = "Users Online Panel";

    public const int Online = 0, Friends = 1, Blocked = 2;

    const float Width = 980, Height = 740, ListWidth = 892, ListHeight = 550, SearchWidth = 290;
    const int BatchSize = 20, TypingMillis = 250, LongestName = 20;

    readonly ListView list;
    readonly ListNote note = new();
    readonly LazyRows<Player> rows;
    TextInput search = null!;
    Tabs tabs = null!;
    LocalizedText title = null!;
    /// <summary>
    /// Set only by Choose, and null otherwise. CreateRow passes it to the rows.
    /// </summary>
    Action<Player>? chosen;

    /// <summary>
    /// The players who were online when the list was opened, and those who have come since. Null while another list is shown.
    /// </summary>
    List<PlayerOnlineListData>? online;
    /// <summary>
    /// The tab to return to when the search is cleared, the id of the pending typing timeout, and
    /// the number of the latest request.
    /// </summary>
    int lastTab, typing, requests;

    UsersOnlineView()
    {
        list = new(ListWidth, ListHeight, Measures.RowHeight, CreateRow);
        // Players and tabs are assigned after this constructor has run, so they are read only when
        // rows ask for data.
        rows = new(list, BatchSize, (ids, show) => Players.RequestPlayerInfoList(
            // Friends may be in any zone, so their status is always requested anew.
            ids, show, tabs.Selected == Friends ? PlayerInfoManager.NEW_TERM_DATA : PlayerInfoManager.LONG_TERM_DATA));
    }

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public OnlinePlayerProvider OnlinePlayers { get; set; } = null!;
    [Inject] public PlayersInSight Sight { get; set; } = null!;
    [Inject] public PlayerInfoProvider Players { get; set; } = null!;
    [Inject] public RelationshipManager Relationships { get; set; } = null!;
    [Inject] public AnalyticsManager Analytics { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new UsersOnlineView();
        // The tabs take the width that the search field and a gap leave. The field's centre is at
        // (892 - 290) / 2 = 301, so its right side is at 301 + 145 = 446, the right edge of the
        // list.
        var tabs = Tabs.Create(ListWidth - SearchWidth - Measures.Gap, view.Show,
            () => Trans.UserProfile.CURRENTLY_ONLINE, () => Trans.UserProfile.FRIENDS, () => Trans.UserProfile.blocked);
        var field = Fields.Text(() => Trans.UserProfile.search, out view.search, SearchWidth, LongestName);
        view.tabs = tabs.Get<Tabs>()!;
        view.search.Changed = view.OnType;
        return Surfaces.Panel(() => Trans.Labels.USERS_LIST, Width, Height, out view.title).With(view).With(
            tabs.At(-(SearchWidth + Measures.Gap) / 2, 256),
            field.At((ListWidth - SearchWidth) / 2, 256),
            new DisplayObject("List").With(view.list).At(0, -64),
            view.note.Create(ListWidth - 100).At(0, -64));
    }

    [PostConstruct]
    public void Init()
    {
        // The player's own name or avatar may have changed.
        Listen(Session.PlayerChanged, list.Renew);
        Listen(Relationships.Changed, Update);
        Listen(Sight.Arrived, Welcome);
    }

    protected override void OnDestroyed()
    {
        // The online list is what opens the watch, so a non-null list means that it has to be
        // closed.
        if (online != null) Sight.WatchList(isOpen: false);
        base.OnDestroyed();
    }

    /// <summary>
    /// Friends and blocked players are known from the session and rendered at once. The online list
    /// comes later, through a request.
    /// </summary>
    public void Show(int tab)
    {
        tabs.Selected = lastTab = tab;
        search.Text = "";
        int request = Begin();
        if (tab == Friends)
        {
            var friends = Session.Player?.FriendsIds ?? [];
            Render(request, friends, () => Trans.UserProfile.no_friends);
            // Render has already put up the plain note; this one replaces it and adds a button
            // that leads to the online players.
            if (friends.Count == 0)
                note.Say(() => Trans.UserProfile.no_friends, () => Trans.UserProfile.find_players, () => Show(Online));
        }
        if (tab == Blocked) Render(request, Session.Player?.BlockedIds ?? [], () => Trans.UserProfile.nobody_blocked);
        if (tab != Online) return;
        Analytics.SendEvent(AnalyticsEvents.USER_REQUEST_ONLINE_USERS);
        ShowOnline(request, [], () => Trans.UserProfile.nobody_online);
    }

    /// <summary>Shows the friends of another player.</summary>
    public void ShowFriendsOf(Player player, IReadOnlyList<string> friendIds)
    {
        ShowOneList(() => $"{player.ShownName()} · {Trans.UserProfile.FRIENDS}");
        Render(Begin(), friendIds, () => Trans.UserProfile.no_friends);
    }

    /// <summary>Lets the player choose one of the online players.</summary>
    /// <param name="except">The ids of players to leave out.</param>
    public void Choose(IReadOnlyCollection<string> except, Action<Player> choose)
    {
        // Set before any row is built, because rows receive the callback when they are created.
        chosen = choose;
        ShowOneList(() => Trans.Challenge.select_online_player);
        ShowOnline(Begin(), except, () => Trans.Challenge.no_players_available);
    }

    void ShowOnline(int request, IReadOnlyCollection<string> except, Func<string> whyEmpty) =>
        OnlinePlayers.RequestOnlinePlayerIds(found =>
        {
            // An outdated answer must stop before it sets the online list and opens the watch,
            // since Begin has already reset both for the newer list.
            if (IsDestroyed || request != requests) return;
            online = [.. found.Where(player => !except.Contains(player.UserId))];
            Sight.WatchList(isOpen: true);
            Render(request, PlayersOrder.Sort(online, Session.Player), whyEmpty);
        });

    /// <summary>
    /// Adds players who have come online as soon as their data has arrived. Players who disconnect stay in the list.
    /// </summary>
    void Welcome(IReadOnlyList<PlayerOnlineListData> arrived)
    {
        // Remembered on arrival, so that a change of list while the data loads makes the callback
        // stop.
        int request = requests;
        // Without an online list the comparison yields null == false, which is false, so nobody
        // counts as a newcomer. Players already in the list are skipped, which prevents
        // duplicates.
        var newcomers = arrived.Where(player => online?.Exists(known => known.UserId == player.UserId) == false).ToArray();
        Players.RequestPlayerInfoList([.. newcomers.Select(player => player.UserId)], _ =>
        {
            if (IsDestroyed || request != requests || newcomers.Length == 0) return;
            foreach (var newcomer in newcomers) PlayersOrder.Insert(online!, newcomer);
            // Rendering replaces the rows, so the first visible one is noted before and restored
            // after.
            int first = list.Seen.First;
            Render(request, PlayersOrder.Sort(online!, Session.Player), () => "");
            list.GoTo(first);
        });
    }

    /// <summary>
    /// Turns the panel into a single list without tabs or search. Selecting Online also makes
    /// Update return early, so a change in the player's own relationships doesn't replace the list.
    /// </summary>
    void ShowOneList(Func<string> name)
    {
        title.Text = name;
        tabs.Selected = Online;
        tabs.Object.IsActive = search.Object.Parent!.IsActive = false;
    }

    DisplayObject CreateRow(int index)
    {
        // Until a player's data is loaded, an empty bed keeps the place. The session's own object
        // is used for the player at this computer, so a renewal after PlayerChanged draws the
        // current name and avatar.
        if (rows.At(index) is not { } player) return Surfaces.Bed(ListWidth, Measures.RowHeight);
        if (player.UserId == Session.Player?.UserId) player = Session.Player;
        return PlayerRowView.Create(ListWidth, player, MyUtils.NumberToPoints(player.Points), chosen: chosen);
    }

    /// <summary>Updates the list of friends or blocked players after a change.</summary>
    void Update()
    {
        // Online lists and search results don't depend on relationships, so they are left alone.
        // Friends and blocked players are rendered within Show, which is why the scroll position
        // can be restored right after it.
        if (tabs.Selected is not (Friends or Blocked) || search.Text.Length > 0) return;
        int first = list.Seen.First;
        Show(tabs.Selected);
        list.GoTo(first);
    }

    void OnType()
    {
        // Each keystroke restarts the wait. Keys at 0, 100 and 200 ms lead to one search, at 450
        // ms.
        Timer.ClearTimeout(typing);
        typing = Timer.SetTimeout(Search, TypingMillis);
    }

    void Search()
    {
        if (IsDestroyed) return;
        // Text of spaces alone counts as empty and brings back the last tab.
        string text = search.Text.Trim();
        if (text.Length == 0)
        {
            Show(lastTab);
            return;
        }
        tabs.Selected = Tabs.None;
        int request = Begin();
        Players.RequestPlayerInfoByUsernameMatch(text, found =>
            Render(request, [.. found.Select(player => player.UserId)], () => Trans.UserProfile.nobody_found));
    }

    /// <summary>
    /// Starts a new list and returns its number. If a search has number 4 and the player then opens
    /// a tab, that tab gets 5, and the answer to 4 is dropped because 4 differs from 5.
    /// </summary>
    int Begin()
    {
        if (online != null) Sight.WatchList(isOpen: false);
        online = null;
        rows.Show([]);
        note.Wait();
        return ++requests;
    }

    void Render(int request, IReadOnlyList<string> ids, Func<string> whyEmpty)
    {
        // Only what was asked for last counts.
        if (IsDestroyed || request != requests) return;
        rows.Show(ids);
        note.Say(ids.Count > 0 ? null : whyEmpty);
    }
}
