using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The table of the match scene, and the shot that is being prepared at it.</summary>
public sealed class PoolBoardManager(PoolTable table, ISeats seats, ActionProvider actionProvider, Dispatcher dispatcher)
    : PoolBoard(table, seats)
{
    /// <summary>The direction of the next shot.</summary>
    public Vec2 NextAim { get; set; } = new(1, 0);

    /// <summary>Where the cue strikes the ball, on the unit disc: x is side spin, y is top spin.</summary>
    public Vec2 NextSpin { get; } = new();

    /// <summary>The force of the next shot, 0 to 1.</summary>
    public double NextPower { get; set; }

    /// <summary>
    /// Where another player seems to put the cue ball that he has in hand; none while nobody does. The table itself learns the
    /// place with his shot, exactly.
    /// </summary>
    public Vec2? CarriedCueBall { get; set; }

    /// <summary>Where the cue ball is seen.</summary>
    public Vec2 ShownCueBall => CarriedCueBall ?? GetCueBall().Ball.pos;

    public Signal SpinChanged { get; } = new();

    /// <summary>With the force, 0 to 1.</summary>
    public Signal<double> PowerChanged { get; } = new();

    /// <summary>Somebody carries the cue ball that he has in hand.</summary>
    public Signal CueBallLifted { get; } = new();

    public Signal CueBallPutDown { get; } = new();

    /// <summary>Plays the prepared shot.</summary>
    public void ComunicateShot() => ComunicateShot(isByClock: false);

    /// <param name="isByClock">Nobody has shot in time.</param>
    public void ComunicateShot(bool isByClock)
    {
        var cueBall = GetCueBall().Ball;
        actionProvider.AddAction(new ShotAction
        {
            x = NextAim.x,
            y = NextAim.y,
            force = NextPower,
            spinX = NextSpin.x,
            spinY = NextSpin.y,
            cueBallX = cueBall.pos.x,
            cueBallY = cueBall.pos.y,
            IsSimulateAction = isByClock,
        });
    }

    public void LiftCueBall()
    {
        dispatcher.Dispatch(GameEvents.GAME_HAND_BALL_DRAGGING_START);
        CueBallLifted.Send();
    }

    public void PutDownCueBall()
    {
        dispatcher.Dispatch(GameEvents.GAME_HAND_BALL_DRAGGING_STOP);
        CueBallPutDown.Send();
    }

    public void ResetNextShotValues()
    {
        NextAim = new Vec2(1, 0);
        SetNextSpin(new Vec2());
        NextPower = 0;
    }

    public void SetNextSpin(Vec2 spin)
    {
        spin.Clone(NextSpin);
        dispatcher.Dispatch(GameEvents.ON_SPIN_CHANGE, NextSpin);
        SpinChanged.Send();
    }
}
