using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Gives the next player the cue ball in hand; after a foul break on a new rack.</summary>
public sealed class FaultCommand(PoolBoardManager boardManager, ITableScene scene, MyTimer timer) : Command
{
    const int TurnDelay = 1500;

    public override void Execute()
    {
        if (boardManager.IsBreakShot)
        {
            boardManager.RestartBoardStatus();
            scene.PrintMessage(TransGame.Match.break_is_replayed);
        }
        boardManager.RestoreCueBall();
        timer.SetTimeout(() => Dispatcher.Dispatch(GameEvents.GAME_STATE_SHOT_TURN), TurnDelay);
    }
}
