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

/// <summary>The waiting room: asks the server for an opponent, until there is one or the player leaves.</summary>
public sealed class LimboView(
    HomeButtonView home, DisplayObject pastime, LimboPlayerContainerView players, LimboTipView tips, LimboGamesModeView modes,
    LocalizedText title) : View
{
    /// <summary>In milliseconds: whoever has come by mistake leaves before.</summary>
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
        // Whoever has got a name meanwhile has logged in by it, and the server forgets that he waits.
        Listen(Session.LoggedIn, Search);
        // Somebody may have sat down with him on his way here.
        if (SceneController.IsNeededAtTable) Timer.Defer(() => OnMatchCreated(MatchManager.Match!));
        else Search();
    }

    void Search()
    {
        if (isOver) return;
        Timer.ClearTimeout(search);
        search = Timer.SetTimeout(() => Server.EnterLimbo(LimboSession.LoadConfiguration()), SearchDelay);
    }

    /// <summary>The player leaves, for whatever reason, and no opponent has been found yet.</summary>
    void ExitLimbo()
    {
        if (isOver) return;
        EndSearch();
        Server.ExitLimbo();
        Analytics.SendEvent(AnalyticsEvents.USER_EXIT_LIMBO);
    }

    /// <summary>
    /// The server has told anew what the player has: it does so in place of a search that he can't pay for, and he may have
    /// spent his stake while he waited.
    /// </summary>
    void OnPlayerSaved()
    {
        if (isOver || VenueValidator.Validate(Session.Player!, LimboSession.Venue)) return;
        SceneController.Go(LobbyScenes.Home);
        CoinHelp.Offer(LimboSession.Venue.Bet);
    }

    /// <summary>There is no way back: the stake is paid.</summary>
    public void OnMatchCreated(AbstractMatch match)
    {
        EndSearch();
        home.Object.IsActive = pastime.IsActive = false;
        // Whatever he did to pass the time is over.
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
        // The request may still be on its way when the player is not here any more.
        Timer.ClearTimeout(search);
    }
}
