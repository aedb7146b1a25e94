/*
 * Turns the shown cue to the angle of the AimAction in Data, but ignores it outside the shot turn
 * or while the table has no balls.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

public sealed class SimulateAimCommand(PoolBoardManager boardManager, StateMachine stateMachine, ITableScene scene) : Command
{
    public override void Execute()
    {
        if (!stateMachine.IsCurrentState(GameEvents.GAME_STATE_SHOT_TURN) || boardManager.Balls.Count == 0) return;
        scene.Stick.Show();
        scene.Stick.MoveToCue();
        scene.Stick.AnimateToAngle(((AimAction)Data!).degAngle);
    }
}
