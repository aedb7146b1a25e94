using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Takes snapshots of the match and restores the match from them.</summary>
public sealed class MatchStatusHandle(
    PlayerManager playerManager, PoolBoardManager boardManager, ActionProvider actionProvider, StateMachine stateMachine,
    SceneTransitionService curtain,
    MyTimer timer) : IMatchStatusHandle
{
    const int TurnDelay = 1000;

    /// <summary>
    /// The number of shots after a restored snapshot at which the computer player shoots once without showing how it aims.
    /// </summary>
    public const int SHOT_AFTER_RESYNC_TO_SKIP_NPC_AIM = 1;

    /// <summary>
    /// Whether the next shot was played before this client reconnected. It then runs to its end without being shown.
    /// </summary>
    public bool IsNextShotResyncronized { get; set; }

    /// <summary>
    /// Shots since the last snapshot was restored. In a match played from the start the value is already past
    /// <see cref="SHOT_AFTER_RESYNC_TO_SKIP_NPC_AIM"/>.
    /// </summary>
    public int ShotsAfterResync { get; set; } = SHOT_AFTER_RESYNC_TO_SKIP_NPC_AIM + 1;

    public MatchStatusBase SnapStatus() =>
        new MatchStatus(boardManager, playerManager.GetPlayer<PoolPlayer>(0)!, playerManager.GetPlayer<PoolPlayer>(1)!);

    public bool IsPossible(MatchStatusBase matchStatus)
    {
        var status = (MatchStatus)matchStatus;
        return status.playerAName != status.playerBName
            && playerManager.GetPlayerByName(status.playerAName) != null
            && playerManager.GetPlayerByName(status.playerBName) != null
            && boardManager.IsPossible(status);
    }

    public void ProcessStatus(MatchStatusBase matchStatus)
    {
        ShotsAfterResync = 0;
        // If the opening board is the only action, there is nothing to restore and the match begins.
        if (actionProvider.LastActionIdOnBuffer() == 0)
        {
            curtain.OpenAnimation();
            timer.SetTimeout(stateMachine.GoTo<RequestInitialStatusCommand>, TurnDelay);
            return;
        }
        Restore((MatchStatus)matchStatus);
        IsNextShotResyncronized = true;
        timer.SetTimeout(stateMachine.GoTo<ShotCommand>, TurnDelay);
    }

    void Restore(MatchStatus status)
    {
        RestorePlayer(
            status.playerAName, status.playerABallType, status.playerATurns, status.playerACaramboles, status.playerAPoints);
        RestorePlayer(
            status.playerBName, status.playerBBallType, status.playerBTurns, status.playerBCaramboles, status.playerBPoints);
        boardManager.IsFaultShot = status.isFaultShot;
        // The board also keeps these positions for racking again after a foul break. That is right, because before the break the
        // balls still lie as they did at the start.
        var board = new StatusBoardAction();
        foreach (var (x, y) in status.ballPositionsX.Zip(status.ballPositionsY)) board.ballsPosition.AddRange([x, y]);
        boardManager.SetBoardStatus(board);
        foreach (var (ball, layer) in boardManager.Balls.Zip(status.ballLayer)) ball.Ball.SetLayer(layer);
        boardManager.IsBreakShot = status.isBreakShot;
    }

    void RestorePlayer(string name, string ballType, int turns, int caramboles, int points)
    {
        var player = playerManager.GetPlayerByName<PoolPlayer>(name)!;
        player.BallType = ballType;
        player.TurnCount = turns;
        player.CarambolesCount = caramboles;
        player.CarambolesPoints = points;
    }
}
