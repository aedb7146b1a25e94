using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class RestartCommand(PoolBoardManager boardManager) : Command
{
    public override void Execute()
    {
        boardManager.StartAgain();
        Dispatcher.Dispatch(GameEvents.GAME_STATE_SHOT_TURN);
    }
}
