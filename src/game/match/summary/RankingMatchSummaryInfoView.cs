/*
 * Runs the ranking part of the result panel, where the player can turn through four rankings.
 * LoadRanking clears the rows, shows the loader and requests the highscores; the answer goes to
 * Show, which picks the part of the list around the player and fills the rows. Places gained come
 * from comparing the new position with the one that PreMatchEnvironment stored before the match.
 * The chosen ranking is shared state: it decides which answers are still wanted and which stored
 * place is compared.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Shows the player at this computer and their neighbours in a ranking, and the places gained by the match.</summary>
public sealed class RankingMatchSummaryInfoView : View, IStarted
{
    public const string TOTAL_RANKING = "TOTAL_RANKING";
    public const string MONTH_RANKING = "MONTH_RANKING";
    public const string COUNTRY_RANKING = "COUNTRY_RANKING";
    public const string FRIENDS_RANKING = "FRIENDS_RANKING";

    /// <summary>In milliseconds.</summary>
    const int EarnedDelay = 800;

    /// <summary>
    /// The order in which the buttons turn through the rankings.
    /// </summary>
    static readonly string[] Rankings = [TOTAL_RANKING, MONTH_RANKING, COUNTRY_RANKING, FRIENDS_RANKING];

    string currentRanking = TOTAL_RANKING;
    /// <summary>
    /// Kept so that LoadRanking can cancel a gain that is not shown yet.
    /// </summary>
    int earnedTimer;

    [Inject] public HighscoreProvider HighscoreProvider { get; set; } = null!;
    [Inject] public PreMatchEnvironment PreMatchEnvironment { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required DisplayObject RankingTitle { get; init; }
    public required DisplayObject NextButton { get; init; }
    public required DisplayObject PrevButton { get; init; }

    /// <summary>The place of a guest. It is shown separately, because for guests the rows list only the best players.</summary>
    public required LocalizedText GuestPlace { get; init; }

    public required DisplayObject Loader { get; init; }
    public required IReadOnlyList<RankingRowMatchSummaryInfoView> Rows { get; init; }

    void IStarted.OnStart()
    {
        // Guests see only the best players of the general ranking.
        NextButton.IsActive = PrevButton.IsActive = Session.Player?.IamAnyKindGuest() == false;
        GuestPlace.Object.IsActive = false;
        LoadRanking(TOTAL_RANKING);
        // A second request, because the highscores asked for a guest don't contain the guest's own
        // place.
        if (Session.Player is { } player && player.IamAnyKindGuest()) HighscoreProvider.RequestRanking(player, ShowGuestPlace);
    }

    public void ChangeNextRanking() => Turn(1);

    public void ChangePrevRanking() => Turn(-1);

    /// <summary>
    /// Adding the length keeps the index from going negative: one back from the first is (0 - 1 +
    /// 4) % 4 = 3, the friends, and one on from there is (3 + 1 + 4) % 4 = 0.
    /// </summary>
    void Turn(int by) =>
        LoadRanking(Rankings[(Array.IndexOf(Rankings, currentRanking) + by + Rankings.Length) % Rankings.Length]);

    void LoadRanking(string name)
    {
        currentRanking = name;
        // Otherwise the gain from the last ranking could appear on a row that now shows another
        // one.
        Timer.ClearTimeout(earnedTimer);
        foreach (var row in Rows) row.Object.IsActive = false;
        Loader.IsActive = true;
        RankingTitle.Get<LocalizedText>()!.Text = name switch
        {
            MONTH_RANKING => () => Trans.Ranking.RANKING_MONTH,
            COUNTRY_RANKING => () => Trans.Ranking.RANKING_COUNTRY,
            FRIENDS_RANKING => () => Trans.Ranking.RANKING_FRIENDS,
            _ => () => Trans.Ranking.RANKING_GENERAL,
        };

        // Without a player in the session no request is sent.
        if (Session.Player is not { } player) return;
        bool isGuest = player.IamAnyKindGuest();
        // Guests get the list by index, from the top, and others get it by their user id.
        HighscoreProvider.RequestHighscores(new()
        {
            Temporality = name == MONTH_RANKING ? HighscoreRequest.TEMPORALITY_LAST_MONTH : HighscoreRequest.TEMPORALITY_TOTAL,
            Filter = name switch
            {
                COUNTRY_RANKING => HighscoreRequest.FILTER_COUNTRY,
                FRIENDS_RANKING => HighscoreRequest.FILTER_FRIENDS,
                _ => HighscoreRequest.FILTER_ALL,
            },
            ListBy = isGuest ? HighscoreRequest.LIST_BY_INDEX : HighscoreRequest.LIST_BY_USER_ID,
            UserId = isGuest ? "" : player.UserId,
            CountryCode = player.CountryCode,
        }, highscores =>
        {
            // Drops a late answer if the player has turned to another ranking in the meantime.
            if (name == currentRanking) Show(highscores);
        });
    }

    void ShowGuestPlace(RankingResponse ranking)
    {
        GuestPlace.Text = () =>
            Trans.Vars(Trans.Ranking.your_place, ("place", MyUtils.NumberToPoints(ranking.TotalRanking)));
        GuestPlace.Object.IsActive = true;
    }

    void Show(IReadOnlyList<Highscore> highscores)
    {
        Loader.IsActive = false;
        var player = Session.Player!;
        // FindIndex gives -1 if the player is not in the list, and the clamp below then starts at
        // the top. With 10 highscores and 5 rows, index 6 starts at 4, and index 9 starts at 5
        // instead of 7, so that the rows stay full. The inner Max keeps the upper limit from
        // falling below 0 when the list is shorter than the rows, which Clamp would reject.
        int me = player.IamAnyKindGuest() ? 0 : highscores.ToList().FindIndex(row => row.Player.UserId == player.UserId);
        // Shows two better players above this one, if there are any.
        int first = Math.Clamp(me - 2, 0, Math.Max(0, highscores.Count - Rows.Count));
        // Zip stops at the shorter side, so rows without a highscore stay hidden.
        foreach (var (row, highscore) in Rows.Zip(highscores.Skip(first)))
        {
            bool isMe = highscore.Player.UserId == player.UserId;
            row.BindHighscore(highscore, isMe, hasLevel: currentRanking != MONTH_RANKING);
            // There is nothing to compare if the ranking from before the match has not arrived.
            if (!isMe || player.IamAnyKindGuest() || PreMatchEnvironment.LastUserRanking is not { } before) continue;
            // A smaller position is better: from 120 to 112 is a gain of 8. An unchanged or worse
            // place gives 0 or less, and nothing is shown.
            long gained = PlaceIn(before) - highscore.Position;
            if (gained > 0) earnedTimer = Timer.SetTimeout(() => row.ShowEarned(gained), EarnedDelay);
        }
    }

    /// <summary>
    /// Must tell the rankings apart as LoadRanking does, or places from two different rankings
    /// would be compared.
    /// </summary>
    long PlaceIn(RankingResponse ranking) => currentRanking switch
    {
        MONTH_RANKING => ranking.MonthRanking,
        COUNTRY_RANKING => ranking.CountryRanking,
        FRIENDS_RANKING => ranking.FriendsRanking,
        _ => ranking.TotalRanking,
    };
}
