using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The first turn: its action is the opening board. Online it comes from the server.</summary>
public sealed class RequestInitialStatusCommand(PoolBoardManager boardManager) : ActionCommand
{
    const int TurnDelay = 20;

    protected override void Run()
    {
        if (!MatchManager.Match!.IsOffline()) return;
        var board = new StatusBoardAction();
        board.SetBallsStatus(boardManager.Balls);
        ActionProvider.AddAction(board);
    }

    protected override int TurnTime() => -1;

    protected override void OnActionReponse(ActionBase action)
    {
        var board = (StatusBoardAction)action;
        boardManager.SetBoardStatus(board);
        TurnManager.SetTurnPlayer(board.startUsername);
        Timer.SetTimeout(StateMachine.GoTo<ShotCommand>, TurnDelay);
    }

    protected override void SimulateNpcAction() { }

    protected override void SimulateAction() { }

    protected override void TimeoutAction() { }

    protected override bool IsTimeoutAwareAction() => false;
}
