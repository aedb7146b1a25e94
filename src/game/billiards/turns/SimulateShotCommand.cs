using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Shows the cue for a moment before another player's shot. Aim and power are taken from the speed of the cue ball.
/// </summary>
public sealed class SimulateShotCommand(
    PoolBoardManager boardManager, MatchStatusHandle matchStatusHandle, PhysicConfig physicConfig, ITableScene scene,
    StateMachine stateMachine, MyTimer timer) : Command
{
    const int ShowTime = 1500;

    public override void Execute()
    {
        var speed = boardManager.GetCueBall().Ball.vel;
        scene.Stick.Show();
        scene.Stick.MoveToCue();
        scene.Stick.AnimateToAngle(speed.DegAngle());
        scene.Stick.DrawBack((float)Math.Min(1, speed.Module() / physicConfig.maxRegularShotPower));
        scene.ShotGuide.Show();
        timer.SetTimeout(stateMachine.GoTo<PhysicStartCommand>, matchStatusHandle.IsNextShotResyncronized ? 0 : ShowTime);
    }
}
