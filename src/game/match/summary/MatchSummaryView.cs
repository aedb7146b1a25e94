using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The first thing seen after a match: who won.</summary>
/// <param name="veil">Darkens the table, and stands still while the rest drops in.</param>
/// <param name="seats">The places of the players in the order of the result.</param>
public sealed class MatchSummaryView(DisplayObject veil, IReadOnlyList<PlayerSummaryView> seats, MatchSummaryRibbonView ribbon)
    : View, IFrameUpdated
{
    public const string RESOURCES_NAME = "Game/Match Summary Panel";
    public const float PLAYER_POS_Y_1 = -5, PLAYER_POS_Y_2 = -265;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public IMatchScore Score { get; set; } = null!;
    [Inject] public OfflineMatchStarter OfflineMatches { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public void SetUp(MatchFinishInfo matchFinishInfo)
    {
        // The match's own panels are over: going back goes home.
        PanelLoader.ClearBufferAndCallback();
        PanelLoader.SetCallback(GoHome);
        veil.Alpha = 0;
        veil.FadeTo(1, Motion.Long);
        ribbon.Render(matchFinishInfo);
        BindPlayers(matchFinishInfo.MatchResult);
        FxManager.Play(FXConst.MATCH_WIN, 1, unique: true);
    }

    void IFrameUpdated.OnFrame(float seconds) => veil.Y = -Object.Y;

    public void PlayAgain() => OfflineMatches.Start();

    public void GoHome() => SceneController.GoToHome();

    /// <summary>The winner above, the other one below; after a draw both are first.</summary>
    void BindPlayers(MatchResult result)
    {
        foreach (var seat in seats) seat.Object.IsActive = false;
        int next = 0;
        foreach (var player in result.FirstPositionPlayers) Bind(player, 1);
        foreach (var player in result.SecondPositionPlayers) Bind(player, 2);

        void Bind(GamePlayer player, int place)
        {
            seats[next].Object.Y = next == 0 ? PLAYER_POS_Y_1 : PLAYER_POS_Y_2;
            seats[next++].BindPlayer(player, place, Score.ScoreOf(player));
        }
    }
}
