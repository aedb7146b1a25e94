using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

public sealed class FaultCommand(
    PoolBoardManager boardManager, ITableScene scene, StateMachine stateMachine, MyTimer timer) : Command
{
    const int TurnDelay = 1500;

    public override void Execute()
    {
        if (boardManager.IsBreakShot) scene.PrintMessage(TransGame.Match.break_is_replayed);
        boardManager.GiveBallInHand();
        timer.SetTimeout(stateMachine.GoTo<ShotCommand>, TurnDelay);
    }
}
