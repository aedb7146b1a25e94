/*
 * Connects the cue's view with the board manager and the game's events. Movements of the cue reach
 * NextAim through TakeAim, and power changes are stored in NextPower before they are dispatched. A
 * finished pull goes to Shoot, which either asks for the shot or puts the power back to 0. In the
 * other direction, game events place, show, hide and draw back the cue.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class StickMediator(
    StickView view, PoolBoardManager boardManager, StateMachine stateMachine, PhysicConfig physicConfig, MyTimer timer) : Mediator
{
    const double MinPower = 0.05;
    const int ShotPause = 300, ShowDelay = 20;

    Action communicateShot = null!;

    public override void OnRegister()
    {
        // Wrapped once, so that repeated requests share one debouncer. Wrapping it anew for each
        // shot would not hold repeats back.
        communicateShot = Fun.Debounce(timer, boardManager.ComunicateShot, ShotPause);
        view.Init();
        Listen(view.Events, StickView.STICK_MOVED, TakeAim);
        Listen<float>(view.Events, StickView.POWER_CHANGED, power =>
        {
            boardManager.NextPower = power;
            Dispatcher.Dispatch(GameEvents.POWER_CHANGE, (double)power);
        });
        Listen(view.Events, StickView.POWER_READY_TO_SHOT, Shoot);
        Listen(GameEvents.SHOW_SPIN_SELECTOR, view.Disable);
        Listen(GameEvents.HIDE_SPIN_SELECTOR, view.Enable);
        Listen<double>(GameEvents.POWER_CHANGE, power => view.UpdateStickOffset((float)power));
        Listen(GameEvents.GAME_HAND_BALL_DRAGGING_START, view.Hide);
        Listen(GameEvents.GAME_HAND_BALL_DRAGGING_STOP, () =>
        {
            // The cue is placed before the delayed Show, so it doesn't appear at its old spot.
            view.MoveToCue();
            timer.SetTimeout(view.Show, ShowDelay);
        });
        Listen(GameEvents.GAME_STATE_SHOT_TURN, () =>
        {
            view.Reset();
            timer.SetTimeout(view.Show, ShowDelay);
        });
        Listen(GameEvents.GAME_STATE_SIMULATE_SHOT, () =>
        {
            // Speed as a share of the strongest regular shot, capped at 1: a ball at 1.5 times
            // that speed draws the cue back as far as a full shot.
            double speed = boardManager.GetCueBall().Ball.vel.Module() / physicConfig.maxRegularShotPower;
            view.DrawBack((float)Math.Min(1, speed));
        });
        Listen(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, view.Hide);
        Listen(GameFlowEvents.GAME_PLAYER_INACTIVITY, view.SetOpenInactivePanel);
        Listen(GameFlowEvents.GAME_PLAYER_ACTIVE_AGAIN, view.SetCloseInactivePanel);
    }

    void TakeAim()
    {
        // Turns degrees into a unit vector: 0 gives (1, 0) and 90 gives (0, 1).
        var (sin, cos) = MathF.SinCos(view.GetShotDegAngle() * MathF.PI / 180);
        boardManager.NextAim.SetValues(cos, sin);
    }

    void Shoot()
    {
        bool isTurn = stateMachine.IsCurrentState(GameEvents.GAME_STATE_SHOT_TURN)
            || stateMachine.IsCurrentState(GameEvents.GAME_STATE_FAULT_TURN);
        // The comparison is strict, so a power of exactly 0.05 is cancelled too.
        if (isTurn && boardManager.NextPower > MinPower) communicateShot();
        else view.ChangePower(0);
    }
}
