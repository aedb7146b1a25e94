using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The waiting room. It searches for an opponent until one is found or the player leaves.</summary>
public sealed class LimboView(
    HomeButtonView home, DisplayObject pastime, LimboPlayerContainerView players, LimboTipView tips, LimboGamesModeView modes,
    LocalizedText title) : View
{
    /// <summary>Milliseconds before the search starts, so that players who came by mistake can leave.</summary>
    const int SearchDelay = 1000;

    int search;
    bool isOver;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public LimboSession LimboSession { get; set; } = null!;
    [Inject] public VenueValidator VenueValidator { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public NotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public CoinHelp CoinHelp { get; set; } = null!;
    [Inject] public AnalyticsManager Analytics { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(home.OnPressHome);
        Listen(SceneController.Leaving, ExitLimbo);
        Listen(Session.PlayerSaved, OnPlayerSaved);
        Listen(MatchManager.Joined, OnMatchCreated);
        // A player who chooses a name here is logged in again, and the server forgets the search.
        Listen(Session.LoggedIn, Search);
        // An opponent may have been found while the scene was loading.
        if (SceneController.IsNeededAtTable) Timer.Defer(() => OnMatchCreated(MatchManager.Match!));
        else Search();
    }

    void Search()
    {
        if (isOver) return;
        Timer.ClearTimeout(search);
        search = Timer.SetTimeout(() => Server.EnterLimbo(LimboSession.LoadConfiguration()), SearchDelay);
    }

    /// <summary>Ends the search when the player leaves before an opponent has been found.</summary>
    void ExitLimbo()
    {
        if (isOver) return;
        EndSearch();
        Server.ExitLimbo();
        Analytics.SendEvent(AnalyticsEvents.USER_EXIT_LIMBO);
    }

    /// <summary>
    /// Leaves the waiting room if the player can't pay the stake. They may have spent their coins while waiting. If they can't
    /// pay at the start of the search, the server sends their current data instead of searching.
    /// </summary>
    void OnPlayerSaved()
    {
        if (isOver || VenueValidator.Validate(Session.Player!, LimboSession.Venue)) return;
        SceneController.Go(LobbyScenes.Home);
        CoinHelp.Offer(LimboSession.Venue.Bet);
    }

    /// <summary>Shows the opponent. The player can't leave any more, because the stake has been paid.</summary>
    public void OnMatchCreated(AbstractMatch match)
    {
        EndSearch();
        home.Object.IsActive = pastime.IsActive = false;
        // Closes everything that the player has opened while waiting.
        Notifications.WithdrawQuestions();
        PanelLoader.CloseAll();
        PanelLoader.ClearBufferAndCallback();
        tips.Hide();
        modes.BindMatch(match);
        players.BindMatch(match, found: () =>
        {
            title.Text = () => Trans.Limbo.OPPONENT_FOUND;
            title.Object.Scale = 1.25f;
            title.Object.ScaleTo(1, Motion.Long, Ease.OutBack);
        });
    }

    void EndSearch()
    {
        isOver = true;
        // The request is sent with a delay, and must not be sent after the player has left.
        Timer.ClearTimeout(search);
    }
}
