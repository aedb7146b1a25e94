using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The first panel after a match: who won, and what the player earned.</summary>
public sealed class MatchSummaryView : View, IFrameUpdated
{
    public const string RESOURCES_NAME = "Game/Match Summary Panel";

    /// <summary>How far the players stand from the middle.</summary>
    public const float SEAT_X = 216, SEAT_Y = -34;

    // In milliseconds.
    const int CoinsTime = 1500, CountTime = 2000, ResultTime = 8000;

    MatchFinishInfo finishInfo = null!;
    bool isLevelUp;
    int resultTimer;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public IMatchScore Score { get; set; } = null!;
    [Inject] public OfflineMatchStarter OfflineMatches { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    /// <summary>Darkens the table, and stands still while the rest drops in.</summary>
    public required DisplayObject Veil { get; init; }

    /// <summary>Everything except the veil and the new level.</summary>
    public required DisplayObject SummaryLayer { get; init; }

    /// <summary>The places of the players in the order of the result.</summary>
    public required IReadOnlyList<PlayerSummaryView> Seats { get; init; }

    /// <summary>Light rays behind the ribbon, in its colour.</summary>
    public required Rays Rays { get; init; }
    public required MatchSummaryRibbonView Ribbon { get; init; }
    public required TopBarMatchSummaryView TopBar { get; init; }

    /// <summary>The coins won.</summary>
    public required DisplayObject Coins { get; init; }
    public required Label CoinsLabel { get; init; }
    public required DisplayObject Confetti { get; init; }
    public required DisplayObject OfflineButtons { get; init; }
    public required LevelUpSummaryView LevelUp { get; init; }

    /// <summary>Why the match ended as it did.</summary>
    public required Label Reason { get; init; }

    public void SetUp(MatchFinishInfo info)
    {
        finishInfo = info;
        bool isOnline = info.Match.IsOnline(), hasWon = info.HasWon(Session.Player);
        PanelLoader.ClearBufferAndCallback();
        Veil.Alpha = 0;
        Veil.FadeTo(1, Motion.Long);
        Ribbon.Render(info);
        ShowReason(info.Reason);
        BindPlayers(info.MatchResult);
        FxManager.Play(hasWon || !isOnline ? FXConst.MATCH_WIN : FXConst.MATCH_LOSE_TIE, 1, unique: true);
        Rays.Color = Ribbon.Cloth;
        Confetti.IsActive = hasWon && isOnline;
        OfflineButtons.IsActive = !isOnline;
        Coins.IsActive = false;
        // A guest who plays offline has neither points nor coins.
        TopBar.Object.IsActive = Session.Player?.IamGuest() == false;
        if (TopBar.Object.IsActive) TopBar.Init(info.GetEarnings(Session.Player!));
        if (isOnline) ShowEarnings();
        else PanelLoader.SetCallback(GoHome);
    }

    void IFrameUpdated.OnFrame(float seconds) => Veil.Y = -Object.Y;

    public void PlayAgain() => OfflineMatches.Choose();

    public void GoHome() => SceneController.Go(LobbyScenes.Home);

    /// <summary>Continues to the new level, if there is one, and to the result.</summary>
    public void ShowResultInfo()
    {
        Timer.ClearTimeout(resultTimer);
        Veil.Get<TouchArea>()!.Clicked = null;
        PanelLoader.ClearCallback();
        var leave = SummaryLayer.FadeTo(0, 0.3f);
        if (isLevelUp) leave.Finished = () => LevelUp.Show(finishInfo);
        else MatchSummaryResultView.Open(PanelLoader, finishInfo);
    }

    void ShowReason(string reason)
    {
        var sign = Reason.Object.Parent!;
        sign.IsActive = reason.Length > 0;
        Reason.Text = reason;
        sign.Widget!.Width = Reason.Width + 2 * Measures.Margin;
    }

    void ShowEarnings()
    {
        var player = Session.Player!;
        var (coins, points) = finishInfo.GetEarnings(player);
        if (coins > 0)
        {
            Coins.IsActive = true;
            CoinsLabel.Text = "+" + MyUtils.NumberToPoints(coins);
            Timer.SetTimeout(() => CoinFlight.Start(SummaryLayer, Coins, TopBar.Purse, Random, FxManager), CoinsTime);
        }
        isLevelUp = player.Level > LevelCalculator.CalculateLevel(player.Points - points);
        Timer.SetTimeout(() =>
        {
            TopBar.RenderEarned();
            // A click or a key continues at once.
            Veil.Get<TouchArea>()!.Clicked = ShowResultInfo;
            PanelLoader.SetCallback(ShowResultInfo);
        }, CountTime);
        resultTimer = Timer.SetTimeout(ShowResultInfo, ResultTime);
    }

    /// <summary>The winner stands on the left; after a draw both are first.</summary>
    void BindPlayers(MatchResult result)
    {
        foreach (var seat in Seats) seat.Object.IsActive = false;
        int next = 0;
        foreach (var player in result.FirstPositionPlayers) Bind(player, 1);
        foreach (var player in result.SecondPositionPlayers) Bind(player, 2);

        void Bind(GamePlayer player, int place) => Seats[next++].BindPlayer(player, place, Score.ScoreOf(player));
    }
}
