using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class RestartCommand(PoolBoardManager boardManager) : Command
{
    public override void Execute()
    {
        boardManager.IsBreakShot = true;
        boardManager.RestartBoardStatus();
        Dispatcher.Dispatch(GameEvents.GAME_STATE_SHOT_TURN);
    }
}
