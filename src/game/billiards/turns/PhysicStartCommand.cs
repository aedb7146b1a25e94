using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Strikes the cue ball. All clients start from the same rounded positions, so that they compute the same shot.
/// </summary>
public sealed class PhysicStartCommand(
    PhysicEngineBridge physicBridge, PoolBoardManager boardManager, PhysicConfig physicConfig, IFXManager fxManager,
    MatchStatusHandle matchStatusHandle, ITableScene scene, SceneTransitionService curtain, MyTimer timer) : Command
{
    const float SoftestStroke = 0.2f;

    public override void Execute()
    {
        scene.SpinButton.Hide();
        scene.PowerBar.Hide();
        scene.ShotGuide.Hide();
        scene.BallOnHand.Hide();

        boardManager.NormalizeBallPositions();
        physicBridge.ResetPhysicCollisions();
        if (matchStatusHandle.IsNextShotResyncronized) PlayUnseen();
        else scene.Stick.Strike(LetBallGo);
        matchStatusHandle.IsNextShotResyncronized = false;
    }

    void PlayUnseen()
    {
        scene.Stick.Hide();
        physicBridge.EnablePhysic();
        physicBridge.UpdatePhysicEngineToNextWorldSlept();
        timer.Defer(curtain.OpenAnimation);
    }

    void LetBallGo()
    {
        float strength = (float)(boardManager.GetCueBall().Ball.vel.Module() / physicConfig.maxRegularShotPower);
        fxManager.Play(FXTable.Stick_Shot, Math.Max(SoftestStroke, strength), unique: true);
        physicBridge.EnablePhysic();
    }
}
