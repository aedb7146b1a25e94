using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

public sealed class RestartCommand(PoolBoardManager boardManager, StateMachine stateMachine) : Command
{
    public override void Execute()
    {
        boardManager.StartAgain();
        stateMachine.GoTo<ShotCommand>();
    }
}
