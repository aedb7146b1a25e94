/*
 * Fills a scrolling panel with rows of matches, either the running ones or the session player's
 * past ones. After Build, a call of SetAsCurrent or SetAsHistory picks which. Both go through
 * Request, which asks for the server's time first and the match ids second, then hands the ids to
 * the lazy rows, which load the matches in batches. The row builder reads the server's time and
 * the player from fields, so these are set before the ids are shown.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The panel of the running matches, or of the player's past ones.</summary>
public sealed class MatchesListView : View
{
    public const string RESOURCES_NAME = "Matches List Panel";

    const float Width = 980, Height = 740, ListWidth = 892, ListHeight = 620;

    /// <summary>How many matches are requested at once while the player scrolls.</summary>
    const int MAX_RESULTS = 10;

    /// <summary>How often the list of running matches is updated.</summary>
    const int MillisBetweenLooks = 5000;

    readonly ListView list;
    readonly ListNote note = new();
    readonly LazyRows<MatchInfo> rows;
    LocalizedText title = null!;
    /// <summary>
    /// The ids shown last, which a repeated look compares with its new answer.
    /// </summary>
    IReadOnlyList<string> shown = [];
    DateTime serverDatetime;
    /// <summary>
    /// The id of the interval that SetAsCurrent starts; it stays 0 for past matches, which aren't
    /// polled.
    /// </summary>
    int looking;
    Player? whose;

    MatchesListView()
    {
        // The function runs only when the list needs a row, so it may refer to rows, which is
        // assigned just after. A match whose data isn't there yet gets an empty bed of the same
        // height.
        list = new(ListWidth, ListHeight, Measures.RowHeight, index => rows!.At(index) is { } match
            ? MatchRowView.Create(ListWidth, match, serverDatetime, whose) : Surfaces.Bed(ListWidth, Measures.RowHeight));
        rows = new(list, MAX_RESULTS, (ids, show) => MatchInfoProvider.RequestMatchInfoList(ids, show));
    }

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public MatchListProvider MatchListProvider { get; set; } = null!;
    [Inject] public MatchInfoProvider MatchInfoProvider { get; set; } = null!;
    [Inject] public IServerDatetimeProvider ServerDatetimeProvider { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new MatchesListView();
        return Surfaces.Panel(() => Trans.MatchesList.HISTORY, Width, Height, out view.title).With(view).With(
            new DisplayObject("List").With(view.list).At(-6, -30),
            view.note.Create(ListWidth - 100).At(0, -30));
    }

    public void SetAsCurrent()
    {
        title.Text = () => Trans.MatchesList.CURRENT_MATCHES;
        Request(MatchListProvider.RequestRunningMatches, () => Trans.MatchesList.nobody_plays);
        looking = Timer.SetInterval(
            () => Request(MatchListProvider.RequestRunningMatches, () => Trans.MatchesList.nobody_plays, isAgain: true),
            MillisBetweenLooks);
    }

    protected override void OnDestroyed()
    {
        Timer.ClearInterval(looking);
        base.OnDestroyed();
    }

    public void SetAsHistory()
    {
        whose = Session.Player;
        Request(show => MatchListProvider.RequestUserMatches([whose?.UserId ?? ""], show), () => Trans.MatchesList.no_matches);
    }

    void Request(Action<Action<IReadOnlyList<string>>> request, Func<string> whyEmpty, bool isAgain = false)
    {
        if (!isAgain) note.Wait();
        ServerDatetimeProvider.Request(now =>
        {
            serverDatetime = now;
            request(ids =>
            {
                // The answer may come after the panel is closed. A repeated look with the same ids
                // in the same order also stops here, which keeps the rows and the scroll position
                // untouched.
                if (IsDestroyed || isAgain && ids.SequenceEqual(shown)) return;
                // Read before the rows are replaced, so that GoTo can bring the player back to the
                // same place.
                int first = shown.Count == 0 ? 0 : list.Seen.First;
                rows.Show(shown = ids);
                list.GoTo(first);
                if (ids.Count > 0) note.Say(null);
                else note.Say(whyEmpty, HomePlace.Play.Text, () => Menu.Open(HomePlace.Play));
            });
        });
    }
}
