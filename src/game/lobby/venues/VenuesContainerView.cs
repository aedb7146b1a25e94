/*
 * Controls the choice of a venue and the way into a match. The scroll position is the source of
 * truth: clicks, keys, wheel and drags only ask the scroll to move, and OnMoved derives the
 * selected card from the offset. Select then shows the play buttons or the reason why the venue is
 * closed. PlayNow and CustomMatch pass through CanEnter, store the venue in LimboSession and
 * change the scene. Alongside, RequestOnline keeps refreshing the player counts on the cards.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The venues side by side. The one in the middle is selected.</summary>
/// <param name="buttons">The buttons to play. They are hidden if the player may not enter the venue.</param>
/// <param name="reason">Says why the player may not enter.</param>
public sealed class VenuesContainerView(
    ScrollView scroll, IReadOnlyList<VenueSelectorView> venues,
    (DisplayObject All, DisplayObject PlayNow, DisplayObject CustomMatch) buttons, LocalizedText reason,
    HomeButtonView home) : View, IFrameUpdated
{
    /// <summary>The distance from one card to the next.</summary>
    public const float Step = 600;

    /// <summary>Milliseconds until a new player goes on without a choice. The curtain stays closed meanwhile.</summary>
    const int AutomaticStart = 50;

    /// <summary>Milliseconds between two updates of the players in each venue.</summary>
    const int OnlineInterval = 5000;

    /// <summary>
    /// -1 differs from every index that OnMoved can find, so its first call selects a card even
    /// when that is card 0. Selected must not be read before then.
    /// </summary>
    int selected = -1;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public LimboSession LimboSession { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public MatchSessionConfigurator Matches { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public SceneTransitionService Curtain { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public CoinHelp CoinHelp { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public MatchListProvider MatchLists { get; set; } = null!;
    [Inject] public AnalyticsManager Analytics { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public VenueSelectorView Selected => venues[selected];

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(home.OnPressHome);
        if (!AppConfig.HasMatchSettingsToConfig())
        {
            buttons.CustomMatch.IsActive = false;
            buttons.PlayNow.X = 0;
        }
        // Subscribed before the jump below, so that a move raised by it already reaches OnMoved.
        scroll.Moved += OnMoved;
        // A drag goes at most one card further, however hard the swing. With card 1 selected and a
        // target of 1900, 1900 / 600 rounds to 3 and is limited to 2.
        scroll.DragFinished += () => GoTo(Math.Clamp((int)MathF.Round(scroll.Target / Step), selected - 1, selected + 1));
        // Only the direction of the wheel counts, not the number of steps. Positive steps lead to
        // the previous card.
        scroll.Object.Get<TouchArea>()!.Scrolled = steps => GoTo(selected - Math.Sign(steps));

        RequestOnline();
        var player = Session.Player!;
        string proposed = Propose(player.Level, player.Coins);
        // The number of cards before the proposed one is its index, so the third card gives an
        // offset of 1200.
        scroll.Jump(Step * venues.TakeWhile(card => card.Venue.Name != proposed).Count());
        if (IsSpared(player)) Timer.SetTimeout(PlayNow, AutomaticStart);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        // The arrow keys must not move the cards while an input has the focus or a panel is open.
        if (Stage.Input.Focus != null || !PanelLoader.IsBufferEmpty()) return;
        if (Stage.Input.WentDown(Key.Left)) GoTo(selected - 1);
        if (Stage.Input.WentDown(Key.Right)) GoTo(selected + 1);
    }

    /// <summary>Whether the player needs no choice, because they have never played.</summary>
    public static bool IsSpared(SessionPlayer player) => player.IamRegisteredGuest() && player.Points == 0;

    /// <summary>Returns the most expensive venue where the player can afford to lose several matches.</summary>
    public static string Propose(int level, int coins) => (level, coins) switch
    {
        ( >= 20, >= 30000) => BusinessVenue.NAME,
        ( >= 10, >= 6000) => PriorityVenue.NAME,
        ( >= 5, >= 1500) => TuristVenue.NAME,
        _ => PassportVenue.NAME,
    };

    /// <summary>
    /// A card that is not in the list gives -1, which the other GoTo limits to the first card.
    /// </summary>
    public void GoTo(VenueSelectorView card) => GoTo(venues.ToList().IndexOf(card));

    /// <summary>Searches for an opponent in any of the game's modes.</summary>
    public void PlayNow()
    {
        if (!CanEnter()) return;
        // The venue and the configuration are stored before the scene changes, so that they are in
        // place for the next one.
        LimboSession.SaveVenue(Selected.Venue);
        LimboSession.SaveConfiguration(AppConfig.GetDefinition());
        SceneController.Go(LobbyScenes.Limbo);
        Analytics.SendEvent(AnalyticsEvents.USER_GO_TO_LIMBO_BY_PLAY_NOW);
    }

    /// <summary>Lets the player choose the modes first.</summary>
    public void CustomMatch()
    {
        if (!CanEnter()) return;
        LimboSession.SaveVenue(Selected.Venue);
        Matches.SetUpPreOnlineMatch();
        SceneController.Go(AppConfig.IsThereOptionsToConfig() ? LobbyScenes.CustomMatch : LobbyScenes.Limbo);
    }

    bool CanEnter()
    {
        // Three outcomes: a playable and affordable venue lets the player in, a playable one that
        // costs too much leads to Refuse, and a locked one gives no message here, since Select
        // already shows the reason.
        if (Selected.IsPlayable && Selected.IsAffordable) return true;
        if (Selected.IsPlayable) Refuse();
        // The automatic start of a new player runs behind a closed curtain. If it is refused, the
        // curtain must open, or the player would not see the venues.
        Curtain.OpenAnimation();
        return false;
    }

    void Refuse()
    {
        // Finds the last card in the row that the player may enter and pay for. With none the
        // result is -1, and coins are offered instead of another venue.
        int affordable = venues.ToList().FindLastIndex(card => card.IsPlayable && card.IsAffordable), price = Selected.Venue.Bet;
        if (affordable < 0)
        {
            CoinHelp.Offer(price);
            return;
        }
        Notifications.Confirm($"{CoinHelp.DescribeLack(price)} {Trans.Coins.smaller_venue}",
            Trans.Buttons.ACCEPT, Trans.Buttons.CANCEL, () => GoTo(affordable));
    }

    void RequestOnline()
    {
        MatchLists.RequestVenuePlayers(answer =>
        {
            // Names and counts are paired by position, and Zip stops at the shorter list. Names
            // without a card are skipped.
            foreach (var (name, count) in answer.Venues.Zip(answer.Counts))
                venues.FirstOrDefault(card => card.Venue.Name == name)?.SetOnline(count);
        });
        // Each call sets up the next one without waiting for the answer, so a lost answer does not
        // stop the updates.
        Timer.SetTimeout(RequestOnline, OnlineInterval);
    }

    void GoTo(int index) => scroll.CenterOn(venues[Math.Clamp(index, 0, venues.Count - 1)].Object);

    void OnMoved()
    {
        // A card shrinks with its distance from the middle: 1 at the centre, 1 - 600 / 2000 = 0.7
        // for a neighbour, and 0.6 from a distance of 800 on.
        foreach (var card in venues) card.Object.Scale = Math.Max(1 - Math.Abs(card.Object.X - scroll.Offset) / 2000, 0.6f);
        int nearest = Math.Clamp((int)MathF.Round(scroll.Offset / Step), 0, venues.Count - 1);
        // An offset of 870 still means card 1, 950 means card 2. Selecting only on a change keeps
        // the fade from starting again at each movement.
        if (nearest != selected) Select(nearest);
    }

    void Select(int index)
    {
        selected = index;
        bool isPlayable = Selected.IsPlayable;
        buttons.All.IsActive = isPlayable;
        reason.Object.IsActive = !isPlayable;
        // Missing VIP status is named before the level when both keep the player out.
        reason.Text = () => Selected.Venue.IsVip && !Session.Player!.IsVip()
            ? Trans.CustomVenue.only_vip
            : Trans.Vars(Trans.CustomVenue.room_opens_later, ("level", $"{Session.Player!.Level}"));
        var shown = isPlayable ? buttons.All : reason.Object;
        shown.Alpha = 0;
        shown.FadeTo(1, Motion.Short);
    }
}
