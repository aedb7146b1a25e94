using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows the shot of somebody else with the cue for a moment before the ball goes.</summary>
public sealed class SimulateShotCommand(
    PoolBoardManager boardManager, MatchStatusHandle matchStatusHandle, ITableScene scene, MyTimer timer) : Command
{
    const int ShowTime = 1500;

    public override void Execute()
    {
        scene.Stick.Show();
        scene.Stick.MoveToCue();
        scene.Stick.AnimateToAngle(boardManager.GetCueBall().Ball.vel.DegAngle());
        scene.ShotGuide.Show();
        timer.SetTimeout(() =>
        {
            Dispatcher.Dispatch(GameEvents.GAME_STATE_STARTING_PHYSICS);
        }, matchStatusHandle.IsNextShotResyncronized ? 0 : ShowTime);
    }
}
